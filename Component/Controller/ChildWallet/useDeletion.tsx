import { useState } from 'react';

import { listChildren, parseGetChildList } from './children';
import { MPinYesNoDialog } from './MPinYesNoDialog';
import { isNothing } from '@/core/values/amounts';
import { callPlatform, operation } from '@/core/wire/calls';
import { deleteSubChildJSON } from '@/core/wire/operations';
import { isAccepted, type Reply } from '@/core/wire/replies';
import { strings } from '@/strings';
import { type Check, passes } from '@/widgets/fields/formChecks';
import { usePlatform } from '@/widgets/platform';

const SHORTEST_MPIN = 4;

/** Deletes an empty child wallet once the MPIN is given. `onGone` follows when it is gone, or may be. */
export function useDeletion(Phone: string, onGone: () => void) {
  const { change } = usePlatform();
  const [isAsking, setAsking] = useState(false);

  async function deleteIfEmpty(MPin: string): Promise<Reply | undefined> {
    // Money may have moved since the list was shown.
    const list = await listChildren();
    // Nothing has been sent yet whose outcome could be unknown.
    if (!isAccepted(list)) return { ...list, outcome: 'answered' };
    const balance = parseGetChildList(list).find(({ phone }) => phone === Phone)?.balance ?? '';
    if (!passes([[!isNothing(balance), 'ChildWalletStrings.lbl_ChildWalletStrings_need_zero_for_delete']]))
      return undefined;
    setAsking(false);
    return callPlatform(operation(deleteSubChildJSON.MethodName, { Phone, MPin }));
  }

  async function validatempin(mpin: string) {
    if (!passes(mpinChecks(mpin))) return;
    const isDeleted = await change(() => deleteIfEmpty(mpin), {
      expiry: 'refusal',
      success: 'ChildWalletStrings.msg_ChildWalletStrings_Delete_succesfully',
      lost: 'ChildWalletStrings.msg_deletion_unknown',
      onLost: onGone,
    });
    if (isDeleted) onGone();
  }

  const dialog = isAsking && (
    <MPinYesNoDialog
      title={strings('ChildWalletStrings.msg_sure_want_to_delete_child_wallet')}
      handleOkPress={(mpin) => void validatempin(mpin)}
      handleNoPress={() => setAsking(false)}
    />
  );
  return { start: () => setAsking(true), dialog };
}

const mpinChecks = (mpin: string): Check[] => [
  [mpin === '', 'activationcredentialsStrings.lbl_credentialscreen_enter_mpin'],
  [mpin.length < SHORTEST_MPIN, 'activationcredentialsStrings.msg_credentialscreen_mpin_no_4_digit'],
];
