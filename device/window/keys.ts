import type { TextInputProps } from 'react-native';

/** Keeps Enter and the space bar from whatever has the focus, and returns how to stop. A phone lets no script do that. */
export const holdKeys = (): (() => void) => () => {};

/** Tells a text field's `onChange` to leave the caret where it is. A phone does so by itself. */
export const keepCaret: TextInputProps['onChange'] = undefined;
