import { istValidEmail } from '@/core/values/checks';
import { isObject, type Members, membersOf, textOf } from '@/core/wire/replies';
import { FormFieldEntity, type Values } from '@/forms/fields/fields';

/** Where a provider tells of a payment. Its value is a member of the request itself, and none of the product's data. */
abstract class NotificationField extends FormFieldEntity {
  abstract override readonly fieldKey: 'ANI' | 'Email';
  abstract readonly keyboard: 'numeric' | 'email-address';
  override readonly fieldName = textOf(this.description.Title);

  /** What it keeps of a text that somebody enters. */
  entered(text: string): string {
    return text;
  }

  override get responseDescription() {
    const said = textOf(this.description.ResponseDescription);
    return said.trim() === '' ? this.invalidInput : said;
  }

  override createRequestParams(values: Values): Members {
    return this.reference(values);
  }
}

export class NotificationPhoneField extends NotificationField {
  readonly fieldKey = 'ANI';
  readonly keyboard = 'numeric';
  protected override readonly maxLength = Number.parseInt(textOf(this.validation.MaxLength), 10) || Infinity;

  // A provider can ask for a number with its country, and its "+".
  override entered(text: string) {
    return text.replace(/[^\d+]/g, '');
  }

  // Blanks alone would go out as a number.
  override shown(values: Values) {
    const text = this.textIn(values);
    return this.isRequired ? text.trim() : text;
  }

  protected override accepts(text: string) {
    return !(text.trim().length < Number(this.validation.MinLength));
  }
}

export class NotificationEmailField extends NotificationField {
  readonly fieldKey = 'Email';
  readonly keyboard = 'email-address';

  protected override accepts(text: string) {
    return istValidEmail(text);
  }
}

const hasTitle = (description: unknown): description is Members =>
  isObject(description) && description.Title !== undefined;

/** The notification fields that a product asks for, the phone first. */
export function parseNotificationInfo(text: string): NotificationField[] {
  const { Phone, Email } = membersOf(text);
  return [
    ...(hasTitle(Phone) ? [new NotificationPhoneField(Phone)] : []),
    ...(hasTitle(Email) ? [new NotificationEmailField(Email)] : []),
  ];
}
