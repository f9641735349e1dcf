import type { CSSProperties, MouseEvent } from 'react';

import type { AskForDate, DateInputProps } from './datePickerTypes';

export const askForDate: AskForDate | undefined = undefined;

/** The type of each input, and its part of "2026-03-07T14:05". */
const inputs = {
  date: { type: 'date', from: 0, to: 10 },
  datetime: { type: 'datetime-local', from: 0, to: 16 },
  time: { type: 'time', from: 11, to: 16 },
} as const;

const localText = (date: Date) =>
  new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, 16);

/** The browser's own input. It lets people type a day beyond its bounds. */
export function DateInput({ label, mode, start, earliest, latest, onChange }: DateInputProps) {
  const { type, from, to } = inputs[mode];
  const partOf = (date?: Date) => date && localText(date).slice(from, to);

  function report(part: string) {
    const whole = localText(start);
    // With a time of day and without a zone, such a text is read as local time.
    const date = new Date(whole.slice(0, from) + part + whole.slice(to));
    onChange(part !== '' && date.getFullYear() >= 1000 ? date : undefined);
  }

  return (
    <input
      aria-label={label}
      type={type}
      required
      defaultValue={partOf(start)}
      min={partOf(earliest)}
      max={partOf(latest)}
      onChange={({ target }) => report(target.value)}
      onClick={showPicker}
      style={look}
    />
  );
}

/** The whole input opens the picker. Left to itself, Firefox would close that again when the click is on its icon. */
function showPicker(click: MouseEvent<HTMLInputElement>) {
  if (!click.currentTarget.showPicker) return;
  click.preventDefault();
  click.currentTarget.showPicker();
}

const look: CSSProperties = {
  // Without a position of its own it would lie under the coloured ground of its dialog.
  position: 'relative',
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 48,
  padding: '0 12px',
  border: '1px solid #B4B4B4',
  borderRadius: 4,
  background: 'white',
  font: '18px system-ui, sans-serif',
};
