const cents = (amount: string): bigint => {
  const [whole = '', decimals = ''] = amount.split('.');
  return BigInt(whole + decimals.padEnd(2, '0'));
};

/** The exact sum of amounts, with two decimals. A "-" before an amount takes it away. */
export function sum(...amounts: readonly string[]): string {
  const total = amounts.reduce((sofar, amount) => sofar + cents(amount), 0n);
  const digits = String(total < 0n ? -total : total).padStart(3, '0');
  return `${total < 0n ? '-' : ''}${digits.slice(0, -2)}.${digits.slice(-2)}`;
}
