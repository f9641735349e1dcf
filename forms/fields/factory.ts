import {
  DateFieldEntity,
  DateTimeFieldEntity,
  DecimalFieldEntity,
  DocumentFieldEntity,
  DropdownFieldEntity,
  type FormFieldEntity,
  MultiSelectFieldEntity,
  NumberFieldEntity,
  RadioFieldEntity,
  StringFieldEntity,
} from './fields';
import { decoded, type Members, objectsIn } from '@/core/wire/replies';
import {
  FIELDTYPE_CHECKBOX,
  FIELDTYPE_DATE,
  FIELDTYPE_DATETIME,
  FIELDTYPE_DECIMAL,
  FIELDTYPE_DROPDOWN,
  FIELDTYPE_FILEUPLOAD,
  FIELDTYPE_MULTISELECT,
  FIELDTYPE_NUMBER,
  FIELDTYPE_RADIO,
  FIELDTYPE_STRING,
} from '@/core/wire/vocabulary';

const classes = new Map<unknown, new (description: Members) => FormFieldEntity>([
  [FIELDTYPE_STRING, StringFieldEntity],
  [FIELDTYPE_NUMBER, NumberFieldEntity],
  [FIELDTYPE_DECIMAL, DecimalFieldEntity],
  [FIELDTYPE_DATE, DateFieldEntity],
  [FIELDTYPE_DATETIME, DateTimeFieldEntity],
  [FIELDTYPE_RADIO, RadioFieldEntity],
  [FIELDTYPE_DROPDOWN, DropdownFieldEntity],
  [FIELDTYPE_MULTISELECT, MultiSelectFieldEntity],
  [FIELDTYPE_CHECKBOX, MultiSelectFieldEntity],
  [FIELDTYPE_FILEUPLOAD, DocumentFieldEntity],
]);

/** The fields to show of a list or an object of descriptions, or of its JSON text, in the order received. */
export const parseFieldInfo = (descriptions: unknown): FormFieldEntity[] =>
  objectsIn(decoded(descriptions))
    .flatMap((description) => {
      const Field = classes.get(description.FieldType);
      return Field ? [new Field(description)] : [];
    })
    .filter((field) => field.isShow);
