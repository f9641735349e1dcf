const wholeCents = /^(-?)(?=\.?\d)(\d*)(?:\.(\d{0,2})0*)?$/;

function cents(amount: string): bigint {
  const [, sign, whole = '', decimals = ''] = wholeCents.exec(amount) ?? [];
  if (sign === undefined) throw new RangeError(`"${amount}" is no amount in whole cents.`);
  return BigInt(sign + whole + decimals.padEnd(2, '0'));
}

function written(total: bigint): string {
  const digits = String(total < 0n ? -total : total).padStart(3, '0');
  return `${total < 0n ? '-' : ''}${digits.slice(0, -2)}.${digits.slice(-2)}`;
}

/** The exact sum of amounts, with two decimals. A "-" before an amount takes it away. */
export const sum = (...amounts: readonly string[]): string =>
  written(amounts.reduce((sofar, amount) => sofar + cents(amount), 0n));

export const negated = (amount: string): string => written(-cents(amount));

export const exceeds = (amount: string, limit: string): boolean => cents(amount) > cents(limit);

/** Whether that much can be paid: whole cents, and more than none. */
export const isPayable = (amount: string): boolean => wholeCents.test(amount) && exceeds(amount, '0');

/** To the nearest cent. */
export const percentOf = (amount: string, percent: string): string =>
  written((cents(amount) * cents(percent) + 5000n) / 10_000n);
