import { ProfilePicture } from './ProfilePicture';
import { type AccountKind, ownKind } from '@/core/account/accountKinds';
import { getAgentPersonalInfoResponse } from '@/core/account/profile';
import { CurrentUserPhone } from '@/core/account/session';
import { refresh } from '@/core/data/dataSync';
import { type ScreenProps, useOnOpen } from '@/core/navigation';
import { AccountView } from '@/forms/accounts/AccountView';
import { PrimaryDetails } from '@/forms/accounts/cards';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { Screen } from '@/widgets/Screen';
import { useFetched } from '@/widgets/useFetched';

const TITLE = 'MyAccount.lbl_MyAccountScreen_header';
const UNAVAILABLE = 'globalStrings.lbl_sorry_this_service_unavailable';

/** The user's own account. Enterprises and trust accounts have no profile to ask for. */
export function MyAccount(moves: ScreenProps<'MyAccount'>) {
  const kind = ownKind();
  useOnOpen(() => !kind && tell(strings(UNAVAILABLE)).then(moves.leave));
  return kind ? <OwnAccount kind={kind} open={moves.open} /> : <Screen title={TITLE}>{null}</Screen>;
}

function OwnAccount({ kind, open }: Pick<ScreenProps<'MyAccount'>, 'open'> & { kind: AccountKind }) {
  const account = useFetched(() => refresh('personal'), getAgentPersonalInfoResponse, {
    refusal: 'leave',
  });
  const { result: record } = account;
  return (
    <AccountView
      title={TITLE}
      kind={kind}
      account={account}
      failure="silent"
      userTypeID={kind.userTypeID ?? ''}
      onEdit={(editing, agentInfoEntity) =>
        open('MyAccountEdit', { ...editing, agentInfoEntity, phone: CurrentUserPhone })
      }
    >
      {record && <ProfilePicture kycName={record.KycName} />}
      {record && <PrimaryDetails kind={kind} record={record} />}
    </AccountView>
  );
}
