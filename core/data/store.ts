/*
 * Keeps the shared state of the screens in one Redux store and defines the actions that change it.
 * An action's type is looked up in a map, which names one slice and computes the fields to merge
 * into it. Creators made by setter carry a single payload, while those made by shared run a server
 * call and dispatch before and after it. A new shared value therefore needs a field in initial, a
 * type, an entry in the map and a creator.
 */
import { configureStore, type ThunkDispatch } from '@reduxjs/toolkit';
import { useSelector } from 'react-redux';

import { callPlatform, callProvider, callRegistration } from '@/core/wire/calls';
import type { Members, Reply } from '@/core/wire/replies';

/** What screens share without handing it on. Everything else lives in the screens, the database or the storage. */
const initial = {
  /** What a person types and photographs to activate or to sign up. */
  kycdetail: {
    number: '',
    otp: '',
    otpReqId: '',
    name: '',
    fathername: '',
    mothername: '',
    idnumber: '',
    dob: '',
  },
  /** The server call in flight. */
  api_call: { response: '', encryptResponse: '', isloading: false },
  /** What activation has obtained so far. */
  otpscreen: { encryptionKey: '', signKey: '', activationCode: '', sessionID: '', flagFrom: '' },
  /** The account that is logged in. */
  login: { password: '', isNFCsupport: false, account_type: '', childwallet: '', serviceinfo: '' },
  alert: { title: '', message: '', isShowing: false },
  loader: { title: '', message: '', isLoading: false },
  imageViewer: { imageURL: '', imageBase64: '', isShowingImage: false, imageType: '' },
};

/**
 * Taken from the initial values, so they set the types too: a field that starts as the empty text
 * is a string everywhere.
 */
export type State = typeof initial;
type Slice = keyof State;

/**
 * One loose shape for all actions. Most carry just a payload; the title belongs to the alert and
 * the loader, the image members to the viewer.
 */
interface Action {
  type: string;
  payload?: unknown;
  title?: string;
  imageURL?: string;
  imageBase64?: string;
  imageType?: string;
}

/** How an action changes its slice. */
type Change = { [Name in Slice]: [slice: Name, values: (action: Action) => Partial<State[Name]>] }[Slice];

/**
 * Makes the entry for an action that copies its payload into one field: set("login", "password")
 * with the payload "x" yields { password: "x" } for the login slice. The cast is needed because
 * the payload is unknown, so nothing checks that it fits the field. The creator's payload type has
 * to see to that.
 */
const set = <Name extends Slice>(slice: Name, field: keyof State[Name]) =>
  [slice, ({ payload }: Action) => ({ [field]: payload })] as Change;

export const NUMBER_TEXT_CHANGE = 'number_change_text';
export const SET_OTP = 'otp_kyc';
export const OTP_REQUEST_ID = 'otp_request_id';
export const NAME = 'Name';
export const FATHER_NAME = 'FatherName';
export const MOTHER_NAME = 'MotherName';
export const ID_NUMBER = 'IDNumber';
export const DOB = 'DOB';
export const SHOW_LOADING = 'show_loading';
export const API_CALL_RESPONSE = 'api_call_response';
export const DECRYPT_DATA = 'decrypt_data';
export const SET_ENCRYPTIONKEY = 'encryption_key';
export const SET_SIGNKEY = 'sign_key';
export const SET_ACTIVATION_CODE = 'activationCode';
export const SET_SESSION_ID = 'sessionID';
export const SET_FLAG = 'flagFrom';
export const PASSWORD_CHANGE = 'password_chage';
export const NFC_SUPPORT = 'nfc_support';
export const ACCOUNT_TYPE = 'AccountType';
export const CHILD_WALLET = 'ChildWallet';
export const SERVICE_INFO = 'ServiceInfo';
export const SHOW_ALERT_MODEL = 'SHOW_ALERT_MODEL';
export const HIDE_ALERT_MODEL = 'HIDE_ALERT_MODEL';
export const SHOW_LOADER_MODEL = 'SHOW_LOADER_MODEL';
export const HIDE_LOADER_MODEL = 'HIDE_LOADER_MODEL';
export const SHOW_IMAGE_VIEWER = 'SHOW_IMAGE_VIEWER';
export const HIDE_IMAGE_VIEWER = 'HIDE_IMAGE_VIEWER';
// No slice handles these.
export const ENCRYPT_DATA = 'encrypt_data';
export const OTP_TEXT_CHANGE = 'otp_change_text';
export const QUESTION_IDS = 'questions_id';
export const QUESTION_NAME = 'question_name';
export const ALERT_OK_PRESS = 'ALERT_OK_PRESS';

/**
 * What an entry returns is merged into its slice, so fields it leaves out keep their values:
 * SHOW_LOADING clears response but not encryptResponse, and HIDE_IMAGE_VIEWER leaves imageType.
 * The alert and loader entries turn the payload into text, so a missing one would show as
 * "undefined". A type can have one entry here, since a later one would replace it.
 */
const changes = new Map<string, Change>([
  [NUMBER_TEXT_CHANGE, set('kycdetail', 'number')],
  [SET_OTP, set('kycdetail', 'otp')],
  [OTP_REQUEST_ID, set('kycdetail', 'otpReqId')],
  [NAME, set('kycdetail', 'name')],
  [FATHER_NAME, set('kycdetail', 'fathername')],
  [MOTHER_NAME, set('kycdetail', 'mothername')],
  [ID_NUMBER, set('kycdetail', 'idnumber')],
  [DOB, set('kycdetail', 'dob')],
  [SHOW_LOADING, ['api_call', () => ({ response: '', isloading: true })]],
  [API_CALL_RESPONSE, ['api_call', ({ payload }) => ({ response: String(payload), isloading: false })]],
  [DECRYPT_DATA, set('api_call', 'encryptResponse')],
  [SET_ENCRYPTIONKEY, set('otpscreen', 'encryptionKey')],
  [SET_SIGNKEY, set('otpscreen', 'signKey')],
  [SET_ACTIVATION_CODE, set('otpscreen', 'activationCode')],
  [SET_SESSION_ID, set('otpscreen', 'sessionID')],
  [SET_FLAG, set('otpscreen', 'flagFrom')],
  [PASSWORD_CHANGE, set('login', 'password')],
  [NFC_SUPPORT, set('login', 'isNFCsupport')],
  [ACCOUNT_TYPE, set('login', 'account_type')],
  [CHILD_WALLET, set('login', 'childwallet')],
  [SERVICE_INFO, set('login', 'serviceinfo')],
  [
    SHOW_ALERT_MODEL,
    ['alert', ({ title = '', payload }) => ({ title, message: String(payload), isShowing: true })],
  ],
  [HIDE_ALERT_MODEL, ['alert', () => initial.alert]],
  [
    SHOW_LOADER_MODEL,
    ['loader', ({ title = '', payload }) => ({ title, message: String(payload), isLoading: true })],
  ],
  [HIDE_LOADER_MODEL, ['loader', () => initial.loader]],
  [
    SHOW_IMAGE_VIEWER,
    [
      'imageViewer',
      ({ imageURL = '', imageBase64 = '', imageType = '' }) => ({
        imageURL,
        imageBase64,
        imageType,
        isShowingImage: true,
      }),
    ],
  ],
  [HIDE_IMAGE_VIEWER, ['imageViewer', () => ({ imageURL: '', imageBase64: '', isShowingImage: false })]],
]);

function reducer(state: State = initial, action: Action): State {
  const change = changes.get(action.type);
  // Returning the same object tells Redux that nothing changed. This also covers the action that
  // Redux sends at creation, for which the state defaults to initial.
  if (!change) return state;
  const [slice, values] = change;
  // Copies the state and the one slice, and hands on the other slices as the same objects.
  // Components that select from those are not drawn again. Changing a slice in place would hide
  // the change from useSelector.
  return { ...state, [slice]: { ...state[slice], ...values(action) } };
}

// It holds keys and a password for a while, which no developer's tool may show.
export const store = configureStore({ reducer, devTools: false });

/** A shared value in a component, which is drawn again when the value changes. */
export const useShared = <Value>(choose: (state: State) => Value): Value => useSelector(choose);

/**
 * The first call fixes the type, the second makes the action. The payload is taken to be a string
 * unless another type is given, as for NFC_Support.
 */
const setter =
  <Payload = string>(type: string) =>
  (payload: Payload) => ({ type, payload });

export const phoneNumberChanged = setter(NUMBER_TEXT_CHANGE);
export const SetOTP = setter(SET_OTP);
export const SetReqID = setter(OTP_REQUEST_ID);
export const SetName = setter(NAME);
export const SetFatherName = setter(FATHER_NAME);
export const SetMotherName = setter(MOTHER_NAME);
export const SetIDNumber = setter(ID_NUMBER);
export const SetDOB = setter(DOB);
export const PasswordChanged = setter(PASSWORD_CHANGE);
export const NFC_Support = setter<boolean>(NFC_SUPPORT);
export const AccountType = setter(ACCOUNT_TYPE);
export const ChildWallet = setter(CHILD_WALLET);
export const ServiceInfo = setter(SERVICE_INFO);
export const Set_EncryptionKey = setter(SET_ENCRYPTIONKEY);
export const Set_SignKey = setter(SET_SIGNKEY);
export const Set_ActivationCode = setter(SET_ACTIVATION_CODE);
export const Set_SessionID = setter(SET_SESSION_ID);
export const Set_Flag = setter(SET_FLAG);
/**
 * Carries no title, so the loader's title falls back to the empty text, even if an earlier one had
 * been set.
 */
export const showLoader = setter(SHOW_LOADER_MODEL);
export const hideLoader = () => ({ type: HIDE_LOADER_MODEL });
export const showAlertModel = (title: string, payload: string) => ({
  type: SHOW_ALERT_MODEL,
  title,
  payload,
});
export const hideAlertModel = () => ({ type: HIDE_ALERT_MODEL });

/** A call whose progress and reply stand in the store as well. Take the reply that it returns: the store has room for one. */
const shared =
  <Given extends unknown[]>(call: (...given: Given) => Promise<Reply>) =>
  (...given: Given) =>
  async (dispatch: ThunkDispatch<State, unknown, Action>): Promise<Reply> => {
    // Dispatched before the call starts, so the reply of the call before is gone while this one
    // runs. The flag is lowered by the dispatch of the reply below, which relies on call resolving
    // with a Reply for failures too.
    dispatch({ type: SHOW_LOADING });
    const reply = await call(...given);
    // The store takes the reply as JSON text, while the caller gets the object. When two calls
    // overlap, the first reply to arrive already ends the loading state and the second overwrites
    // it. DecryptedData is declared further down, which works because this line runs only after
    // the module has loaded.
    dispatch(DecryptedData(JSON.stringify(reply)));
    return reply;
  };

/**
 * Its type is API_CALL_RESPONSE, so it fills response and ends the loading. The type DECRYPT_DATA
 * sets encryptResponse instead and leaves the loading flag alone.
 */
export const DecryptedData = setter(API_CALL_RESPONSE);
/**
 * The arrow lets callers hand over the request and nothing else. The two below pass on whatever
 * arguments their calls accept.
 */
export const API_Calling = shared((request: Members) => callRegistration(request));
export const API_Calling_Encryption_Activation = shared(callPlatform);
export const API_Calling_Integration = shared(callProvider);
