import { useEffect, useEffectEvent, useState } from 'react';

import type { AccountKind } from '@/core/account/accountKinds';
import type { PersonalInfoEntity } from '@/core/account/profile';
import { Form, type FormValues, readStoredValues } from '@/forms/Form';
import { type LookupRules, useLookups } from '@/forms/lookups/useLookup';
import { parseFieldInfo } from '@/forms/pages';

/** What a view opens its editor with: the two lists of the field list as they came, and the account. */
export interface EntityEditParams {
  generalInfo: unknown;
  dkycInfo: unknown;
  agentInfoEntity: PersonalInfoEntity;
}

/** The form of an account, with what it has stored or with a draft. View and editor each make their own. */
export function storedForm(kind: AccountKind, params: EntityEditParams, draft?: FormValues): Form {
  const { generalInfo, dkycInfo, agentInfoEntity: record } = params;
  const stored = {
    ...readStoredValues(record.GeneralInfo, record[kind.categoryInfo]),
    owner: { type: kind.type, id: record[kind.documentOwner] },
  };
  return new Form(
    parseFieldInfo({ GeneralProfileFieldList: generalInfo, ProfileFieldList: dkycInfo }),
    stored,
    draft,
  );
}

/** What an open view shares with its editor. It holds documents and a function, and so is no route parameter. */
const views = new WeakMap<PersonalInfoEntity, { draft?: FormValues; returnData: () => void }>();

/** For a view: what is typed in its editor is kept for as long as it shows this record. */
export function useDraftKeeping(record: PersonalInfoEntity, onSaved?: () => void) {
  const saved = useEffectEvent(() => onSaved?.());
  useEffect(() => {
    views.set(record, { returnData: () => saved() });
    return () => void views.delete(record);
  }, [record]);
}

/** For an editor: its form, as the user last left it. `returnData` tells the view that it has been saved. */
export function useDraft(kind: AccountKind, params: EntityEditParams, rules?: LookupRules) {
  const record = params.agentInfoEntity;
  const [form, setForm] = useState(() => storedForm(kind, params, views.get(record)?.draft));
  useEffect(() => {
    const view = views.get(record);
    if (view) views.set(record, { ...view, draft: form.values });
  }, [record, form]);
  return { form, setForm, lookups: useLookups(rules), returnData: () => views.get(record)?.returnData() };
}
