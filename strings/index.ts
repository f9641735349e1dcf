import { editions, english, type TextKey, type Translation, untranslated } from './editions';
import { buildValue } from '@/core/config';
import { LANGUAGE, storeLanguage } from '@/core/data/storage';
import { liveValue } from '@/core/live';
import { nameLanguage } from '@/device/window/pageLanguage';

export type { TextKey };
export type Language = 'en' | 'fr';

const edition = editions[buildValue('LOCALE_PATH').replace('.', '')] ?? { french: untranslated };

const language = liveValue<Language>('en');

export const currentLanguage = (): Language => language.get();
/** The same, for a component that must draw again when it changes. */
export const useLanguage = (): Language => language.use();

/** Shows the app in a language until it ends. A code that the app does not speak means English. */
export function setLanguage(code: string): void {
  language.set(code === 'fr' ? 'fr' : 'en');
  nameLanguage(currentLanguage());
}

/** Shows the app in a language from now on, at the next start too. */
export function switchLanguage(code: Language): void {
  if (code === currentLanguage()) return;
  setLanguage(code);
  void storeLanguage(LANGUAGE, code);
}

/** The text of a key in the current language, with `%{name}` replaced by the value of that name. */
export function strings(key: TextKey, values?: Readonly<Record<string, string>>): string {
  const text = textIn(currentLanguage(), key) ?? `No translation for ${key}`;
  return values ? text.replace(/%\{(\w+)\}/g, (mark, name: string) => values[name] ?? mark) : text;
}

/** The text for a name that the server gave to a field, an option or a message, if there is one. */
export const serverText = (name: string): string | undefined =>
  textIn(currentLanguage(), `SelfsignupScreenStrings.${name}`);

/** Whether a text that the server sent is the text of a key, in whichever language. */
export const isTextOf = (text: string, key: TextKey): boolean =>
  text === textIn('en', key) || text === textIn('fr', key);

// Screens look their texts up each time they are drawn, so each text is put together only once.
const found = { en: new Map<string, string | undefined>(), fr: new Map<string, string | undefined>() };

function textIn(wanted: Language, key: string): string | undefined {
  const known = found[wanted];
  if (!known.has(key)) known.set(key, (wanted === 'fr' ? inFrench : inEnglish)(key));
  return known.get(key);
}

const inEnglish = (key: string): string | undefined => read([edition.english ?? {}, english], key);

const shownInEnglish = new Set<string>(edition.french.english);

function inFrench(key: string): string | undefined {
  const { texts, mark } = edition.french;
  const french = read(texts, key);
  const fallback = inEnglish(key);
  if (french !== undefined || fallback === undefined) return french;
  const unmarked = shownInEnglish.has(key) || shownInEnglish.has(key.slice(0, key.indexOf('.')));
  return unmarked ? fallback : mark + fallback;
}

/** The text of a key in the first layer that holds it. */
function read(layers: readonly Translation[], key: string): string | undefined {
  const point = key.indexOf('.');
  const group = key.slice(0, point);
  const name = key.slice(point + 1);
  for (const layer of layers) {
    const text = own(own(layer, group) ?? {}, name);
    if (text !== undefined) return text;
  }
  return undefined;
}

/** Names come from the server too, and "constructor" is none of ours. */
const own = <T>(table: Readonly<Record<string, T>>, name: string): T | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined;
