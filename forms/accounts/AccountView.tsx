import { type ReactNode, useMemo } from 'react';
import { View } from 'react-native';

import { FormCards } from './cards';
import { type EntityEditParams, storedForm, useDraftKeeping } from './drafts';
import { profileOf } from './requests';
import type { AccountKind } from '@/core/account/accountKinds';
import type { PersonalInfoEntity } from '@/core/account/profile';
import { type LookupRules, useLookup, useLookups } from '@/forms/lookups/useLookup';
import { Button } from '@/widgets/Button';
import { styles } from '@/widgets/look/styles';
import { Screen } from '@/widgets/Screen';
import { Spinner } from '@/widgets/Spinner';
import type { Label } from '@/widgets/text';

interface Props extends Pick<LookupRules, 'failure' | 'userTypeID'> {
  title: Label;
  kind: AccountKind;
  /** The same object from one drawing to the next: the editor's draft belongs to it. */
  record: PersonalInfoEntity;
  /** What stands above the cards of the fields. */
  children?: ReactNode;
  showsGroups?: boolean;
  onEdit: (params: EntityEditParams) => void;
  /** Called when the editor returns after saving. */
  onSaved?: () => void;
}

/** A screen that shows what an account has stored, and leads to its editor. */
export function AccountView({
  title,
  kind,
  record,
  children,
  showsGroups,
  onEdit,
  onSaved,
  ...rules
}: Props) {
  const lookups = useLookups({ ...rules, except: { [kind.profileFields]: 'warning' } });
  const { result: lists, isLoading } = useLookup(lookups, {
    method: kind.profileFields,
    members: profileOf(kind, record),
    read: (reply) => ({ generalInfo: reply.GeneralProfileFieldList, dkycInfo: reply.ProfileFieldList }),
  });
  const params = useMemo(() => lists && { ...lists, agentInfoEntity: record }, [lists, record]);
  const form = useMemo(() => params && storedForm(kind, params), [kind, params]);
  useDraftKeeping(record, onSaved);

  const edit = (
    <View style={styles.fixedButton}>
      <Button
        label="globalStrings.btn_Edit"
        onPress={() => params && onEdit(params)}
        isDisabled={!form?.hasFields}
      />
    </View>
  );
  return (
    <Screen title={title} footer={edit}>
      <View style={styles.containerWidth}>
        {children}
        {isLoading && <Spinner />}
        {form && <FormCards form={form} lookups={lookups} showsGroups={showsGroups} />}
      </View>
    </Screen>
  );
}
