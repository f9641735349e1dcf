import { type ComponentRef, type Ref, useState } from 'react';
import { type KeyboardTypeOptions, TextInput, type TextInputProps } from 'react-native';

import { type FieldEnd, FieldFrame, fieldInput, fixedInput } from './FieldFrame';
import { useEntry } from './useEntry';
import { useReentry } from './useReentry';
import { keepCaret, placeCaret, selectsDots } from '@/device/window/keys';
import { AppColors } from '@/widgets/look/palette';
import { type Label, labelText } from '@/widgets/text';

interface Props {
  title: Label;
  /** What a screen reader says in place of the title. */
  label?: string;
  value: string;
  onChangeText?: (text: string) => void;
  type?: Extract<KeyboardTypeOptions, 'default' | 'numeric' | 'decimal-pad' | 'email-address'>;
  secureTextEntry?: boolean;
  /** What the phone may fill in. */
  autoComplete?: TextInputProps['autoComplete'];
  /** Of a number that is pasted, blanks don't count, and a longer one is refused: what is left would be another. */
  maximumLength?: number;
  editable?: boolean;
  autoFocus?: boolean;
  onFocus?: () => void;
  /** What the keyboard's Enter key does, in the last field of a form. */
  onSubmit?: () => void;
  right?: FieldEnd;
  ref?: Ref<ComponentRef<typeof TextInput>>;
}

/** A text field. It shows `value`, whatever is typed. */
export function AppTextField({
  title,
  label = labelText(title),
  type = 'default',
  autoComplete = 'off',
  maximumLength,
  editable = true,
  onChangeText = () => {},
  onFocus,
  onSubmit,
  right,
  ...input
}: Props) {
  const [isFocused, setFocused] = useState(false);
  const isCode = type === 'numeric' && maximumLength !== undefined;
  const reentry = useReentry(input.value, maximumLength);
  const enter = useEntry((text: string) => {
    if (!isCode) return onChangeText(text);
    // Who sees the digits corrects them.
    if (!input.secureTextEntry) reentry.comeBack('');
    const code = text.replace(input.secureTextEntry ? /\D/g : /\s/g, '');
    onChangeText(reentry.entered(code));
  });
  return (
    <FieldFrame
      title={title}
      isFilled={input.value !== ''}
      isFocused={isFocused && editable}
      isFixed={!editable}
      right={right}
    >
      <TextInput
        {...input}
        onChange={keepCaret}
        onClick={placeCaret}
        selectTextOnFocus={selectsDots && input.secureTextEntry && input.value.length === maximumLength}
        onChangeText={enter}
        aria-label={label}
        keyboardType={type}
        // It would cut what is pasted before the blanks are taken out.
        maxLength={isCode ? undefined : maximumLength}
        editable={editable}
        returnKeyType="done"
        onSubmitEditing={() => {
          onSubmit?.();
        }}
        autoCapitalize="none"
        autoComplete={autoComplete}
        autoCorrect={false}
        selectionColor={AppColors.text_tint_color}
        onFocus={() => {
          setFocused(true);
          reentry.comeBack(input.value);
          onFocus?.();
        }}
        onBlur={() => setFocused(false)}
        style={[fieldInput, !editable && fixedInput]}
      />
    </FieldFrame>
  );
}
