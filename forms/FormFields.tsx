import { type Dispatch, Fragment, type ReactNode, type SetStateAction } from 'react';

import type { Values } from './fields/fields';
import { FieldView } from './fields/FieldView';
import { type Form, GENERAL } from './Form';
import { Heading } from './InfoRow';
import type { Lookups } from './lookups/useLookup';
import { pagesOf, type Section } from './pages';
import { createDocumetUrl } from '@/core/account/documentUrls';

/** A form on a screen, as `useNewForm` and `useDraft` give it. Without `setForm` it is only shown. */
export interface OpenForm {
  form: Form;
  setForm?: Dispatch<SetStateAction<Form>>;
  lookups: Lookups;
}

/** What a screen does to single general fields, named by their keys. */
export interface FieldExtras {
  aboveField?: { readonly [fieldKey: string]: ReactNode };
  /** They are sent like any other, but the user can't change them. Name them to `form.fault` too. */
  locked?: readonly string[];
}

type Props = OpenForm & FieldExtras;

/** The fields of one section, under its name. */
export function SectionFields({
  section,
  form,
  setForm,
  lookups,
  aboveField,
  locked,
}: Props & { section: Section }) {
  const { categoryID, name, fields } = section;
  const isGeneral = categoryID === undefined;
  const owner = form.stored?.owner;
  const within = {
    lookups: isGeneral ? lookups : undefined,
    stored: form.stored?.general,
    addressOf:
      owner &&
      ((key: string, fileName: string) => {
        const address = createDocumetUrl(owner.type, owner.id, categoryID ?? GENERAL, key, fileName);
        // Caches keep a picture by its address, and one that replaces it under its name lies there too.
        return `${address}?${owner.readAt}`;
      }),
  };
  // A document can arrive when another form has taken the place of its own.
  const change = (changes: Values) =>
    setForm?.((now) => (now.fieldList === form.fieldList ? now.with(changes, categoryID) : now));

  return (
    <>
      {name !== '' && <Heading title={{ text: name }} />}
      {fields.map((field, index) => (
        <Fragment key={index}>
          {isGeneral && aboveField?.[field.fieldKey]}
          <FieldView
            field={field}
            values={form.valuesOf(section)}
            onChange={change}
            mode={!setForm ? 'view' : form.stored ? 'edit' : 'create'}
            isLocked={isGeneral && locked?.includes(field.fieldKey)}
            within={within}
          />
        </Fragment>
      ))}
    </>
  );
}

/** A whole form on one page, without frame or buttons. `form.fault()` checks it. */
export const FormFields = (props: Props) =>
  pagesOf(props.form.fieldList).map((page, index) => <SectionFields key={index} {...props} section={page} />);
