import { useEffect, useState } from 'react';

import type { AccountKind } from '@/core/account/accountKinds';
import type { PersonalInfoEntity } from '@/core/account/profile';
import { type Concealed, reveal } from '@/core/handOver';
import { PHONE_KEY } from '@/core/wire/vocabulary';
import type { Values } from '@/forms/fields/fields';
import { Form, type FormValues, readStoredValues } from '@/forms/Form';
import { type LookupRules, useLookups } from '@/forms/lookups/useLookup';
import { parseFieldInfo } from '@/forms/pages';

/** What the platform has said of an account. That of a customer has fewer members, and one of its own. */
export type AccountRecord = Partial<PersonalInfoEntity> & { GeneralInfoResFinal?: string };

/** The two lists of a field list, as they came. */
interface FieldLists {
  generalInfo: unknown;
  dkycInfo: unknown;
}

/** What the user has typed into an editor and not saved. It lasts as long as the view that opened the editor. */
export interface Draft {
  values?: FormValues;
}

/** What a view says of its form. */
export interface Editing extends FieldLists {
  /** With its documents, it is no route parameter. */
  draft: Concealed<Draft>;
}

/** What a view opens its editor with. */
export interface EntityEditParams<Account = PersonalInfoEntity> extends Editing {
  agentInfoEntity: Account;
  /** The number under which the account was found. */
  phone: string;
}

type Params = EntityEditParams<AccountRecord>;

const readTimes = new WeakMap<AccountRecord, number>();

/** When a record was first used: the same time for its view and its editor, and another for each that is fetched. */
function readTime(record: AccountRecord): number {
  const time = readTimes.get(record) ?? Date.now();
  readTimes.set(record, time);
  return time;
}

/** The form of an account, with what it has stored or with a draft. View and editor each make their own. */
export function storedForm(
  kind: AccountKind,
  params: FieldLists & Pick<Params, 'agentInfoEntity'>,
  fallback?: Values,
  draft?: FormValues,
): Form {
  const { generalInfo, dkycInfo, agentInfoEntity: record } = params;
  const stored = {
    ...readStoredValues(
      record.GeneralInfoResFinal ?? record.GeneralInfo,
      record[kind.categoryInfo],
      fallback,
    ),
    owner: { type: kind.type, id: record[kind.documentOwner] ?? '', readAt: readTime(record) },
  };
  return new Form(
    parseFieldInfo({ GeneralProfileFieldList: generalInfo, ProfileFieldList: dkycInfo }),
    stored,
    draft,
  );
}

/** Keeps what has been typed, or nothing more once it is saved. */
export const keepDraft = (draft: Concealed<Draft>, values?: FormValues) =>
  void (reveal(draft).values = values);

/** For an editor: its form, as the user last left it. */
export function useDraft(kind: AccountKind, params: Params, rules?: LookupRules) {
  const { draft } = params;
  // With another number these values would be saved as somebody else's, and with none as nobody's.
  const naming = kind.isNamedByPhone ? { [PHONE_KEY]: params.phone } : {};
  const [form, setForm] = useState(() => storedForm(kind, params, naming, reveal(draft).values));
  useEffect(() => keepDraft(draft, form.values), [draft, form]);
  return { form, setForm, lookups: useLookups(rules), locked: Object.keys(naming) };
}
