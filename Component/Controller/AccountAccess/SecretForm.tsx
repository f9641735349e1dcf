import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Link } from './Link';
import { buildValue } from '@/core/config';
import { useMoves } from '@/core/navigation';
import { isPinMatchedWithPasswordPolicy } from '@/core/values/checks';
import { openAddress } from '@/device/sharing/links';
import type { TextKey } from '@/strings';
import { type Check, passes, withLength } from '@/widgets/fields/formChecks';
import { MpinField } from '@/widgets/fields/MpinField';
import { GroupTitle } from '@/widgets/GroupTitle';
import { styles as shared } from '@/widgets/look/styles';
import { Screen } from '@/widgets/Screen';
import type { Label } from '@/widgets/text';

/** One secret to type, and what is said when it is not in order. */
export interface SecretField {
  title: TextKey;
  /** The member of the request that carries it. One that only repeats another has none. */
  member?: string;
  /** Said of an empty field, where the title doesn't say it. */
  missing?: TextKey;
  short?: TextKey;
  /** Said when it is too easy to guess. */
  weak?: TextKey;
  /** Said when it is not the same as the field above. */
  differs?: TextKey;
}

/** Secrets that belong together, such as a new MPIN and its repetition. */
export interface SecretGroup {
  heading?: TextKey;
  /** MPINs, unless it says so. */
  secret?: 'password';
  /** How many digits each of them has, no fewer and no more. */
  length: number;
  fields: readonly SecretField[];
  policy: TextKey;
  /** Where the policy is read: in the app, or on the operator's site. */
  policyPlace: 'app' | 'site';
}

interface Props extends Pick<ComponentProps<typeof Screen>, 'title' | 'bar' | 'button'> {
  groups: readonly SecretGroup[];
  /** What no new secret may be. */
  dateOfBirth?: string;
  toggle?: ComponentProps<typeof MpinField>['toggle'];
  /** Gets what was typed, under the names that the request gives it, once all of it is in order. */
  onSubmit: (secrets: Secrets) => void;
}

export type Secrets = Readonly<Record<string, string>>;

/** A screen that takes PINs or passwords. They are gone with the screen. */
export function SecretForm({ groups, dateOfBirth, toggle, onSubmit, ...frame }: Props) {
  const [typed, setTyped] = useState<Secrets>({});
  const allFields = groups.flatMap(({ fields }) => fields);
  const last = allFields.at(-1);

  function submit() {
    if (!passes(groups.flatMap((group) => secretChecks(group, typed, dateOfBirth)))) return;
    onSubmit(
      Object.fromEntries(
        allFields.flatMap(({ member, title }) => (member ? [[member, typed[title] ?? '']] : [])),
      ),
    );
  }

  return (
    <Screen {...frame} onButton={submit}>
      {groups.map(({ heading, secret, length, fields, policy, policyPlace }) => (
        <View key={policy} style={[shared.form, styles.group]}>
          {heading && <GroupTitle title={heading} style={styles.heading} />}
          {fields.map(({ title }) => (
            <MpinField
              key={title}
              title={title}
              value={typed[title] ?? ''}
              onChangeText={(digits) => setTyped((before) => ({ ...before, [title]: digits }))}
              length={length}
              toggle={toggle}
              secret={secret}
              onSubmit={title === last?.title ? submit : undefined}
            />
          ))}
          <PolicyLink text={policy} place={policyPlace} />
        </View>
      ))}
    </Screen>
  );
}

/** What secrets must not be, in the order of their fields. They are given under the titles of these. */
export function secretChecks(
  { length, fields }: Pick<SecretGroup, 'length' | 'fields'>,
  typed: Secrets,
  dateOfBirth?: string,
): Check[] {
  return fields.flatMap(({ title, missing = title, short, weak, differs }, index) => {
    const secret = typed[title] ?? '';
    const above = typed[fields[index - 1]?.title ?? ''];
    const all: [boolean, Label | undefined][] = [
      [secret === '', missing],
      [secret.length < length, short && withLength(short, length)],
      [!isPinMatchedWithPasswordPolicy(secret, dateOfBirth), weak],
      [secret !== above, differs],
    ];
    return all.filter((check): check is [boolean, Label] => check[1] !== undefined);
  });
}

function PolicyLink({ text, place }: { text: TextKey; place: SecretGroup['policyPlace'] }) {
  const { open } = useMoves();
  const address = place === 'site' && buildValue('PasswordPolicyURL');
  async function showPolicy() {
    if (!address || !(await openAddress(address))) open('PasswordPolicyScreen');
  }

  return <Link text={text} onPress={showPolicy} />;
}

const styles = StyleSheet.create({
  group: { gap: 12 },
  heading: { marginTop: 12 },
});
