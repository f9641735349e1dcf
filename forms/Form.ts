import {
  DocumentFieldEntity,
  faultIn,
  firstValues,
  type FormFieldEntity,
  requestParamsOf,
  type Values,
} from './fields/fields';
import { type FieldList, generalOf, pagesOf, type Section } from './pages';
import { readGeneralInfo } from '@/core/account/profile';
import type { AccessTypeEnum } from '@/core/enums';
import { decoded, isObject, type Members, textOf } from '@/core/wire/replies';

/** The values of a whole form. */
export interface FormValues {
  general: Values;
  categories: { readonly [categoryID: string]: Values };
}

/** What an account has stored. */
interface Stored extends FormValues {
  /** Under whom its documents are filed, and when their names were read. */
  owner?: { type: AccessTypeEnum; id: string; readAt: number };
}

/** What a form gives to a request. The member for the categories' values has another name in each operation. */
export interface FormMaps {
  GeneralInfoMap: { 0: Members };
  AccountInfoMap: { [categoryID: string]: Members };
  FileDataMap: { [categoryID: string]: Members };
}

/** Where documents are filed, the general fields count as this category. */
export const GENERAL = '0';

/**
 * What an account has stored, from the two members of its record, in whichever form they come. `fallback` has
 * general values for those that it lacks.
 */
export function readStoredValues(
  generalInfo: unknown,
  categoryInfo: unknown,
  fallback: Values = {},
): FormValues {
  const categories = Object.entries(decoded(categoryInfo) ?? {}).map(([id, values]) => [id, decoded(values)]);
  const general = [fallback, ...readGeneralInfo(generalInfo ?? '')].flatMap((group) => Object.entries(group));
  return {
    // Of several values for one field, the last one that is filled counts.
    general: Object.fromEntries([...general, ...general.filter(([, value]) => isFilled(value))]),
    categories: Object.fromEntries(categories.filter(([, values]) => isObject(values))),
  };
}

/** A choice of several options and a document can be empty in the form of JSON. */
function isFilled(value: unknown): boolean {
  const parts = decoded(value);
  return parts instanceof Object ? Object.values(parts).some(isFilled) : textOf(value).trim() !== '';
}

/** A field list and what stands in it. It never changes: a change makes a new one. */
export class Form {
  readonly fieldList: FieldList;
  /** A form that creates an account has none. */
  readonly stored?: Stored;
  readonly values: FormValues;

  constructor(
    fieldList: FieldList,
    stored?: Stored,
    values: FormValues = stored ?? firstValuesOf(fieldList),
  ) {
    this.fieldList = fieldList;
    this.stored = stored;
    this.values = values;
  }

  get hasFields(): boolean {
    return pagesOf(this.fieldList).length > 0;
  }

  valuesOf({ categoryID }: Section, { general, categories }: FormValues = this.values): Values {
    return categoryID === undefined ? general : (categories[categoryID] ?? {});
  }

  /** The same form with some general values changed, or some of a category. */
  with(changes: Values, categoryID?: string): Form {
    const { general, categories } = this.values;
    const values =
      categoryID === undefined
        ? { categories, general: { ...general, ...changes } }
        : { general, categories: { ...categories, [categoryID]: { ...categories[categoryID], ...changes } } };
    return new Form(this.fieldList, this.stored, values);
  }

  /**
   * What is wrong on a page, or else in the whole form. Nobody is held up by what they can't change, such as the general
   * fields that the screen has locked.
   */
  fault(page?: Section, locked: readonly string[] = []): string | undefined {
    return (page ? [page] : pagesOf(this.fieldList))
      .map((section) => {
        const isLocked = ({ fieldKey }: FormFieldEntity) =>
          section.categoryID === undefined && locked.includes(fieldKey);
        const fields = section.fields.filter((field) => !isLocked(field) && this.isChecked(field, section));
        return faultIn(fields, this.valuesOf(section), this.stored && this.valuesOf(section, this.stored));
      })
      .find((fault) => fault !== undefined);
  }

  /** Everything can be filled in for a new account. A document can be changed even where it is not editable. */
  private isChecked(field: FormFieldEntity, section: Section): boolean {
    if (!this.stored || field.isEditable) return true;
    if (!(field instanceof DocumentFieldEntity)) return false;
    return field.textIn(this.valuesOf(section)) !== field.textIn(this.valuesOf(section, this.stored));
  }

  /** What goes out, made from what the fields hold now. */
  maps(): FormMaps {
    const general = generalOf(this.fieldList);
    const { categories } = this.fieldList;
    const values = this.values.general;
    const files = [...categories, general].map(
      (section) => [section.categoryID ?? GENERAL, this.filesOf(section)] as const,
    );
    const { Phone } = this.stored?.general ?? {};
    return {
      GeneralInfoMap: {
        0: Object.assign(
          // In some updates nothing else says whose account is meant.
          Phone === undefined ? {} : { Phone },
          requestParamsOf(general.fields, values),
          ...documentsOf(general).map((field) => field.createRequestParamsForGeneral(values)),
        ),
      },
      AccountInfoMap: Object.fromEntries(
        categories.map((section) => [
          section.categoryID,
          requestParamsOf(section.fields, this.valuesOf(section)),
        ]),
      ),
      FileDataMap: Object.fromEntries(files.filter(([, contents]) => Object.keys(contents).length > 0)),
    };
  }

  /** The contents of the documents that the platform doesn't have yet. */
  private filesOf(section: Section): Members {
    const contents = documentsOf(section).map((field) => [
      field.fieldKey,
      field.attachment(this.valuesOf(section)).dataBase64,
    ]);
    return Object.fromEntries(contents.filter(([, content]) => content));
  }
}

const documentsOf = ({ fields }: Section) => fields.filter((field) => field instanceof DocumentFieldEntity);

const firstValuesOf = (fieldList: FieldList): FormValues => ({
  general: firstValues(generalOf(fieldList).fields),
  categories: Object.fromEntries(
    fieldList.categories.map(({ categoryID, fields }) => [categoryID, firstValues(fields)]),
  ),
});
