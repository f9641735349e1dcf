// One line for each file of operations. `Feature` in `operation.ts` says what such a file may export.
export * as access from './operations/access.ts';
export * as accounts from './operations/accounts.ts';
export * as cards from './operations/cards.ts';
export * as children from './operations/children.ts';
export * as loans from './operations/loans.ts';
export * as lookups from './operations/lookups.ts';
export * as banks from './operations/payments/banks.ts';
export * as bills from './operations/payments/bills.ts';
export * as prepaid from './operations/payments/prepaid.ts';
export * as vouchers from './operations/payments/vouchers.ts';
export * as reports from './operations/reports.ts';
export * as savings from './operations/savings.ts';
export * as tokens from './operations/tokens.ts';
export * as transfers from './operations/transfers.ts';
