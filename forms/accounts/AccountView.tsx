import { type ReactNode, useMemo, useState } from 'react';
import { View } from 'react-native';

import { FormCards } from './cards';
import { type AccountRecord, type Draft, type Editing, storedForm } from './drafts';
import { profileOf } from './requests';
import type { AccountKind } from '@/core/account/accountKinds';
import { conceal } from '@/core/handOver';
import { type LookupRules, retryOf, useLookup, useLookups } from '@/forms/lookups/useLookup';
import { AwaitedState } from '@/widgets/lists/EmptyState';
import { styles } from '@/widgets/look/styles';
import { Screen } from '@/widgets/Screen';
import type { Label } from '@/widgets/text';
import type { Fetched } from '@/widgets/useFetched';

interface Props<Account> extends Pick<LookupRules, 'failure' | 'userTypeID'> {
  title: Label;
  kind: AccountKind;
  /** What is stored. The view stays while it is on its way, and with it what has been typed into the editor. */
  account: Fetched<Account>;
  /** What stands above the cards of the fields. */
  children?: ReactNode;
  showsGroups?: boolean;
  onEdit: (editing: Editing, record: Account) => void;
}

/** A screen that shows what an account has stored, and leads to its editor. */
export function AccountView<Account extends AccountRecord>({
  title,
  kind,
  account,
  children,
  showsGroups,
  onEdit,
  ...rules
}: Props<Account>) {
  const { result: record } = account;
  const lookups = useLookups({ ...rules, except: { [kind.profileFields]: 'warning' } });
  const fields = useLookup(
    lookups,
    record && {
      method: kind.profileFields,
      members: profileOf(kind, record),
      read: (reply) => ({ generalInfo: reply.GeneralProfileFieldList, dkycInfo: reply.ProfileFieldList }),
    },
  );
  const lists = fields.result;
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
        {form ? (
          <FormCards form={form} lookups={lookups} showsGroups={showsGroups} />
        ) : (
          <AwaitedState onRetry={retryOf(account, fields)} />
        )}
      </View>
    </Screen>
  );
}
