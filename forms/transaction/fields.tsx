import { useState } from 'react';
import { Keyboard } from 'react-native';

import { MAX_LENGTH_DESCRIPTION, System } from '@/core/config';
import { handleinputAmount, REFUSED, typedAmount } from '@/core/values/typedAmounts';
import { hasContactPicker, mayReadContacts, pickContactNumbers } from '@/device/picking/contacts';
import { tell } from '@/widgets/dialogs/alerts';
import { AppTextField } from '@/widgets/fields/AppTextField';
import type { FieldEnd } from '@/widgets/fields/FieldFrame';
import { MpinField } from '@/widgets/fields/MpinField';
import { OptionSheet } from '@/widgets/fields/OptionSheet';
import { phoneNumberIn } from '@/widgets/fields/phoneNumber';
import { useEntry } from '@/widgets/fields/useEntry';
import type { Label } from '@/widgets/text';

interface Props {
  title: Label;
  value: string;
  onChangeText: (text: string) => void;
  /** What the keyboard's Enter key does, in the last field of a form. It pays only if a confirmation follows. */
  onSubmit?: () => void;
}

interface Lockable extends Props {
  isLocked?: boolean;
}

/** A phone number, typed or taken from the contacts. */
export function PhoneField({ isLocked = false, ...field }: Lockable & { autoFocus?: boolean }) {
  const [numbers, setNumbers] = useState<string[]>([]);
  const enter = useEntry(field.onChangeText);
  // Whoever looks for another number no longer means the one that the form still shows.
  const look = useEntry(() => void openContactPicker());

  async function openContactPicker() {
    Keyboard.dismiss(); // the next digit would go on in the field that was being filled
    const found = await numbersOfContact();
    if (found.length > 1) setNumbers(found);
    else take(found[0]);
  }

  function take(number?: string) {
    setNumbers([]);
    if (number) enter(number);
  }

  const contacts: FieldEnd = {
    icon: 'ic_contact_phone_24px',
    label: 'globalStrings.lbl_contacts',
    onPress: look,
  };
  return (
    <>
      <AppTextField
        {...field}
        type="numeric"
        onChangeText={(text) => field.onChangeText(phoneNumberIn(text))}
        editable={!isLocked}
        right={hasContactPicker() && !isLocked ? contacts : undefined}
      />
      {numbers.length > 0 && (
        <OptionSheet
          title="sendmoneyStrings.msg_sendmoneyscreen_Select_one_of_the_numbers"
          options={numbers.map((number) => ({ id: number, label: number }))}
          onClose={take}
        />
      )}
    </>
  );
}

async function numbersOfContact(): Promise<string[]> {
  try {
    if (await mayReadContacts()) {
      const written = await pickContactNumbers();
      return [...new Set(written.map(phoneNumberIn))];
    }
    await tell('You denied Read contacts permission. So, please allow read contacts for the application');
  } catch (error) {
    await tell(String(error));
  }
  return [];
}

interface AmountProps extends Lockable {
  /** How many decimals may be typed, where a product has its own rule. */
  decimals?: string;
  right?: FieldEnd;
}

/** An amount. It shows what was typed, and reports the plain amount that this stands for. */
export function AmountField({
  isLocked = false,
  decimals = System.allowDecimal,
  value,
  onChangeText,
  ...field
}: AmountProps) {
  const [typed, setTyped] = useState('');
  // What was refused stays so, but its point is nothing to type behind.
  const given = value === REFUSED ? '' : value;
  // The amount of a plan, or an emptied form, takes the place of what was typed.
  const shown = typedAmount(typed, decimals) === value ? typed : given;

  function change(text: string) {
    const kept = handleinputAmount(text, decimals, shown);
    // A busy phone reports several keys before it draws again, and the last may lead back to what is shown.
    setTyped(kept);
    onChangeText(kept === shown ? value : typedAmount(kept, decimals));
  }

  return (
    <AppTextField
      {...field}
      type={Number(decimals) > 0 ? 'decimal-pad' : 'numeric'}
      value={shown}
      editable={!isLocked}
      onChangeText={change}
    />
  );
}

export const ReferenceField = (field: Props) => (
  <AppTextField {...field} maximumLength={MAX_LENGTH_DESCRIPTION} />
);

/** The MPIN as every money form asks for it. */
export const MoneyMpinField = (field: Props) => <MpinField {...field} toggle="link" />;
