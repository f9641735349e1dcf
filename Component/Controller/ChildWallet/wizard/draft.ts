import { type SubThresholdInfoEntity, writeLimits } from '@/Component/Controller/ChildWallet/limits';
import type { ChildServiceInfo, Services } from '@/Component/Controller/ChildWallet/services';
import { TerminalType } from '@/core/config';
import { callPlatform, operation } from '@/core/wire/calls';
import {
  SetSubChildServiceInfo,
  SetSubChildThreshold,
  SubChildCreation,
  SubChildUpdation,
} from '@/core/wire/operations';
import { isAccepted, type Reply, textOf } from '@/core/wire/replies';
import { RESPONSE_CODE_VALUE_GENERAL_999 } from '@/core/wire/vocabulary';
import type { Form } from '@/forms/Form';
import { strings, type TextKey } from '@/strings';

/** What the parent has entered. */
export interface Draft {
  form: Form;
  usesParentPhone: boolean;
  limits: SubThresholdInfoEntity;
  services: Services;
}

/** The wallet that a draft belongs to. */
export interface SavedWallet {
  /** What requests name it by. */
  ChildPhone: string;
  /** The number in its form when that was last saved. */
  Phone: string;
}

/**
 * Saves the wallet, then its limits, then its services, and stops at the first that is not accepted. `onSaved` is told
 * as soon as the wallet itself is, so that no second one is made for the same draft.
 */
export async function saveDraft(
  draft: Draft,
  ServiceInfo: ChildServiceInfo,
  wallet: SavedWallet | undefined,
  onSaved: (wallet: SavedWallet) => void,
): Promise<Reply> {
  const { request, Phone } = makeRequestJSONCreation(draft, wallet);
  const saved = await callPlatform(request);
  if (!isAccepted(saved)) return saved;

  const isRenumbered = Phone !== wallet?.Phone;
  const ChildPhone = (isRenumbered && textOf(saved.ChildPhone).trim()) || (wallet?.ChildPhone ?? Phone);
  // It exists, and can only be found in the list.
  if (ChildPhone === '')
    return { ...saved, ResponseCode: RESPONSE_CODE_VALUE_GENERAL_999, outcome: 'unknown' };
  onSaved({ ChildPhone, Phone });

  const ThresholdInfo = writeLimits(draft.limits);
  const limited = await callPlatform(
    operation(SetSubChildThreshold.MethodName, { ChildPhone, ThresholdInfo }),
  );
  if (!isAccepted(limited)) return halfSaved(limited, 'ChildWalletStrings.msg_limits_not_saved');

  // Only a new wallet has no services that an empty record would take away.
  if (!wallet && draft.services.ticked.length === 0) return limited;
  const served = await callPlatform(
    operation(SetSubChildServiceInfo.MethodName, { ChildPhone, ServiceInfo }),
  );
  return isAccepted(served) ? served : halfSaved(served, 'ChildWalletStrings.msg_services_not_saved');
}

function makeRequestJSONCreation({ form, usesParentPhone }: Draft, wallet: SavedWallet | undefined) {
  const { GeneralInfoMap, AccountInfoMap, FileDataMap } = form.maps();
  const { Phone, ...withoutPhone } = GeneralInfoMap[0];
  const request = operation((wallet ? SubChildUpdation : SubChildCreation).MethodName, {
    ...(wallet && { ChildPhone: wallet.ChildPhone }),
    SubscriberInfo: AccountInfoMap,
    GeneralInfo: usesParentPhone ? { 0: withoutPhone } : GeneralInfoMap,
    FileData: FileDataMap,
    IsActive: '1',
    TerminalType,
  });
  return { request, Phone: usesParentPhone ? '' : textOf(Phone) };
}

/** Limits and services can safely be sent again, so a lost answer to them is told like a refusal. */
const halfSaved = (reply: Reply, missing: TextKey): Reply => ({
  ...reply,
  ResponseDescription: `${reply.ResponseDescription}\n\n${strings(missing)}`.trim(),
  outcome: 'answered',
});
