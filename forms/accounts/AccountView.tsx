import { type ReactNode, useMemo, useState } from 'react';
import { View } from 'react-native';

import { FormCards } from './cards';
import { type AccountRecord, type Draft, type Editing, storedForm } from './drafts';
import { profileOf } from './requests';
import type { AccountKind } from '@/core/account/accountKinds';
import { conceal } from '@/core/handOver';
import { type LookupRules, useLookup, useLookups } from '@/forms/lookups/useLookup';
import { styles } from '@/widgets/look/styles';
import { Screen } from '@/widgets/Screen';
import { Spinner } from '@/widgets/Spinner';
import type { Label } from '@/widgets/text';

interface Props<Account> extends Pick<LookupRules, 'failure' | 'userTypeID'> {
  title: Label;
  kind: AccountKind;
  /** Nothing while it is on its way. The view stays meanwhile, and with it what has been typed into the editor. */
  record: Account | undefined;
  /** What stands above the cards of the fields. */
  children?: ReactNode;
  showsGroups?: boolean;
  onEdit: (editing: Editing, record: Account) => void;
}

/** A screen that shows what an account has stored, and leads to its editor. */
export function AccountView<Account extends AccountRecord>({
  title,
  kind,
  record,
  children,
  showsGroups,
  onEdit,
  ...rules
}: Props<Account>) {
  const lookups = useLookups({ ...rules, except: { [kind.profileFields]: 'warning' } });
  const { result: lists, isLoading } = useLookup(
    lookups,
    record && {
      method: kind.profileFields,
      members: profileOf(kind, record),
      read: (reply) => ({ generalInfo: reply.GeneralProfileFieldList, dkycInfo: reply.ProfileFieldList }),
    },
  );
  const [draft] = useState(() => conceal<Draft>({}));
  const form = useMemo(
    () => record && lists && storedForm(kind, { ...lists, agentInfoEntity: record }),
    [kind, lists, record],
  );

  return (
    <Screen
      title={title}
      button="globalStrings.btn_Edit"
      onButton={() => record && lists && onEdit({ ...lists, draft }, record)}
      isButtonDisabled={!form?.hasFields}
      isReadOnly
    >
      <View style={styles.containerWidth}>
        {children}
        {(!record || isLoading) && <Spinner />}
        {form && <FormCards form={form} lookups={lookups} showsGroups={showsGroups} />}
      </View>
    </Screen>
  );
}
