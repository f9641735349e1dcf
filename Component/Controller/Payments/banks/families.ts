import {
  APG_CashToCashProductCode,
  BaysimProductCode,
  contextBaysim,
  contextPayCardV4,
  contextTagPay,
  isOn,
  PAYCARDV4_Cashout,
  PAYCARDV4_Payment,
  TagPayProductCode_Cashin,
  TagPayProductCode_Cashout,
  WariProductCode,
} from '@/core/config';
import { FromAndToBankOTP } from '@/core/wire/operations';
import { type Members, membersOf, type Reply } from '@/core/wire/replies';

/** How a provider is asked to send its one-time password, and how the transfer then shows that it has it. */
export interface Password {
  type: string;
  context: string;
  proof: (typed: string, reply: Reply) => Members;
}

/** Products whose provider has a step of its own before the transfer. */
interface Family {
  codes: readonly string[];
  /** The transfer waits at the provider, and is found by its code. */
  hasCode?: boolean;
  /** Its lists offer the countries that the provider serves. */
  hasCountries?: boolean;
  password?: Password;
}

const families: readonly Family[] = [
  { codes: WariProductCode, hasCode: true },
  { codes: APG_CashToCashProductCode, hasCountries: isOn('SARKA') },
  {
    codes: BaysimProductCode,
    password: {
      type: FromAndToBankOTP.MethodNameDebitAccount,
      context: contextBaysim,
      proof: (Pin, reply) => ({ Pin, Ido: reply.ConfirmationCode ?? '', TrackId: reply.AuditNo ?? '' }),
    },
  },
  {
    codes: [...TagPayProductCode_Cashout, ...TagPayProductCode_Cashin],
    password: {
      type: FromAndToBankOTP.MethodNameGenerateOtp,
      context: contextTagPay,
      proof: (OTP) => ({ OTP }),
    },
  },
  {
    codes: [...PAYCARDV4_Cashout, ...PAYCARDV4_Payment],
    password: {
      type: FromAndToBankOTP.MethodNameGenerateOtp,
      context: contextPayCardV4,
      proof: (OTP, reply) => ({ OTRID: membersOf(reply.ProviderResponse).onetime_request_id, OTP }),
    },
  },
];

export const familyOf = (productCode = ''): Omit<Family, 'codes'> =>
  families.find(({ codes }) => productCode !== '' && codes.includes(productCode)) ?? {};
