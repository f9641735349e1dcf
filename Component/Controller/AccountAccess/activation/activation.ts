import type { Answers } from '@/Component/Controller/AccountAccess/QuestionForm';
import { CurrentUserPhone } from '@/core/account/session';
import { AccessType, buildValue, TerminalType } from '@/core/config';
import {
  add_LoyaltyPoints,
  add_UserDetails,
  getLoyaltyPoints,
  removeUserInfo,
  whenSaved,
} from '@/core/data/database';
import { ENC_KEY, LOGIN_PHONE_NUMBER, setSensitiveData, storeDataInAsyncStorage } from '@/core/data/storage';
import {
  phoneNumberChanged,
  Set_ActivationCode,
  Set_EncryptionKey,
  Set_SessionID,
  Set_SignKey,
  SetOTP,
  store,
} from '@/core/data/store';
import { printDebugLog } from '@/core/log';
import { resetTo } from '@/core/navigation';
import { getRequestUniqueID } from '@/core/phone';
import { pushToken } from '@/core/push';
import type { Keys } from '@/core/wire/bridge';
import { callPlatform, callRegistration, operation } from '@/core/wire/calls';
import {
  getEncKey,
  kycRequestJSON,
  setUserCredentialDetailsJSON,
  validateActivationJSON,
} from '@/core/wire/operations';
import { type Members, reader, type Reply, textOf } from '@/core/wire/replies';
import { METHODNAME, REQUEST_UNIQUE_ID } from '@/core/wire/vocabulary';
import { terminalInfo } from '@/device/info';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';

/*
 * The activation of the current user's number on this phone. What it obtains on the way stays in memory, with the
 * number that it belongs to; only its end writes anything down.
 */

const request = (method: string, members: Members = {}): Members => ({
  [METHODNAME]: method,
  [REQUEST_UNIQUE_ID]: getRequestUniqueID(),
  [kycRequestJSON.Phone]: CurrentUserPhone,
  [kycRequestJSON.TerminalType]: TerminalType,
  [kycRequestJSON.TerminalInfo]: terminalInfo,
  [kycRequestJSON.UserType]: AccessType,
  ...members,
});

/** Has the platform send the one-time password that allows an activation. */
export const requestActivation = (): Promise<Reply> => callRegistration(request(kycRequestJSON.MethodName));

export async function validateActivation(otp: string, otpRequestID: string): Promise<Reply> {
  const { MethodName, OTP, OTPRequestID, RefreshedToken } = validateActivationJSON;
  const members = { [OTPRequestID]: otpRequestID, [OTP]: otp, [RefreshedToken]: await pushToken() };
  return callRegistration(request(MethodName, members));
}

const getValidateOtpResponse = reader({
  activationCode: validateActivationJSON.ActivationCode,
  sessionID: validateActivationJSON.SessionID,
  mpinSet: validateActivationJSON.MPinSet,
  loginPinSet: validateActivationJSON.LoginPinSet,
  questionSet: validateActivationJSON.QuestionSet,
});

/** Whether the login password and the MPIN have been chosen: "1" for yes, "0" for one that is to be chosen now. */
export interface CredentialFlags {
  flagloginpinset: string;
  flagmpinset: string;
}

/** What an account has chosen already. Where the platform says nothing of it, the build tells what it takes. */
export function credentialFlags(accepted: Reply): CredentialFlags & { questionSet: string } {
  const { loginPinSet, mpinSet, questionSet } = getValidateOtpResponse(accepted);
  return {
    questionSet: questionSet.trim() || '1',
    flagloginpinset: loginPinSet.trim() || (buildValue('LOGIN_PWD') === 'false' ? '1' : '0'),
    flagmpinset: mpinSet.trim() || '0',
  };
}

/** Begins to set up the phone, with what the platform and its key service have answered. */
export function keepKeys(phone: string, accepted: Members, keys: Members) {
  const { activationCode, sessionID } = getValidateOtpResponse(accepted);
  store.dispatch(phoneNumberChanged(phone));
  store.dispatch(Set_ActivationCode(activationCode));
  store.dispatch(Set_SessionID(sessionID));
  store.dispatch(Set_EncryptionKey(textOf(keys[getEncKey.EncryptionKey])));
  store.dispatch(Set_SignKey(textOf(keys[getEncKey.SignKey])));
  answers = undefined;
}

/** The answers to the security questions, until they are sent together with the new secrets. */
let answers: Answers | undefined;
export const keepAnswers = (chosen: Answers) => void (answers = chosen);

/** Sends what has been chosen: secrets, and answers to security questions. */
export function setCredentials(secrets: Members): Promise<Reply> {
  const { MethodName, OTPRequestID, Questions } = setUserCredentialDetailsJSON;
  const { kycdetail, otpscreen } = store.getState();
  const setUp: Keys = { phone: kycdetail.number, ...otpscreen };
  const members = { ...secrets, [OTPRequestID]: kycdetail.otpReqId, [Questions]: answers };
  return callPlatform(operation(MethodName, members), { setUp });
}

export interface Ending {
  /** Opens an account of loyalty points. */
  withPoints?: boolean;
  /** Keeps the key in the phone's encrypted store too. */
  withKey?: boolean;
}

/** Ends an activation: from now on the phone knows its user, who can log in. */
export async function completeActivation(ending: Ending) {
  try {
    await keepUser(ending);
    await tell(strings('globalStrings.lbl_global_activation_success_text'), 'success');
  } catch (error) {
    // The login offers to activate again. By then the phone may have room.
    printDebugLog(String(error));
    await tell(strings('globalStrings.msg_global_something_went_wrong'));
  }
  resetTo('LoginScreen', { phone: CurrentUserPhone });
}

async function keepUser({ withPoints, withKey }: Ending) {
  const { kycdetail, otpscreen } = store.getState();
  const phone = kycdetail.number;
  const { encryptionKey, signKey, activationCode, sessionID } = otpscreen;
  add_UserDetails(phone, {
    encryption_key: encryptionKey,
    sign_key: signKey,
    activation_code: activationCode,
    sessionID,
    language: 'en',
  });
  // Who was refused once and activates again has kept them.
  if (withPoints && getLoyaltyPoints().length === 0) add_LoyaltyPoints(phone, 0);
  await whenSaved().catch((error) => {
    removeUserInfo(phone); // it would count as active until the next start
    throw error;
  });
  if (withKey) {
    // The app has the key in its database, so a failure here costs nobody anything.
    await setSensitiveData(ENC_KEY, encryptionKey).catch((error) => printDebugLog(String(error)));
  }
  await storeDataInAsyncStorage(LOGIN_PHONE_NUMBER, phone);
  store.dispatch(SetOTP(''));
  keepKeys(phone, {}, {}); // they are in the database now
}
