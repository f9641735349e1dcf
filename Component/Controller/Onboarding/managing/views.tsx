import { type CustomerPersonalInfo, getCustomerPersonalInfoResponse } from './CustomerPersonalInfo';
import { managed } from './kinds';
import { findAccount } from './searches';
import { accountKind, type EntityKind } from '@/core/account/accountKinds';
import { getAgentPersonalInfoResponse, type PersonalInfoEntity } from '@/core/account/profile';
import type { ScreenProps } from '@/core/navigation';
import { AccountView } from '@/forms/accounts/AccountView';
import { PrimaryDetails } from '@/forms/accounts/cards';
import { useFetched } from '@/widgets/useFetched';

declare module '@/core/routes' {
  interface RouteParams {
    EntityInfoView: { MyAccountAgentInfo: PersonalInfoEntity; menuEnum: EntityKind; phone: string };
    CustomerAccountInfo: { CustomerAccountInfo: CustomerPersonalInfo; phone: string };
  }
}

/** An account that the search has found. */
export function EntityInfoView({ params, open }: ScreenProps<'EntityInfoView'>) {
  const { MyAccountAgentInfo: known, menuEnum, phone } = params;
  const account = useFetched(() => findAccount(menuEnum, phone), getAgentPersonalInfoResponse, {
    known,
    refusal: 'leave',
  });
  const kind = accountKind(menuEnum);
  const { title, viewTitle = title, editRoute } = managed[menuEnum];
  return (
    <AccountView
      title={viewTitle}
      kind={kind}
      account={account}
      failure="silent"
      userTypeID={kind.userTypeID}
      onEdit={(editing, agentInfoEntity) => open(editRoute, { ...editing, agentInfoEntity, phone })}
    >
      {account.result && <PrimaryDetails kind={kind} record={account.result} />}
    </AccountView>
  );
}

export function CustomerAccountInfo({ params, open }: ScreenProps<'CustomerAccountInfo'>) {
  const { CustomerAccountInfo: known, phone } = params;
  const { viewTitle, editRoute } = managed.ManageCustomer;
  const account = useFetched(() => findAccount('ManageCustomer', phone), getCustomerPersonalInfoResponse, {
    known,
    refusal: 'leave',
  });
  return (
    <AccountView
      title={viewTitle}
      kind={accountKind('ManageCustomer')}
      account={account}
      failure="warning"
      showsGroups
      onEdit={(editing, customerInfoEntity) => open(editRoute, { ...editing, customerInfoEntity, phone })}
    />
  );
}
