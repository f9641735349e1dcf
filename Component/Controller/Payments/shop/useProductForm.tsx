/*
 * Turns the descriptions that come with a product into fields, keeps what is entered in them, and
 * makes the members of a request from it. The values belong to the current choice of the shelf.
 * The view writes them through change, while fault and collect read them as of the last render, so
 * the caller asks for fault before it sends what collect returns.
 */
import { parseNotificationInfo } from './notifications';
import type { Shop } from './orders';
import type { Offer } from './useShelf';
import { useWhileChosen } from './whileChosen';
import { type Members, membersOf, textOf } from '@/core/wire/replies';
import { parseFieldInfo } from '@/forms/fields/factory';
import {
  DocumentFieldEntity,
  faultIn,
  firstValues,
  requestParamsOf,
  type Values,
} from '@/forms/fields/fields';
import { FieldView } from '@/forms/fields/FieldView';
import { AppTextField } from '@/widgets/fields/AppTextField';

/**
 * What a product asks for, and what stands in it. `prefill` names the product's fields by their keys, and the
 * notification fields by their titles.
 */
export function useProductForm(shop: Shop, { choice, product, price = '' }: Offer, prefill: Members = {}) {
  // A formless shop, or no product yet, gives empty descriptions.
  const { FieldInfo = '', NotificationInfo = '' } = shop.isFormless ? {} : (product ?? {});
  const described = parseFieldInfo(FieldInfo).filter((field) => !(field instanceof DocumentFieldEntity));
  const fields = shop.fields?.(described) ?? described;
  const notifications = parseNotificationInfo(NotificationInfo);

  const first: Values = { ...firstValues(fields), ...prefill };
  const atFirst = {
    amount: price,
    mpin: '',
    /** What nobody has typed. */
    given: first,
    values: first,
    notified: Object.fromEntries(
      notifications.map(({ fieldKey, fieldName }) => [fieldKey, prefill[fieldName]]),
    ),
  };
  const [{ amount, mpin, given, values, notified }, change] = useWhileChosen(choice, atFirst);
  // Merges into the newest state, so two changes in quick succession don't undo each other.
  const setValues = (changes: Values) => change((now) => ({ values: { ...now.values, ...changes } }));

  /** What goes out, made from what the fields hold now. */
  function collect() {
    // The reference is taken out of the product's data, as it travels separately. On equal keys
    // the notification fields win.
    const { txReference, ...data } = {
      ...requestParamsOf(fields, values),
      ...requestParamsOf(notifications, notified),
    };
    const { Key, Value } = membersOf(txReference);
    const reference = { referenceLabel: textOf(Key), TxReference: textOf(Value) };
    return { data, ...reference, ANI: textOf(notified.ANI), Email: textOf(notified.Email) };
  }

  return {
    amount,
    mpin,
    fields,
    change,
    /** Starts anew with what a provider has found. */
    fill(found: Values) {
      // What was found wins over the first values. Amount and MPIN start anew too, and given is
      // set along with values, so the finds don't count as typed.
      const all = { ...first, ...found };
      change({ ...atFirst, given: all, values: all });
    },
    // The product's fields are checked first; a notification fault shows only when they have none.
    fault: () => faultIn(fields, values, given) ?? faultIn(notifications, notified, atFirst.notified),
    collect,
    view: (
      <>
        {fields.map((field, place) => (
          <FieldView key={`${place} ${field.fieldKey}`} field={field} values={values} onChange={setValues} />
        ))}
        {notifications.map((field) => (
          <AppTextField
            key={field.fieldKey}
            title={{ text: field.fieldName }}
            value={field.textIn(notified)}
            onChangeText={(text) =>
              change((now) => ({ notified: { ...now.notified, [field.fieldKey]: field.entered(text) } }))
            }
            type={field.keyboard}
          />
        ))}
      </>
    ),
  };
}
