import type { CustomerPersonalInfo } from './CustomerPersonalInfo';
import { managed } from './kinds';
import { accountKind, type EntityKind } from '@/core/account/accountKinds';
import type { PersonalInfoEntity } from '@/core/account/profile';
import type { ScreenProps } from '@/core/navigation';
import { AccountView } from '@/forms/accounts/AccountView';
import { PrimaryDetails } from '@/forms/accounts/cards';

declare module '@/core/routes' {
  interface RouteParams {
    EntityInfoView: { MyAccountAgentInfo: PersonalInfoEntity; menuEnum: EntityKind; phone: string };
    CustomerAccountInfo: { CustomerAccountInfo: CustomerPersonalInfo; phone: string };
  }
}

/** An account that the search has found. */
export function EntityInfoView({ params, open }: ScreenProps<'EntityInfoView'>) {
  const { MyAccountAgentInfo: record, menuEnum, phone } = params;
  const kind = accountKind(menuEnum);
  const { title, viewTitle = title, editRoute } = managed[menuEnum];
  return (
    <AccountView
      title={viewTitle}
      kind={kind}
      record={record}
      failure="silent"
      userTypeID={kind.userTypeID}
      onEdit={(lists) => open(editRoute, { ...lists, agentInfoEntity: record, phone })}
    >
      <PrimaryDetails kind={kind} record={record} />
    </AccountView>
  );
}

export function CustomerAccountInfo({ params, open }: ScreenProps<'CustomerAccountInfo'>) {
  const { CustomerAccountInfo: record, phone } = params;
  const { viewTitle, editRoute } = managed.ManageCustomer;
  return (
    <AccountView
      title={viewTitle}
      kind={accountKind('ManageCustomer')}
      record={record}
      failure="warning"
      showsGroups
      onEdit={(lists) => open(editRoute, { ...lists, customerInfoEntity: record, phone })}
    />
  );
}
