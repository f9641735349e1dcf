import { strings, type TextKey } from '@/strings';

/** What a widget shows: a text of the catalogue, or words that came from the server. */
export type Label = TextKey | { text: string };

export const labelText = (label: Label): string => (typeof label === 'string' ? strings(label) : label.text);
