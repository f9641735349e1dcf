import { parseFieldInfo as parseFields } from './fields/factory';
import type { FormFieldEntity } from './fields/fields';
import { SELFSIGNUPPART1 } from '@/core/config';
import { decoded, type Members, objectsIn, textOf } from '@/core/wire/replies';

/** Fields that stand together: a category of the field list, or a page of the wizard. */
export interface Section {
  /** The general fields belong to no category. */
  categoryID?: string;
  name: string;
  fields: readonly FormFieldEntity[];
}

export interface FieldList {
  /** The groups of general fields. Only the first is filled in and sent. */
  general: readonly Section[];
  categories: readonly Section[];
}

export const noFields: FieldList = { general: [], categories: [] };

const sectionOf = ({ Name, Field }: Members): Section => ({
  name: textOf(Name),
  fields: parseFields(Field).sort((one, other) => one.orderID - other.orderID),
});

/** Reads the reply that lists the fields of a profile. */
export const parseFieldInfo = ({ GeneralProfileFieldList, ProfileFieldList }: Members): FieldList => ({
  general: objectsIn(decoded(GeneralProfileFieldList)).map(sectionOf),
  categories: objectsIn(decoded(ProfileFieldList))
    .sort((one, other) => (Number(one.Order) || 0) - (Number(other.Order) || 0))
    .map((category) => ({ ...sectionOf(category), categoryID: textOf(category.CategoryID) })),
});

export const generalOf = ({ general }: FieldList): Section => general[0] ?? { name: '', fields: [] };

/** The first general fields, the rest of them, and then each category. No page is empty. */
export function pagesOf(fieldList: FieldList): Section[] {
  const { fields } = generalOf(fieldList);
  return [
    { name: '', fields: fields.slice(0, SELFSIGNUPPART1) },
    { name: '', fields: fields.slice(SELFSIGNUPPART1) },
    ...fieldList.categories,
  ].filter((page) => page.fields.length > 0);
}
