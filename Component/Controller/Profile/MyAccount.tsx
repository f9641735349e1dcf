import { useState } from 'react';

import { ProfilePicture } from './ProfilePicture';
import { ownKind } from '@/core/account/accountKinds';
import { getAgentPersonalInfoResponse, type PersonalInfoEntity } from '@/core/account/profile';
import { CurrentUserPhone } from '@/core/account/session';
import { refresh } from '@/core/data/dataSync';
import { useReturnData } from '@/core/handOver';
import { type ScreenProps, useOnOpen } from '@/core/navigation';
import { AccountView } from '@/forms/accounts/AccountView';
import { PrimaryDetails } from '@/forms/accounts/cards';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { Screen } from '@/widgets/Screen';
import { useOperation } from '@/widgets/useOperation';

const TITLE = 'MyAccount.lbl_MyAccountScreen_header';
const SAVED = 'MyAccountEditScreenStrings.lbl_MyAccountEditScreen_profile_update_success';
const UNAVAILABLE = 'globalStrings.lbl_sorry_this_service_unavailable';

/** The user's own account, fetched afresh each time. */
export function MyAccount({ open, leave }: ScreenProps<'MyAccount'>) {
  const run = useOperation();
  const kind = ownKind();
  const [record, setRecord] = useState<PersonalInfoEntity>();

  async function load() {
    const reply = await run(() => refresh('personal'), { refusal: 'leave' });
    if (reply) setRecord(getAgentPersonalInfoResponse(reply));
  }
  // Enterprises and trust accounts have no profile to ask for.
  useOnOpen(() => (kind ? load() : tell(strings(UNAVAILABLE)).then(leave)));

  const returnData = useReturnData(() => {
    void load();
    // It shows as soon as the waiting page has gone: before the reload's warning, and before anybody can move on.
    void tell(strings(SAVED), 'success');
  });

  if (!kind || !record) return <Screen title={TITLE}>{null}</Screen>;
  return (
    <AccountView
      title={TITLE}
      kind={kind}
      record={record}
      failure="silent"
      userTypeID={kind.userTypeID ?? ''}
      onEdit={(lists) =>
        open('MyAccountEdit', { ...lists, agentInfoEntity: record, phone: CurrentUserPhone, returnData })
      }
    >
      <ProfilePicture kycName={record.KycName} />
      <PrimaryDetails kind={kind} record={record} />
    </AccountView>
  );
}
