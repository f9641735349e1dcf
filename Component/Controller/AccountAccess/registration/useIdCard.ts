import { useEffect, useRef } from 'react';

import { type State, useShared } from '@/core/data/store';
import { DAY, readPrintedDay, writeDate } from '@/core/values/dates';
import { DOB_KEY } from '@/core/wire/vocabulary';
import {
  DateFieldEntity,
  DateTimeFieldEntity,
  type FormFieldEntity,
  StringFieldEntity,
} from '@/forms/fields/fields';
import type { OpenForm } from '@/forms/FormFields';
import { type FieldList, generalOf } from '@/forms/pages';

type Card = State['kycdetail'];

/** What was read from the card, by the key of the text field that takes it. */
const texts = new Map<string, keyof Card>([
  ['FirstName', 'name'],
  ['41', 'fathername'],
  ['31', 'mothername'],
  ['IDNumber', 'idnumber'],
]);

/** What the card says for a field; the empty text where it says nothing. */
function valueOn(card: Card | undefined, field: FormFieldEntity): string {
  const text = texts.get(field.fieldKey);
  if (card && text && field instanceof StringFieldEntity) return card[text];
  const isDay = field instanceof DateFieldEntity && !(field instanceof DateTimeFieldEntity);
  const born = card && isDay && field.fieldKey === DOB_KEY && readPrintedDay(card.dob);
  return born ? writeDate(born, DAY) : '';
}

/** Fills general fields when their form appears and when a card brings something new. After that they are the user's. */
export function useIdCard({ form: { fieldList }, setForm }: Required<OpenForm>, isWanted: boolean) {
  const card = useShared(({ kycdetail }) => (isWanted ? kycdetail : undefined));
  const taken = useRef<{ fieldList: FieldList; card?: Card }>({ fieldList });
  useEffect(() => {
    const before = taken.current.fieldList === fieldList ? taken.current.card : undefined;
    taken.current = { fieldList, card };
    for (const field of generalOf(fieldList).fields) {
      const value = valueOn(card, field);
      const isNew = value.trim() !== '' && value !== valueOn(before, field);
      if (isNew) setForm((form) => form.with({ [field.fieldKey]: value }));
    }
  }, [fieldList, card, setForm]);
}
