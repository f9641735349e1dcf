import { isOn, System } from '@/core/config';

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
