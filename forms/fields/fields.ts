import { isInputValid } from '@/core/values/checks';
import { addMonths, DAY, DAY_AND_TIME, daysBetween, readDate, rewriteDate } from '@/core/values/dates';
import { decoded, firstFilled, isObject, type Members, parseJson, textOf } from '@/core/wire/replies';
import { DOB_KEY, MAPCODE_ID_KEY, OTHERKEY, RETAILSEGMENT_ID_KEY } from '@/core/wire/vocabulary';
import { serverText, strings } from '@/strings';
import type { Option } from '@/widgets/fields/OptionSheet';

/*
 * A field is what the server says of it, and never changes. What is in it stands in `Values`, as it was stored or
 * entered. It goes out so too, but for dates and several choices: whoever stored them, requests have one form for each.
 */

/** The values of some fields, by their keys. */
export type Values = Members;

const says = (value: unknown, word: string) => textOf(value).toLowerCase() === word;
const resolved = (name: unknown) => serverText(textOf(name)) ?? textOf(name);
/** No number where the server gives none, and nothing is beyond that. */
const numberOf = (value: unknown) => Number.parseFloat(textOf(value));

const optionsOf = (texts: unknown): Option[] =>
  Object.entries(typeof texts === 'object' ? (texts ?? {}) : {}).map(([id, text]) => ({
    id,
    label: resolved(text),
  }));

export abstract class FormFieldEntity {
  readonly fieldKey: string;
  readonly fieldName: string;
  readonly orderID: number;
  readonly isShow: boolean;
  readonly isEditable: boolean;
  readonly isRequired: boolean;
  /** Longer texts are refused, never cut: what is left of a number is somebody else's. */
  protected readonly maxLength: number = Infinity;
  protected readonly isReference: boolean;
  protected readonly description: Members;
  protected readonly validation: Members;

  constructor(description: Members) {
    const { Key, FieldKey, Name, FieldName, Order, TxReference, Validation } = description;
    this.description = description;
    this.validation = isObject(Validation) ? Validation : {};
    this.fieldKey = textOf(firstFilled(Key, FieldKey));
    this.fieldName = firstFilled(Name) === undefined ? textOf(FieldName) : resolved(Name);
    this.orderID = Number(Order) || 0;
    this.isShow = says(this.validation.Show ?? 'yes', 'yes');
    this.isEditable = says(this.validation.IsEditable ?? 'yes', 'yes');
    this.isRequired = says(this.validation.Required, 'required');
    this.isReference = says(TxReference, 'yes');
  }

  /** What the user is told when the check fails. */
  get responseDescription(): string {
    const said = textOf(this.description.ResponseDescription);
    const known = serverText(said);
    if (known !== undefined) return `${known} ${this.fieldName}`;
    return said.trim() === '' || said.includes('msg_invalid_input_in') ? this.invalidInput : said;
  }

  protected get invalidInput(): string {
    return `${strings('SelfsignupScreenStrings.msg_invalid_input_in')} ${this.fieldName}`;
  }

  /** Its value, as text. */
  textIn(values: Values): string {
    return textOf(values[this.fieldKey]);
  }

  /** Its value as the user reads it; empty when it has none. */
  shown(values: Values): string {
    return this.textIn(values).trim();
  }

  /** What is wrong with its value, if anything. What the user has not touched since it was `given` only has to be there. */
  checkValidation(values: Values, given: Values = {}): string | undefined {
    const text = this.textIn(values);
    const isInOrder =
      text === this.textIn(given) || (text.trim().length <= this.maxLength && this.accepts(text));
    const passes = this.shown(values) === '' ? !this.isRequired : isInOrder;
    return passes ? undefined : this.responseDescription;
  }

  /** What it adds to a request. */
  createRequestParams(values: Values): Members {
    return { [this.fieldKey]: values[this.fieldKey] ?? '', ...this.reference(values) };
  }

  protected accepts(_text: string): boolean {
    return true;
  }

  protected reference(values: Values, Value = this.textIn(values).trim()): Members {
    return this.isReference ? { txReference: { Key: this.fieldName, Value } } : {};
  }
}

export class StringFieldEntity extends FormFieldEntity {
  protected override readonly maxLength = Math.trunc(numberOf(this.validation.MaxLength)) || Infinity;

  protected override accepts(text: string) {
    const { MinLength, RegularExp, RegularExpression } = this.validation;
    if (text.trim().length < numberOf(MinLength)) return false;
    return !this.isRequired || isInputValid(textOf(firstFilled(RegularExp, RegularExpression)), text);
  }
}

abstract class NumericField extends FormFieldEntity {
  protected abstract readonly pattern: RegExp;

  protected override accepts(text: string) {
    const number = Number(text.replace(',', '.'));
    // For numbers, the "lengths" are the least and the greatest value.
    const isBeyond =
      number < numberOf(this.validation.MinLength) || number > numberOf(this.validation.MaxLength);
    return this.pattern.test(text.trim()) && Number.isFinite(number) && !isBeyond;
  }
}

export class NumberFieldEntity extends NumericField {
  protected readonly pattern = /^-?\d*\.?\d+$/;
}

export class DecimalFieldEntity extends NumericField {
  private readonly numberPrecision = /^\d+/.exec(textOf(this.validation.NumberPrecision))?.[0] ?? '2';
  protected readonly pattern = new RegExp(String.raw`^(\d+|\d*[.,]\d{${this.numberPrecision}})$`);
}

const AGE_OF_MAJORITY = 18;

export class DateFieldEntity extends FormFieldEntity {
  /** How a picked date travels, and how any date is shown. */
  readonly sentAs: string = DAY;
  protected readonly shownAs: string = DAY;

  /** The first and the last day that it takes. */
  bounds(today = new Date()): { startDate?: Date; endDate?: Date } {
    if (this.fieldKey === DOB_KEY) return { endDate: addMonths(today, -12 * AGE_OF_MAJORITY) };
    const { StartDate, EndDate, DateValidation } = this.validation;
    const [start, end] = [readDate(textOf(StartDate)), readDate(textOf(EndDate))];
    return {
      startDate: DateValidation === 'only_future_date' && !(start && start > today) ? today : start,
      endDate: DateValidation === 'only_past_date' && !(end && end < today) ? today : end,
    };
  }

  /** A day has no zone: one that is stored as a midnight in Greenwich is the same day everywhere. */
  protected written(text: string, pattern: string) {
    return rewriteDate(text.replace(/[T ]00:00.*$/, ''), pattern);
  }

  override shown(values: Values) {
    return this.written(this.textIn(values), this.shownAs) ?? super.shown(values);
  }

  // What can't be read as a date goes back as it came.
  override createRequestParams(values: Values) {
    const text = this.written(this.textIn(values), this.sentAs);
    return super.createRequestParams(text === undefined ? values : { [this.fieldKey]: text });
  }

  protected override accepts(text: string) {
    const date = readDate(text);
    // Only the platform's own can be unreadable.
    if (!date) return true;
    const { startDate = date, endDate = date } = this.bounds();
    return daysBetween(startDate, date) >= 0 && daysBetween(date, endDate) >= 0;
  }
}

const timePatterns = new Map<unknown, string>([
  ['only_hour', 'YYYY-MM-DD HH'],
  ['hour_minute', 'YYYY-MM-DD HH:mm'],
]);

export class DateTimeFieldEntity extends DateFieldEntity {
  override readonly sentAs = timePatterns.get(this.validation.AllowTime) ?? DAY_AND_TIME;
  protected override readonly shownAs = DAY_AND_TIME;
  protected override readonly written = rewriteDate;
}

/** A field that takes one of its options. */
abstract class ChoiceField extends FormFieldEntity {
  readonly arrFields: readonly Option[] =
    [this.description.Values, this.validation.Content].map(optionsOf).find((list) => list.length > 0) ?? [];

  chosen(values: Values): Option | undefined {
    const value = this.textIn(values);
    return (
      this.arrFields.find(({ id }) => id === value) ?? this.arrFields.find(({ label }) => label === value)
    );
  }

  override shown(values: Values) {
    return this.chosen(values)?.label ?? super.shown(values);
  }

  override createRequestParams(values: Values): Members {
    const value = values[this.fieldKey];
    if (value === undefined) return {};
    return { [this.fieldKey]: value, ...this.reference(values, this.shown(values)) };
  }
}

export class RadioFieldEntity extends ChoiceField {}

export class DropdownFieldEntity extends ChoiceField {
  /** Where the words stand with which the user answers "other". */
  readonly otherKey = `${OTHERKEY}_${this.fieldKey}`;

  /** What changes when the user picks one of its own options. */
  pick(id: string): Values {
    // Where these two are not looked up, the platform expects the label.
    const sendsLabel = [MAPCODE_ID_KEY, RETAILSEGMENT_ID_KEY].includes(this.fieldKey);
    const label = this.arrFields.find((option) => option.id === id)?.label;
    return { [this.fieldKey]: sendsLabel ? (label ?? id) : id, [this.otherKey]: '' };
  }

  /** The same field with a provider's options in place of its own, if there are any. */
  updateItemArrFieldDataFor_APGpro(arrFields: readonly Option[]): DropdownFieldEntity {
    return arrFields.length > 0
      ? Object.assign(new DropdownFieldEntity(this.description), { arrFields })
      : this;
  }

  isOther(values: Values): boolean {
    return this.textIn(values) === OTHERKEY;
  }

  override createRequestParams(values: Values) {
    const other = this.isOther(values) && { [this.otherKey]: values[this.otherKey] ?? '' };
    return { ...super.createRequestParams(values), ...other };
  }
}

/** The ids of several choices, stored as an object's members, a list or a text with commas, or as the JSON text of one. */
function idsIn(stored: unknown): string[] {
  if (Array.isArray(stored)) return stored.map(textOf);
  if (isObject(stored)) return Object.keys(stored);
  const text = textOf(stored);
  const inner = parseJson(text);
  return typeof inner === 'string' || inner instanceof Object
    ? idsIn(inner)
    : text.split(',').map((id) => id.trim());
}

export class MultiSelectFieldEntity extends FormFieldEntity {
  readonly arrFields: readonly Option[] = optionsOf(this.validation.Content);

  /** The chosen options. One that is no longer on offer has its id for a label. */
  chosen(values: Values): Option[] {
    return idsIn(values[this.fieldKey])
      .filter((id) => id !== '')
      .map((id) => this.arrFields.find((option) => option.id === id) ?? { id, label: id });
  }

  pick(options: readonly Option[]): Values {
    return { [this.fieldKey]: JSON.stringify(Object.fromEntries(options.map(({ id }) => [id, id]))) };
  }

  override shown(values: Values) {
    return this.chosen(values)
      .map(({ label }) => label)
      .join(', ');
  }

  // A text of which nothing is on offer can't be told, and goes back as it came.
  override createRequestParams(values: Values) {
    const chosen = this.chosen(values);
    const isText = !(decoded(values[this.fieldKey]) instanceof Object);
    const isUnknown =
      isText && chosen.length > 0 && !chosen.some((option) => this.arrFields.includes(option));
    return isUnknown ? { [this.fieldKey]: values[this.fieldKey] } : this.pick(chosen);
  }
}

/** The value of a document field. One that the platform has already comes without content, or as its name alone. */
export interface Attachment {
  FileName: string;
  dataBase64?: string;
}

export class DocumentFieldEntity extends FormFieldEntity {
  override readonly fieldName = textOf(firstFilled(this.description.Name, this.description.FieldName));
  override readonly isShow = true;

  override get responseDescription() {
    return textOf(this.description.ResponseDescription).trim() || this.invalidInput;
  }

  attachment(values: Values): Attachment {
    const value = values[this.fieldKey];
    const { FileName, dataBase64 }: Members = isObject(value) ? value : { FileName: value };
    return { FileName: textOf(FileName), dataBase64: textOf(dataBase64) };
  }

  override textIn(values: Values) {
    return this.attachment(values).FileName;
  }

  override createRequestParams(values: Values) {
    return { [this.fieldKey]: this.textIn(values) };
  }

  createRequestParamsForGeneral(values: Values): Members {
    return { [this.fieldKey]: { FileName: this.textIn(values) } };
  }
}

export const isTextOrNumber = (field: FormFieldEntity): boolean =>
  field instanceof StringFieldEntity || field instanceof NumberFieldEntity;

/** What new fields hold before anybody has touched them: a radio group starts on its first option. */
export const firstValues = (fields: readonly FormFieldEntity[]): Values =>
  Object.fromEntries(
    fields.flatMap((field) =>
      field instanceof RadioFieldEntity && field.arrFields[0]
        ? [[field.fieldKey, field.arrFields[0].id]]
        : [],
    ),
  );

/** What is wrong with the first field that fails its check. */
export const faultIn = (
  fields: readonly FormFieldEntity[],
  values: Values,
  given?: Values,
): string | undefined =>
  fields.map((field) => field.checkValidation(values, given)).find((fault) => fault !== undefined);

/** What the fields add to a request. Of several references, the last one stays. */
export const requestParamsOf = (fields: readonly FormFieldEntity[], values: Values): Members =>
  Object.assign({}, ...fields.map((field) => field.createRequestParams(values)));
