import type { TextInputProps } from 'react-native';

function hold(event: KeyboardEvent) {
  if (event.key !== 'Enter' && event.key !== ' ') return;
  event.preventDefault();
  event.stopPropagation();
}

export function holdKeys(): () => void {
  // A listener of its own, for several shields may be up, and each goes by itself.
  const listener = { handleEvent: hold };
  window.addEventListener('keydown', listener, true);
  return () => window.removeEventListener('keydown', listener, true);
}

/** A browser sends the caret to the end when the field shows another text than was typed, such as without a refused key. */
export const keepCaret: TextInputProps['onChange'] = ({ target }) => {
  const input = target as unknown as HTMLInputElement;
  const typed = input.value;
  const behind = typed.length - (input.selectionEnd ?? typed.length);
  // By then the field shows what its owner has made of it.
  queueMicrotask(() => {
    const caret = Math.max(0, input.value.length - behind);
    if (behind > 0 && input.value !== typed) input.setSelectionRange(caret, caret);
  });
};
