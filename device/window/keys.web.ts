import type { ComponentRef } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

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
  // Among dots nobody writes on in the middle, and another secret may have taken their place.
  if (input.type === 'password') return;
  const typed = input.value;
  const behind = typed.length - (input.selectionEnd ?? typed.length);
  // By then the field shows what its owner has made of it.
  queueMicrotask(() => {
    const caret = Math.max(0, input.value.length - behind);
    if (behind > 0 && input.value !== typed) input.setSelectionRange(caret, caret);
  });
};

/** Where the latest press began. The click that follows a finger's is moved to the text nearby. */
let pressed = { x: 0, y: 0 };
window.addEventListener('pointerdown', ({ clientX: x, clientY: y }) => void (pressed = { x, y }), true);

/** Among dots a mouse selects all or writes on behind them. Where it leaves the field, that gets no click. */
function keepDotsTogether() {
  const input = document.activeElement;
  if (!(input instanceof HTMLInputElement) || input.type !== 'password') return;
  const { value, selectionStart, selectionEnd } = input;
  input.setSelectionRange(selectionStart === selectionEnd ? value.length : 0, value.length);
}
window.addEventListener('mouseup', keepDotsTogether, true);

/** The least way of a mouse that selects something on purpose. */
const DRAG = 8;

/** A browser takes a click above the text, where the title stands, for one before it or within. */
export const placeCaret: TextInputProps['onClick'] = ({ target, nativeEvent }) => {
  const input = target as unknown as HTMLInputElement;
  const { value, type, selectionStart, selectionEnd } = input;
  const { detail, clientX } = nativeEvent as unknown as MouseEvent;
  const isSelected = selectionStart !== selectionEnd;
  // What a double click or a drag has selected is about to be replaced.
  if (detail > 1 || (isSelected && Math.abs(clientX - pressed.x) >= DRAG)) return;
  const textTop = input.getBoundingClientRect().top + Number.parseFloat(getComputedStyle(input).paddingTop);
  if (pressed.y >= textTop && type !== 'password') return;
  if (selectionEnd !== null) return input.setSelectionRange(value.length, value.length);
  // A field for e-mail addresses lets nobody move its caret, but writing anew does.
  input.value = '';
  input.value = value;
};

/** The library would select them a moment late, and with them the first new digit. */
export const selectsDots: boolean = false;

/** A browser offers to keep any other secret as a password, and fills the one that it has into the next such field. */
export const secretCompletion: TextInputProps['autoComplete'] = 'one-time-code';

export function writeOn(field: ComponentRef<typeof TextInput>): void {
  // Whoever has pressed Enter on a button may still hold it, and the field would take that for its own.
  if (!(document.activeElement instanceof HTMLInputElement)) return;
  const input = field as unknown as HTMLInputElement;
  const caret = document.activeElement === input ? input.selectionEnd : null;
  input.focus();
  // By then the secret is shown, or hidden. A browser sends its caret to the front when it lays the field out anew.
  queueMicrotask(() => {
    input.getBoundingClientRect();
    const place = caret ?? input.value.length;
    input.setSelectionRange(place, place);
  });
}
