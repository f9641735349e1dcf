import type { Build, BuildKey } from '@/builds/build';

// Expo replaces this expression by the text, so the name has to stand here literally.
const build: Build = JSON.parse(process.env.EXPO_PUBLIC_BUILD ?? '{}');

/** A value of this build, as given; the empty text when the build has none. */
export const buildValue = (key: BuildKey): string => build[key] ?? '';

/** Whether a switch of the build is on: only the exact text "true" turns it on. */
export const isOn = (key: BuildKey): boolean => build[key] === 'true';

const buildNumber = (key: BuildKey): number => Number.parseInt(buildValue(key), 10);

/** The operator's editions Quorel, Ulvek and Dravenstoke, which share a push service and bill providers. */
export const conditionForQuorelDeployment = (): boolean =>
  isOn('QUOREL') || isOn('Ulvek') || isOn('Dravenstoke');

/** Whether people who open an account may have their identity card read from a picture. */
export const readsIdCards = (): boolean => isOn('Demo') && isOn('OCR');

export const conditionForSarka_ConfirmationChanges = (): boolean => isOn('SARKA');

// The installation
export const AccessType = buildValue('AccessType');
export const AppNameAndEnviroment = buildValue('Enviroment');
export const TerminalType = '002';
export const FLAVORWISE_OTP_COUNTER = isOn('SARKA') ? 120 : 60;
export const IS_TAPTOSWIPE_ANIMATION_ENABLE = isOn('TAPTOSWIPE_ANIMATION');

// The servers
export const HOST = buildValue('HOST');
export const HOST_URL = `${HOST}/selfregistration`;
export const SECURE_URL = `${HOST}/securerest`;
export const INTEGRATION_URL = `${HOST}/vendorrest`;
export const SOCKET_HOST = buildValue('SOCKET_HOST');
export const PORT = buildNumber('PORT');
export const ImageStaticURL = buildValue('Image_URL');
export const URL_FromAndToBankOTPURL = buildValue('FromAndToBankOTPURL');
export const URL_FromAndToBankWariValues = buildValue('FromAndToBankWariValues');

// Lengths of what people type
export const MPINLength = buildNumber('MPINLength');
export const PasswordLength = buildNumber('PasswordLength');
export const PhoneMinLength = buildNumber('PhoneMinLength');
export const PhoneMaxLength = buildNumber('PhoneMaxLength');
export const MAX_LENGTH_AMOUNT = 10;
export const MAX_LENGTH_DESCRIPTION = 40;
export const MAX_LENGTH_OTHERFIELD = 50;
export const MAX_LENGTH_TOKEN = 6;
/** How many general fields stand on the first page of a form. */
export const SELFSIGNUPPART1 = 5;
export const ReminderTitleMaxLenght = 20;
export const ReminderDescriptionMaxLenght = 40;

// Requests
export const ALGO_AES = 'AES/CBC/PKCS5Padding';
export const ALGO_RSA = 'RSA/ECB/PKCS1Padding';
export const FLAG_COMMAN = 'COMMAN';
export const FLAG_SELFSIGNUP = 'SELF_SIGNUP';
export const FLAG_INTEGRATION = 'INTEGRATION';
export const REQUESTTYPE_POST = 'POST';
export const FLAG_TO_ENCRYPT_QR = 'Encrypt_QR';
export const FLAG_TO_ENCRYPT_NFC_DATA = 'Encrypt_NFC_Data';

// Which flow the one-time-password, credential and question screens serve
export const FLAGFROM_SELF_SIGNUP = 'SelfSignup';
export const FLAGFROM_ACTIVATION = 'Activation';
export const FLAGFROM_ACTIVATION_SETLOGIN = 'ActivationSetLogin';
export const FLAGFROM_FORGOT_PASSWORD = 'ForgotPassword';

// Wallets
export const WALLET_TYPE_SUBSCRIBER = '3';
export const WALLET_TYPE_AGENT = '2';
export const WALLET_TYPE_COC = '8';
export const WALLET_TYPE_MERCHANT = '6';
export const WALLET_TYPE_BANK = '7';
export const SUBWALLET_TYPE = '2';
export const THRESHOLD_MINIMUM_TRANSACTION_LIMIT = '0';
export const merchantPayment = ['S-CD2M', 'G-CD2M'];
export const enterrisePayment = ['S-CD2EC'];
export const P2Ptransfer = ['S-CD2CD', 'G-CD2CD', 'S-CD2S', 'G-CD2S', 'S-CD2OS', 'G-CD2OS'];

// Reminders and scheduled payments
export const REQUEST_TYPE_ALARM_REMINDER = '3';
export const REQUEST_TYPE_AUTOPAY = '4';
export const NOTIFICATION_TYPE_SMS = '0';
export const NOTIFICATION_TYPE_EMAIL = '1';
export const NOTIFICATION_TYPE_PUSH = '2';
export const SCHEDULE_TYPE_DAILY = '0';
export const SCHEDULE_TYPE_WEEKLY = '1';
export const SCHEDULE_TYPE_MONTHLY = '2';
/** Hyphens, whatever the name says. */
export const DDMMYYYYSLASH = 'DD-MMM-YYYY';

// Outside providers
export const LoginID = buildValue('LoginID');
export const LoginPassword = buildValue('LoginPassword');
export const context = buildValue('context');
export const contextBaysim = buildValue('contextBaysim');
export const contextTagPay = buildValue('contextTagPay');
export const contextWari = buildValue('contextWari');
export const contextPayCardV4 = buildValue('contextPayCardV4');
export const WOYOFALPRODUCTCODE = buildValue('WOYOFALPRODUCTCODE');
export const SENELACPRODUCTCODE = buildValue('SENELACPRODUCTCODE');
export const SDEPRODUCTCODE = buildValue('SDEPRODUCTCODE');
export const ProductCodeElectricity = 'ElecticityBillPay';
export const ProductCodeWoyofalElectricity = 'WoyofalElectricityBillPay';
export const ProductCodeWaterBillPay = 'WaterBillPay';
export const WariProductCode = [buildValue('WARI_PROD_CODE')];
export const BaysimProductCode = [buildValue('BAYSIM_PROD_CODE')];
export const TagPayProductCode_Cashout = [buildValue('TAGPAY_PROD_CODE_CASHOUT')];
export const TagPayProductCode_Cashin = [buildValue('TAGPAY_PROD_CODE_CASHIN')];
export const APG_CashToCashProductCode = [buildValue('APG_CASH_TO_CASH_PROD_CODE')];
export const PAYCARDV4_Cashout = [buildValue('PAYCARDV4_CASHOUT')];
export const PAYCARDV4_Payment = [buildValue('PAYCARDV4_PAYMENT')];
/** Products whose bank transfer goes through the provider's own one-time password. */
export const FromAndToBankProductCode = [
  BaysimProductCode,
  TagPayProductCode_Cashout,
  TagPayProductCode_Cashin,
  PAYCARDV4_Cashout,
  PAYCARDV4_Payment,
];
export const GoodSellModuleID = '100';

/** Defaults of the platform. Only the currency and the number of decimals have a reader. */
export const System = {
  countryDialCode: '1',
  countryCode3Char: 'USA',
  currencySymbol: 'US$',
  currencyCode3Char: buildValue('CurrencyCode3Char'),
  dateFormate: 'yyyy/MM/dd',
  dateTimeFormate: 'dd/MM/yyyy HH:mm',
  allowDecimal: '2',
  dayMask: '',
  otpTimer: '',
  yearMask: '',
  monthMask: '',
  lastEmailMask: '',
  lastPhoneMask: '',
  resendOTPLimit: '',
  extendTimerLimit: '',
  initialEmailMask: '',
  initialPhoneMask: '',
} as const;
