import { GetCurrentStageForNFCEnum } from '@/core/enums';
import { callPlatform, operation } from '@/core/wire/calls';
import {
  cardPairJSON,
  cardUnPairJSON,
  ChangeStageRequestJSON,
  GetCurrentStageRequestJSON,
} from '@/core/wire/operations';
import { endsSession, getCardStageResponse, isAccepted, type Reply } from '@/core/wire/replies';
import { RESPONSE_CODE_VALUE, RESPONSE_CODE_VALUE_NFCCARD_ALREADY_PAIR } from '@/core/wire/vocabulary';

const { activated, issued } = GetCurrentStageForNFCEnum;

export const getCurrentStage = (SerialNo: string) =>
  callPlatform(operation(GetCurrentStageRequestJSON.MethodName, { SerialNo }));

export const stageIn = (reply: Reply) => getCardStageResponse(reply).CurrentStageID;

export const changeStage = (SerialNo: string, NewStatus: typeof activated | typeof issued) =>
  callPlatform(operation(ChangeStageRequestJSON.MethodName, { SerialNo, NewStatus }));

const PAIRED = [RESPONSE_CODE_VALUE, RESPONSE_CODE_VALUE_NFCCARD_ALREADY_PAIR];

/**
 * Pairs an activated tag with a number and moves it to "issued". The pairing is undone only when the tag is known not
 * to have moved: an issued tag without an owner could never be issued again.
 */
export async function issueCard(SerialNo: string, Phone: string): Promise<Reply & { isUndone?: true }> {
  const paired = await callPlatform(operation(cardPairJSON.MethodName, { Phone, SerialNo }));
  if (paired.outcome !== 'answered' || !isAccepted(paired, PAIRED)) return paired;

  const changed = await changeStage(SerialNo, issued);
  if (isAccepted(changed) || endsSession(changed)) return changed;
  if (changed.outcome === 'unknown') {
    const asked = await getCurrentStage(SerialNo);
    if (!isAccepted(asked) || stageIn(asked) === issued) return asked;
    if (stageIn(asked) !== activated) return changed;
  }

  const unpaired = await callPlatform(operation(cardUnPairJSON.MethodName, { Phone, SerialNo }));
  return { ...unpaired, isUndone: true };
}
