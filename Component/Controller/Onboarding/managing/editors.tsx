import type { ReactNode } from 'react';

import type { CustomerPersonalInfo } from './CustomerPersonalInfo';
import { type EntityEditRoute, managed } from './kinds';
import { accountKind, type AccountKindName, type EntityKind } from '@/core/account/accountKinds';
import type { PersonalInfoEntity } from '@/core/account/profile';
import { AccessType } from '@/core/config';
import { phoneNumberChanged, store } from '@/core/data/store';
import { type ScreenProps, useMoves } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import type { Members } from '@/core/wire/replies';
import { terminalInfo } from '@/device/info';
import { TreeRows } from '@/forms/accounts/cards';
import { type AccountRecord, type EntityEditParams, useDraft } from '@/forms/accounts/drafts';
import { makeUpdateRequest } from '@/forms/accounts/requests';
import type { FormMaps } from '@/forms/Form';
import { FormWizard } from '@/forms/FormWizard';
import { InfoRow } from '@/forms/InfoRow';
import { usePlatform } from '@/widgets/platform';

interface CustomerEditParams extends Omit<EntityEditParams, 'agentInfoEntity'> {
  customerInfoEntity: CustomerPersonalInfo;
}

declare module '@/core/routes' {
  interface RouteParams extends Record<EntityEditRoute, EntityEditParams> {
    CustomerEdit: CustomerEditParams;
  }
}

interface Props {
  name: AccountKindName;
  params: EntityEditParams<AccountRecord>;
  /** The view that opened it. It shows the old values, and so closes too once the new ones are saved. */
  view: 'EntityInfoView' | 'CustomerAccountInfo';
  /** Either way the typing is kept: in the form, or in the draft that the next EDIT opens. */
  refusal: 'warning' | 'leave';
  above?: ReactNode;
  /** What the request carries besides the form and the account's identifiers. */
  members?: Members;
  onBack?: () => void;
}

/** Changes an account that the user looks after. */
function EntityEditWizard({ name, params, view, refusal, members, ...wizard }: Props) {
  const { change } = usePlatform();
  const { leavePast } = useMoves();
  const kind = accountKind(name);
  const { title, editTitle = title, saved, countryLabel, stateLabel } = managed[name];
  const draft = useDraft(kind, params, { userTypeID: kind.userTypeID, countryLabel, stateLabel });

  async function save(maps: FormMaps) {
    const request = { ...makeUpdateRequest(kind, params.agentInfoEntity, maps), ...members };
    if (await change(() => callPlatform(request), { refusal, success: saved })) leavePast(view);
  }

  return <FormWizard {...draft} {...wizard} title={editTitle} onFinish={save} />;
}

const EnterpriseRows = ({ record }: { record: PersonalInfoEntity }) => (
  <>
    <InfoRow label="EnterpriseManagmentScreenStrings.lbl_profile_Type" value={record.ProfileName} />
    <InfoRow label="EnterpriseManagmentScreenStrings.lbl_KYC_status" value={record.KycName} />
  </>
);

const editorOf =
  (name: EntityKind, Rows = TreeRows) =>
  ({ params }: ScreenProps<EntityEditRoute>) => (
    <EntityEditWizard
      name={name}
      params={params}
      view="EntityInfoView"
      refusal="leave"
      above={<Rows record={params.agentInfoEntity} />}
    />
  );

export const AgentEdit = editorOf('ManageAgent');
export const ASREdit = editorOf('ManageASR');
export const MerchantEdit = editorOf('ManageMerchant');
export const MerchantTerminalEdit = editorOf('ManageTerminal');
export const COCEdit = editorOf('ManageCOC');
export const COCUserEdit = editorOf('ManageCOCUser');
export const BankEdit = editorOf('ManageBank');
export const BankASREdit = editorOf('ManageBankASR');
export const EnterpriseEdit = editorOf('ManageEnterprise', EnterpriseRows);

export const CustomerEdit = ({ params, leave }: ScreenProps<'CustomerEdit'>) => (
  <EntityEditWizard
    name="ManageCustomer"
    params={{ ...params, agentInfoEntity: params.customerInfoEntity }}
    view="CustomerAccountInfo"
    refusal="warning"
    members={{ TerminalInfo: terminalInfo, UserType: AccessType }}
    onBack={() => {
      store.dispatch(phoneNumberChanged(''));
      leave();
    }}
  />
);
