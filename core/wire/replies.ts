import {
  checkBalanceJSON,
  getSecurityQuestions,
  getsendmoneyInfoJSON,
  getTransacionWalletDetail,
  GetCurrentStageRequestJSON,
  getValidatePinOTP,
  kycRequestJSON,
} from './operations';
import {
  ACCESS_ID,
  RESPONSE_CODE,
  RESPONSE_CODE_VALUE,
  RESPONSE_CODE_VALUE_1,
  RESPONSE_CODE_VALUE_2,
  RESPONSE_CODE_VALUE_DELETED_TERMINAL,
  RESPONSE_CODE_VALUE_INACTIVE_TERMINAL,
  RESPONSE_CODE_VALUE_SESSION_EXPIRE_1,
  RESPONSE_CODE_VALUE_SESSION_EXPIRE_2,
  RESPONSE_DESCRIPTION,
  TotalCommission,
} from './vocabulary';
import { printDebugLog } from '@/core/log';

/** How a call ended, whatever the answer says. */
export type Outcome =
  /** A readable answer came. */
  | 'answered'
  /** Nothing left the phone. */
  | 'notSent'
  /** The request went out, and nobody can tell what became of it. */
  | 'unknown';

/** An answer of the platform, or the app's own words in place of one. */
export interface Reply {
  readonly ResponseCode: string;
  readonly ResponseDescription: string;
  readonly outcome: Outcome;
  /**
   * The phone number that the call was made for; nothing where no user has to be known, and null when the reply comes
   * too late to concern anybody.
   */
  readonly user?: string | null;
  readonly [member: string]: unknown;
}

/** What counts as success where money is paid to an outside provider; elsewhere only the first does. */
export const PAID: readonly string[] = [RESPONSE_CODE_VALUE, RESPONSE_CODE_VALUE_1, RESPONSE_CODE_VALUE_2];
const DONE: readonly string[] = [RESPONSE_CODE_VALUE];

export const isAccepted = (reply: Members, accept = DONE): boolean =>
  accept.some((code) => code === reply[RESPONSE_CODE]);

const gone: readonly string[] = [RESPONSE_CODE_VALUE_INACTIVE_TERMINAL, RESPONSE_CODE_VALUE_DELETED_TERMINAL];
const expired: readonly string[] = [
  RESPONSE_CODE_VALUE_SESSION_EXPIRE_1,
  RESPONSE_CODE_VALUE_SESSION_EXPIRE_2,
];

export const isTerminalGone = (reply: Members): boolean => gone.includes(textOf(reply[RESPONSE_CODE]));
/** Whether a reply says that this phone is no longer registered. Its user's keys are gone by then. */
export const endsRegistration = (reply: Reply): boolean => reply.user !== undefined && isTerminalGone(reply);
/** Whether a reply sends its user back to the login. Without a user there is no session that could end. */
export const endsSession = (reply: Reply): boolean =>
  endsRegistration(reply) || (reply.user !== undefined && expired.includes(reply.ResponseCode));

export type Members = Readonly<Record<string, unknown>>;

export const isObject = (value: unknown): value is Members =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Reads JSON text; nothing when it is none. */
export function parseJson(text: string, revive?: (key: string, value: unknown) => unknown): unknown {
  try {
    return JSON.parse(text, revive);
  } catch {
    return undefined;
  }
}

/** A member that may come as JSON text, also as the JSON text of one. */
export const decoded = (value: unknown): unknown =>
  typeof value === 'string' ? decoded(parseJson(value)) : value;

/** The members of an object that may come as JSON text; none of anything else. */
export function membersOf(value: unknown): Members {
  const members = decoded(value);
  return isObject(members) ? members : {};
}

/** The objects in a list, which may come as an object of numbered members. */
export const objectsIn = (list: unknown): Members[] =>
  isObject(list) || Array.isArray(list) ? Object.values(list).filter(isObject) : [];

/** The platform writes "nothing" as null, and sometimes as the word. */
export const withoutNulls = (_key: string, value: unknown) =>
  value === null ? '' : value === 'null' ? ' ' : value;

/** A member as text: lists and objects as JSON, a missing one as the empty text. */
export function textOf(value: unknown): string {
  if (value === undefined || value === null) return '';
  return typeof value === 'string' ? value : JSON.stringify(value);
}

/** The first filled one of members that mean the same: "nothing" has become "" or " " by now. */
export const firstFilled = (...members: readonly unknown[]): unknown =>
  members.find((member) => textOf(member).trim() !== '');

/** A member as JSON, a text in quotes too; a missing one as the empty text. */
export const jsonOf = (value: unknown): string => (value === undefined ? '' : JSON.stringify(value));

/** Some members under their own names, each as a text. */
export const textsOf = <Name extends string>(reply: Members, names: readonly Name[], as = textOf) =>
  Object.fromEntries(names.map((name) => [name, as(reply[name])])) as Record<Name, string>;

export const listOf = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** The entries of lists that stand side by side, one member of each for every entry of the counting list. */
export function entriesOf(lists: unknown, counting: string): Members[] | undefined {
  if (Array.isArray(lists) && lists.length === 0) return [];
  if (isObject(lists) && Object.keys(lists).length === 0) return [];
  const columns = isObject(lists) ? lists : {};
  const counted = columns[counting];
  if (!Array.isArray(counted)) {
    printDebugLog(`There are no rows, for there is no column ${counting}.`);
    return undefined;
  }
  return counted.map((_, index) =>
    Object.fromEntries(
      Object.entries(columns).map(([name, list]) => [name, Array.isArray(list) ? list[index] : undefined]),
    ),
  );
}

/** Where a field comes from: a member, `[a list]`, or `[a list of objects, a member of each]`. */
type Source = string | readonly [list: string, member?: string];

type Entity<Fields extends Record<string, Source>> = CommonResponseEntity & {
  [Field in keyof Fields]: Fields[Field] extends string ? string : string[];
};

export interface CommonResponseEntity {
  responseCode: string;
  responseDescription: string;
}

function read(reply: Members, source: Source): string | string[] {
  if (typeof source === 'string') return textOf(reply[source]);
  const [list, member] = source;
  const entries = listOf(reply[list]);
  return entries.map((entry) => textOf(member && isObject(entry) ? entry[member] : entry));
}

/** Every reader of a reply: which field takes which member. */
export const reader =
  <const Fields extends Record<string, Source>>(fields: Fields) =>
  (reply: Members) =>
    Object.fromEntries(
      Object.entries<Source>({
        responseCode: RESPONSE_CODE,
        responseDescription: RESPONSE_DESCRIPTION,
        ...fields,
      }).map(([field, source]) => [field, read(reply, source)]),
    ) as Entity<Fields>;

export const getCommonResponse = reader({});
export const getCommanResponse = reader({ TotalCommission });
export const getSetUserCredentialResponse = getCommonResponse;
export const getActivationOtpResponse = reader({
  otp: kycRequestJSON.OTP,
  otpRequestID: kycRequestJSON.OTPRequestID,
});
export const getSecurityQuestionResponse = reader({
  arrQuestionID: [getSecurityQuestions.QuestionID],
  arrQuestion: [getSecurityQuestions.Question],
});
export const getValidatePinOTPResponse = reader({
  arrQuestionID: [getValidatePinOTP.QuestionID],
  arrQuestion: [getValidatePinOTP.QuestionName],
});
export const getCardStageResponse = reader({ CurrentStageID: GetCurrentStageRequestJSON.CurrentStageID });

const { PocketBalance, Pocket_Balance_bal, PocketID, PocketName } = checkBalanceJSON;
const balanceReader = reader({
  balance: checkBalanceJSON.Balance,
  availablebalance: checkBalanceJSON.AvailableBalance,
  arrBalance: [PocketBalance, Pocket_Balance_bal],
  arrPocketID: [PocketBalance, PocketID],
  arrPocketName: [PocketBalance, PocketName],
});
/** A refusal tells of no pockets. */
export const getBalanceResponse = (reply: Members) =>
  balanceReader(isAccepted(reply) ? reply : { ...reply, [PocketBalance]: [] });

export const getTransactionWalletDetailsResponse = reader({
  name: getTransacionWalletDetail.Name,
  walletType: getTransacionWalletDetail.WalletType,
  profile: getTransacionWalletDetail.Profile,
  fromSurcharge: getTransacionWalletDetail.FromSurcharge,
  commission: getTransacionWalletDetail.Commission,
  toSurcharge: getTransacionWalletDetail.ToSurcharge,
  toCommission: getTransacionWalletDetail.ToCommission,
});

/** The number of a transaction is its access ID; `TransactionID` is ignored. */
export const getSendMoneyDetailsResponse = reader({
  walletname: getsendmoneyInfoJSON.WalletName,
  balance: getsendmoneyInfoJSON.Balance,
  transactionID: ACCESS_ID,
  requestDateTime: getsendmoneyInfoJSON.RequestDateTime,
  transactionFee: getsendmoneyInfoJSON.TransactionFee,
  accessID: ACCESS_ID,
});
export const RequestMoneyDetailsResponse = getSendMoneyDetailsResponse;
