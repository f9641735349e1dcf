import type { Build } from './build';

/**
 * The sandbox on this machine, its accounts, and pages that don't exist. No app that ships may keep any of these, and
 * whoever makes or starts a build is told which it has.
 */
export const standIns = {
  HOST: 'http://localhost:4200',
  SOCKET_HOST: 'localhost',
  Image_URL: 'http://localhost:4200/documents/',
  FromAndToBankOTPURL: 'http://localhost:4200/bank-otp',
  FromAndToBankWariValues: 'http://localhost:4200/bank-codes',
  LOAN_URL: 'http://localhost:4200/loans',
  LoginID: 'sandbox',
  LoginPassword: 'sandbox',
  LOAN_LOGINID: 'sandbox',
  LOAN_PASSWORD: 'sandbox',
  HelpURL: 'https://wallet.example/help',
  DirectionsURL: 'https://maps.example/maps',
  TermsURL: 'https://wallet.example/terms',
  LoanTermsURL: 'https://wallet.example/loan-terms',
  InvitationURL: 'https://wallet.example/invitation',
} satisfies Build;

/** What the sample builds share: those, and every feature that has no edition. */
export const base = {
  ...standIns,
  // A real key service may have the same one.
  PORT: '4201',
  VersionCode: '1',
  DefaultLanguage: 'en',
  CurrencyCode3Char: 'USD',
  SECURITY_QUESTION: 'true',
  LOGIN_PWD: 'true',
  MPINLength: '4',
  PasswordLength: '6',
  PhoneMinLength: '8',
  PhoneMaxLength: '12',
  context: 'Bills',
  contextBaysim: 'Baysim',
  contextTagPay: 'TagPay',
  contextWari: 'Wari',
  contextPayCardV4: 'PayCardV4',
  WOYOFALPRODUCTCODE: 'WOYOFAL',
  SENELACPRODUCTCODE: 'SENELEC',
  SDEPRODUCTCODE: 'SDE',
  WARI_PROD_CODE: 'WARI',
  BAYSIM_PROD_CODE: 'BAYSIM',
  TAGPAY_PROD_CODE_CASHOUT: 'TAGPAYOUT',
  TAGPAY_PROD_CODE_CASHIN: 'TAGPAYIN',
  APG_CASH_TO_CASH_PROD_CODE: 'APG',
  PAYCARDV4_CASHOUT: 'PAYCARDOUT',
  PAYCARDV4_PAYMENT: 'PAYCARDPAY',
  LOAN_CONTEXT: 'Loans',
  ProductCode: 'LOAN',
  SystemModuleID: '7',
  SystemServiceID: '11',
  CountryDialingCode: '1',
} satisfies Build;
