import { MAX_LENGTH_AMOUNT, System } from '@/core/config';
import { currentLanguage } from '@/strings';

/*
 * Amounts as people type them, such as "1250000", "1,250,000.5" and "1 250 000,50". A separator can part thousands or
 * be the decimal mark, and often only the next keys tell which.
 */

/** Stands for a text that is no amount. It is not empty, for an empty amount can mean "no limit". */
export const REFUSED = '.';

/** Digits in a row or in groups of three. */
const WHOLE = /^(?:\d*|[1-9]\d{0,2}([., ])\d{3}(?:\1\d{3})*)$/;

const decimalsIn = (allowDecimal: string): number => Number.parseInt(allowDecimal, 10) || 0;

/** What parts the groups doesn't count. */
const isTooLong = (text: string): boolean => text.replace(/[, ](?=\d{3}\b)/g, '').length > MAX_LENGTH_AMOUNT;

/** A text at its decimal mark. Without one, all of it is whole. */
function partsOf(text: string, decimals: number) {
  const [, whole = text, mark = '', fraction = ''] = /^(.*)([.,])(\d*)$/.exec(text) ?? [];
  // Three digits behind it may be thousands. But a lone comma is a decimal mark in French, and a lone point wherever
  // there are decimals.
  const isDecimalMark = mark === '.' ? decimals > 0 : currentLanguage() === 'fr';
  const isGrouped = WHOLE.test(text) && !(isDecimalMark && /^\d*$/.test(whole));
  return isGrouped ? { whole: text, mark: '', fraction: '' } : { whole, mark, fraction };
}

/** The amount that stands in an amount field: digits with at most a point. A lone point, which every check refuses, is none. */
export function typedAmount(text: string, allowDecimal: string = System.allowDecimal): string {
  const decimals = decimalsIn(allowDecimal);
  // Only the next key tells what the last separator is for.
  const said = text.replace(/(\d)[., ]$/, '$1');
  const { whole, mark, fraction } = partsOf(said, decimals);
  const hasOneMark = mark === '' || !whole.includes(mark);
  const isAmount = hasOneMark && WHOLE.test(whole) && fraction.length <= decimals && !isTooLong(said);
  return isAmount ? whole.replace(/\D/g, '') + (mark && `.${fraction}`) : REFUSED;
}

/**
 * What an amount field keeps of the text in it, after it has shown another. Separators stay, for "5,00" may become
 * "5,000". A key that does not fit is dropped, and takes no other with it.
 */
export function handleinputAmount(
  typed: string,
  allowDecimal: string = System.allowDecimal,
  shown = '',
): string {
  const text = typed
    // The point of "Rs. 500" is none of the amount's, but a letter that is typed within "1.25" leaves it.
    .replace(/(^|\D)[a-z][.,]+/gi, '$1')
    .replace(/[^\d.,\s]/g, '')
    .replace(/\s*([.,])[.,\s]*|\s+/g, (_, mark = ' ') => mark)
    .trimStart();
  if (typedAmount(text, allowDecimal) !== REFUSED) return text;
  const decimals = decimalsIn(allowDecimal);
  const { whole, mark, fraction } = partsOf(text, decimals);
  // Behind a comma they may be thousands yet, unless it follows a zero.
  const isDecimal = mark === '.' ? !whole.includes('.') : /^0*$/.test(whole);
  const isBeyond = decimals > 0 && isDecimal && fraction.length > decimals;
  const isPasted = addedTo(shown, typed).length > 1;
  if (isPasted) return isBeyond ? whole + mark + fraction.slice(0, decimals) : text;
  // Whoever corrects something in the middle sees it as it is, and goes on from there.
  return typed.startsWith(shown) && (isBeyond || isTooLong(text)) ? shown : text;
}

/** What a text has in place of a part of the one before it. */
export function addedTo(before: string, text: string): string {
  const shorter = Math.min(before.length, text.length);
  let [start, end] = [0, 0];
  while (start < shorter && before[start] === text[start]) start++;
  while (end < shorter - start && before.at(-1 - end) === text.at(-1 - end)) end++;
  return text.slice(start, text.length - end);
}
