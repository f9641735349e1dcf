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
import { decoded, isObject, type Members } from '@/core/wire/replies';

/** The values of a whole form. */
export interface FormValues {
  general: Values;
  categories: { readonly [categoryID: string]: Values };
}

/** What an account has stored. */
interface Stored extends FormValues {
  /** Under whom its documents are filed. */
  owner?: { type: AccessTypeEnum; id: string };
}

/** What a form gives to a request. The member for the categories' values has another name in each operation. */
export interface FormMaps {
  GeneralInfoMap: { 0: Members };
  AccountInfoMap: { [categoryID: string]: Members };
  FileDataMap: { [categoryID: string]: Members };
}

/** Where documents are filed, the general fields count as this category. */
export const GENERAL = '0';

/** What an account has stored, from the two members of its record, in whichever form they come. */
export function readStoredValues(generalInfo: unknown, categoryInfo: unknown): FormValues {
  const categories = Object.entries(decoded(categoryInfo) ?? {}).map(([id, values]) => [id, decoded(values)]);
  return {
    general: Object.assign({}, ...readGeneralInfo(generalInfo ?? '')),
    categories: Object.fromEntries(categories.filter(([, values]) => isObject(values))),
  };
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

  valuesOf({ categoryID }: Section): Values {
    return categoryID === undefined ? this.values.general : (this.values.categories[categoryID] ?? {});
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

  /** Everything can be filled in for a new account. */
  canChange(field: FormFieldEntity): boolean {
    return !this.stored || field.isEditable;
  }

  /** What is wrong on a page, or else in the whole form. Nobody is held up by what they can't change. */
  fault(page?: Section): string | undefined {
    return (page ? [page] : pagesOf(this.fieldList))
      .map((section) =>
        faultIn(
          section.fields.filter((field) => this.canChange(field)),
          this.valuesOf(section),
        ),
      )
      .find((fault) => fault !== undefined);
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
