import { access } from './en/access';
import { onboarding } from './en/onboarding';
import { payments } from './en/payments';
import { reports } from './en/reports';
import { savings } from './en/savings';
import { shared } from './en/shared';
import { transfers } from './en/transfers';
import { access as frenchAccess } from './fr/access';
import { generic, genericInEnglish } from './fr/generic';
import { onboarding as frenchOnboarding } from './fr/onboarding';
import { operators, operatorsInEnglish, quorel } from './fr/operators';
import { payments as frenchPayments } from './fr/payments';
import { reports as frenchReports } from './fr/reports';
import { savings as frenchSavings } from './fr/savings';
import { shared as frenchShared } from './fr/shared';
import { transfers as frenchTransfers } from './fr/transfers';

// Odd spellings and spaces are part of the texts: screens join them into sentences, and the French marks repeat them.
export const english = {
  ...shared,
  ...access,
  ...transfers,
  ...payments,
  ...onboarding,
  ...reports,
  ...savings,
};

type English = typeof english;
export type Group = keyof English;

export type TextKey = { [G in Group]: `${G}.${keyof English[G] & string}` }[Group];

/** Texts of another language or of one edition. Any may be missing; none may be misspelt. */
export type Translation = { readonly [G in Group]?: { readonly [K in keyof English[G]]?: string } };

type French = {
  /** Texts as they are shown. Where several hold a key, the first one counts. */
  readonly texts: readonly Translation[];
  /** Groups and single keys that show the English text unchanged. */
  readonly english?: readonly (Group | TextKey)[];
  /** What stands before the English text of everything else, so that testers see what is still to translate. */
  readonly mark: '' | 'FR_';
};

type Edition = { readonly english?: Translation; readonly french: French };

export const untranslated: French = { texts: [], mark: '' };

const operatorFrench = (...own: Translation[]): French => ({
  texts: [...own, operators],
  english: operatorsInEnglish,
  mark: 'FR_',
});

const genericFrench = (...own: Translation[]): French => ({
  texts: [...own, generic],
  english: genericInEnglish,
  mark: 'FR_',
});

const sarka: French = {
  texts: [
    frenchShared,
    frenchAccess,
    frenchTransfers,
    frenchPayments,
    frenchOnboarding,
    frenchReports,
    frenchSavings,
  ],
  mark: '',
};

const oneLoan: Translation = { MyLoanStrings: { lbl_MyLoan: 'My Loan' } };
const payByTag: Translation = {
  getMoneyString: { lbl_getMoney_or_tap_card: operators.getMoneyString.lbl_getMoney_or_tap_card },
};
const resendHint: Translation = { otpStrings: { lbl_resend_otp_msg: quorel.otpStrings.lbl_resend_otp_msg } };

export const editions: { readonly [name: string]: Edition } = {
  Quorel: {
    english: {
      globalStrings: { lbl_French: 'Francais' },
      loginStrings: {
        lbl_loginscreen_login: 'Login',
        lbl_loginscreen_activate: 'ACTIVATE ACCOUNT',
        lbl_loginscreen_forgot_password: 'Forgot password?',
      },
      kcydetailStrings: { lbl_kycscreen_activation: 'Account Activation' },
      ResetMPinStrings: { lbl_ResetMpinScreen_SetMPin: 'New MPIN' },
    },
    french: operatorFrench(quorel),
  },
  Ulvek: { french: operatorFrench() },
  Orvane: { french: operatorFrench() },
  Dravenstoke: { french: operatorFrench(resendHint) },
  Pinemar: { french: genericFrench() },
  KovaltaDemo: { french: genericFrench() },
  Kovalta: { french: genericFrench() },
  Dulo: { french: genericFrench(oneLoan) },
  NFCPreActivation: { french: genericFrench(oneLoan, payByTag) },
  Sarka: { french: sarka },
};
