import type { AccountKind } from '@/core/account/accountKinds';
import type { PersonalInfoEntity } from '@/core/account/profile';
import { type OpenForm, SectionFields } from '@/forms/FormFields';
import { Heading, InfoRow } from '@/forms/InfoRow';
import { type FieldList, generalOf, type Section } from '@/forms/pages';
import { strings } from '@/strings';

/** What the platform itself says of an account. */
export const PrimaryDetails = ({ kind, record }: { kind: AccountKind; record: PersonalInfoEntity }) => (
  <>
    <Heading title="MyAccount.lbl_MyAccountScreen_primaryinfo" />
    <InfoRow label="MyAccount.lbl_MyAccountScreen_profilename" value={record[kind.profileName]} empty="" />
    <InfoRow label="MyAccount.lbl_MyAccountScreen_kycStatus" value={record.KycName} empty="" />
    {kind.levels && record.TreeName !== '' && (
      <InfoRow label="MyAccount.lbl_MyAccountScreen_treename" value={record.TreeName} />
    )}
    {kind.levels && record.TreeNodeLevel !== '' && (
      <InfoRow label="MyAccount.lbl_MyAccountScreen_treenode_level" value={record.TreeNodeLevel} />
    )}
    <InfoRow label="MyAccount.lbl_MyAccountScreen_wallet_acc_ID" value={record.WalletAccountID} empty="" />
  </>
);

/** Where an account stands in its tree, for the first page of its editor. */
export const TreeRows = ({ record }: { record: PersonalInfoEntity }) => (
  <>
    <InfoRow
      label="AgentManagementScreenStrings.lbl_AgentManagementScreen_tree_name"
      value={record.TreeName}
    />
    <InfoRow
      label="AgentManagementScreenStrings.lbl_AgentManagementScreen_tree_profile"
      value={record.TreeProfileName}
    />
    <InfoRow label="AgentManagementScreenStrings.lbl_Tree_Node_Name" value={record.TreeNodeName} />
    <InfoRow label="AgentManagementScreenStrings.lbl_KYC_status" value={record.KycName} />
  </>
);

interface Props extends Omit<OpenForm, 'setForm'> {
  /** Shows every general group under its own name, and not only the first as "General Details". */
  showsGroups?: boolean;
}

/** One card for the general fields, and one for each category. */
export function cardsOf(fieldList: FieldList, showsGroups = false): Section[] {
  const general = showsGroups
    ? fieldList.general
    : [{ ...generalOf(fieldList), name: strings('MyAccount.lbl_MyAccountScreen_generaldetails') }];
  return [...general, ...fieldList.categories].filter(({ fields }) => fields.length > 0);
}

/** The labels and values of a stored form or a draft. */
export const FormCards = ({ form, lookups, showsGroups }: Props) =>
  cardsOf(form.fieldList, showsGroups).map((section, index) => (
    <SectionFields key={index} section={section} form={form} lookups={lookups} />
  ));
