import type { ComponentRef } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

/** Keeps Enter and the space bar from whatever has the focus, and returns how to stop. A phone lets no script do that. */
export const holdKeys = (): (() => void) => () => {};

/** Tells a text field's `onChange` to leave the caret where it is. A phone does so by itself. */
export const keepCaret: TextInputProps['onChange'] = undefined;

/** Tells a text field's `onClick` that whoever presses its title, or dots, writes on behind them. A phone needs no telling. */
export const placeCaret: TextInputProps['onClick'] = undefined;

/**
 * Whether a full row of dots is selected when somebody comes back to it. A touch could put the caret between two dots,
 * where Android would leave it when others take their place.
 */
export const selectsDots: boolean = true;

/** What a field for a secret lets the phone fill in. */
export const secretCompletion: TextInputProps['autoComplete'] = 'off';

/** Brings the focus from another text field to this one, behind its text. */
export function writeOn(field: ComponentRef<typeof TextInput>): void {
  if (TextInput.State.currentlyFocusedInput()) field.focus();
}
