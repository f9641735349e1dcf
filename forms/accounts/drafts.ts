import { useEffect, useState } from 'react';

import type { AccountKind } from '@/core/account/accountKinds';
import type { PersonalInfoEntity } from '@/core/account/profile';
import { PHONE_KEY } from '@/core/wire/vocabulary';
import type { Values } from '@/forms/fields/fields';
import { Form, type FormValues, readStoredValues } from '@/forms/Form';
import { type LookupRules, useLookups } from '@/forms/lookups/useLookup';
import { parseFieldInfo } from '@/forms/pages';

/** What the platform has said of an account. That of a customer has fewer members, and one of its own. */
export type AccountRecord = Partial<PersonalInfoEntity> & { GeneralInfoResFinal?: string };

/** The two lists of a field list, as they came. */
export interface FieldLists {
  generalInfo: unknown;
  dkycInfo: unknown;
}

/** What a view opens its editor with. */
export interface EntityEditParams<Account = PersonalInfoEntity> extends FieldLists {
  agentInfoEntity: Account;
  /** The number under which the account was found. */
  phone: string;
}

type Params = EntityEditParams<AccountRecord>;

/** The form of an account, with what it has stored or with a draft. View and editor each make their own. */
export function storedForm(
  kind: AccountKind,
  params: Omit<Params, 'phone'>,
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
    owner: { type: kind.type, id: record[kind.documentOwner] ?? '' },
  };
  return new Form(
    parseFieldInfo({ GeneralProfileFieldList: generalInfo, ProfileFieldList: dkycInfo }),
    stored,
    draft,
  );
}

/** A view fetches its record afresh, so a draft lasts as long as that view. With its documents, it is no route parameter. */
const drafts = new WeakMap<AccountRecord, FormValues>();

/** For an editor: its form, as the user last left it. */
export function useDraft(kind: AccountKind, params: Params, rules?: LookupRules) {
  const record = params.agentInfoEntity;
  // With another number these values would be saved as somebody else's, and with none as nobody's.
  const naming = kind.isNamedByPhone ? { [PHONE_KEY]: params.phone } : {};
  const [form, setForm] = useState(() => storedForm(kind, params, naming, drafts.get(record)));
  useEffect(() => void drafts.set(record, form.values), [record, form]);
  return { form, setForm, lookups: useLookups(rules), locked: Object.keys(naming) };
}
