import { isOn, MAX_LENGTH_AMOUNT, System } from '@/core/config';

/*
 * Money is counted in decimal digits. A binary fraction cannot hold most prices: 1.005 would round to 1.00.
 */

/** An amount as a field or the platform gives it. An empty text counts as zero. */
export type Amount = string | number;

/** A whole number of units, each worth one at the given decimal place. */
type Decimal = { readonly units: bigint; readonly places: number };

const NOT_A_NUMBER = 'NaN';

/** The exact sum. Like the product, "NaN" when an amount is not a number. */
export const addAmounts = (...amounts: readonly Amount[]): string =>
  combine(amounts, { units: 0n, places: 0 }, (sum, next) => {
    const places = Math.max(sum.places, next.places);
    return { units: unitsAt(places, sum) + unitsAt(places, next), places };
  });

/** The exact product. */
export const multiplyAmounts = (...amounts: readonly Amount[]): string =>
  combine(amounts, { units: 1n, places: 0 }, (product, next) => ({
    units: product.units * next.units,
    places: product.places + next.places,
  }));

/** The amount with two decimals, to the nearest hundredth. What is no number, such as "1,500", stays as it came. */
export function roundTwoDecimals(amount: Amount): string {
  const exact = read(amount);
  return exact ? write({ units: unitsAt(2, exact), places: 2 }) : String(amount);
}

/** Whether it rounds to zero. What is no number may be money all the same. */
export const isNothing = (amount: Amount): boolean => roundTwoDecimals(amount) === '0.00';

/** Below zero when the first amount is less, above when it is more. NaN, which fails every test, when one is no number. */
export function compareAmounts(first: Amount, second: Amount): number {
  const [one, other] = [read(first), read(second)];
  if (!one || !other) return Number.NaN;
  const places = Math.max(one.places, other.places);
  return Math.sign(Number(unitsAt(places, one) - unitsAt(places, other)));
}

/** How many per cent of the whole a part is, halves rounded up. Zero of nothing, and where an amount is no number. */
export function percentage(part: Amount, whole: Amount, decimals = 0): string {
  const [share, all] = [read(part), read(whole)];
  if (!share || !all?.units) return write({ units: 0n, places: decimals });
  const places = Math.max(share.places, all.places);
  // One digit more than is wanted decides the rounding.
  const units = (unitsAt(places + decimals + 1, share) * 100n) / unitsAt(places, all);
  return write({ units: unitsAt(decimals, { units, places: decimals + 1 }), places: decimals });
}

function combine(
  amounts: readonly Amount[],
  start: Decimal,
  step: (result: Decimal, next: Decimal) => Decimal,
) {
  let result = start;
  for (const amount of amounts) {
    const next = read(amount);
    if (!next) return NOT_A_NUMBER;
    result = step(result, next);
  }
  return write(result);
}

function read(amount: Amount): Decimal | undefined {
  const text = String(amount).trim() || '0';
  const parts = /^([+-]?)(?=\.?\d)(\d*)\.?(\d*)(?:e([+-]?\d{1,3}))?$/i.exec(text);
  if (!parts) return undefined;
  const [, sign = '', whole = '', fraction = '', exponent = '0'] = parts;
  const units = BigInt(sign + whole + fraction);
  const places = fraction.length - Number(exponent);
  return places < 0 ? { units: units * 10n ** BigInt(-places), places: 0 } : { units, places };
}

function unitsAt(places: number, { units, places: had }: Decimal): bigint {
  if (places >= had) return units * 10n ** BigInt(places - had);
  const unit = 10n ** BigInt(had - places);
  const half = unit / 2n;
  return (units < 0n ? units - half : units + half) / unit;
}

function write({ units, places }: Decimal): string {
  const digits = String(units < 0n ? -units : units).padStart(places + 1, '0');
  const point = digits.length - places;
  return (units < 0n ? '-' : '') + digits.slice(0, point) + (places ? `.${digits.slice(point)}` : '');
}

/** Digits in a row or in groups of three, such as "1250000", "1,250,000" and "1 250 000". */
const WHOLE = /^(?:\d*|[1-9]\d{0,2}([., ])\d{3}(?:\1\d{3})*)$/;

/** Stands for a text that is no amount. It is not empty, for an empty amount can mean "no limit". */
const REFUSED = '.';

const decimalsIn = (allowDecimal: string): number => Number.parseInt(allowDecimal, 10) || 0;

/** What parts the groups doesn't count. */
const isTooLong = (text: string): boolean => text.replace(/[, ](?=\d{3}\b)/g, '').length > MAX_LENGTH_AMOUNT;

/** The amount that stands in an amount field: digits with at most a point. A lone point, which every check refuses, is none. */
export function typedAmount(text: string, allowDecimal: string = System.allowDecimal): string {
  const decimals = decimalsIn(allowDecimal);
  // Only the next key tells what the last separator is for.
  const said = text.replace(/(\d)[., ]$/, '$1');
  if (isTooLong(said)) return REFUSED;
  const hasPoint = decimals > 0 && /^\d*\.\d*$/.test(said);
  if (WHOLE.test(said) && !hasPoint) return said.replace(/\D/g, '');
  const [, whole = '', mark = '', fraction = ''] = /^(.*)([.,])(\d*)$/.exec(said) ?? [];
  const isAmount = mark && !whole.includes(mark) && WHOLE.test(whole) && fraction.length <= decimals;
  return isAmount ? `${whole.replace(/\D/g, '')}.${fraction}` : REFUSED;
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
    // The point of "Rs. 500" is none of the amount's.
    .replace(/[a-z][.,]+|[^\d.,\s]/gi, '')
    .replace(/\s*([.,])[.,\s]*|\s+/g, (_, mark = ' ') => mark)
    .trimStart();
  if (typedAmount(text, allowDecimal) !== REFUSED) return text;
  const decimals = decimalsIn(allowDecimal);
  const beyond = decimals > 0 && new RegExp(`^(?:[\\d, ]*\\.|0*,)\\d{${decimals}}(?=\\d+$)`).exec(text);
  const isPasted = addedTo(shown, typed).length > 1;
  if (isPasted) return beyond ? beyond[0] : text;
  // Whoever corrects something in the middle sees it as it is, and goes on from there.
  return typed.startsWith(shown) && (beyond || isTooLong(text)) ? shown : text;
}

/** What a text has in place of a part of the one before it. */
function addedTo(before: string, text: string): string {
  const shorter = Math.min(before.length, text.length);
  let [start, end] = [0, 0];
  while (start < shorter && before[start] === text[start]) start++;
  while (end < shorter - start && before.at(-1 - end) === text.at(-1 - end)) end++;
  return text.slice(start, text.length - end);
}

/** Sarka shows the digits before the point in groups of three; other editions show the amount as it came. */
export function formatAmountWithSpaces(amount: Amount): string {
  const text = String(amount);
  if (!isOn('SARKA')) return text;
  const [whole = '', ...fraction] = text.split('.');
  return [whole.replace(/\B(?=(\d{3})+$)/g, ' '), ...fraction].join('.');
}

/** A balance or a sum, as people read it. */
export const shownAmount = (amount: Amount): string => formatAmountWithSpaces(roundTwoDecimals(amount));

export const priceOf = (amount: Amount): string =>
  `${System.currencyCode3Char} ${formatAmountWithSpaces(amount)}`;

/** The number at the start of a text. Digits after it, as in "1,500", would make that number a false one. */
function shortest(text: string): string | undefined {
  const [, leading] = /^\s*([+-]?[\d.]+(?:e[+-]?\d+)?)(?![\d.])\D*$/i.exec(text) ?? [];
  let amount = leading === undefined ? undefined : read(leading);
  while (amount?.places && amount.units % 10n === 0n)
    amount = { units: amount.units / 10n, places: amount.places - 1 };
  return amount && write(amount);
}

/** The amount without idle zeros: "100.50" gives "100.5". What is no number stays as it came. */
export const shortestAmount = (text: string): string => shortest(text) ?? text;

/** The same behind the currency's code. */
export function moneyText(text: string): string {
  const amount = shortest(text);
  return amount === undefined ? text : `${System.currencyCode3Char} ${amount}`;
}

export const displayCurrencySymbolWithoutBreaket = (): string => System.currencyCode3Char;

/** What stands behind the label of an amount. */
export const displayCurrencySymbol = (): string => ` (${System.currencyCode3Char})`;
