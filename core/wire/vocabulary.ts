// Replies
export const RESPONSE_CODE = 'ResponseCode';
export const RESPONSE_DESCRIPTION = 'ResponseDescription';
export const DATA = 'Data';
export const ACCESS_ID = 'AccessID';
export const TotalCommission = 'TotalCommission';

// Reply codes
export const RESPONSE_CODE_VALUE = '000';
// Payments and loans also succeed with these two; everywhere else they are refusals.
export const RESPONSE_CODE_VALUE_1 = '099';
export const RESPONSE_CODE_VALUE_2 = '092';
export const RESPONSE_CODE_VALUE_INACTIVE_TERMINAL = '105';
export const RESPONSE_CODE_VALUE_DELETED_TERMINAL = '123456789';
export const RESPONSE_CODE_VALUE_SESSION_EXPIRE_1 = 'C03';
export const RESPONSE_CODE_VALUE_SESSION_EXPIRE_2 = '625';
export const RESPONSE_CODE_VALUE_NFCCARD_ALREADY_PAIR = '259';
export const RESPONSE_CODE_VALUE_NFCCARD_ALREADY_PAIR_WITH_ANOTHER_CUSTOMER = '260';
// The app's own codes: the platform was not reached, or the key exchange failed.
export const RESPONSE_CODE_VALUE_GENERAL_999 = 'APPGENERAL999';
export const RESPONSE_CODE_VALUE_TCP_999 = 'APPTCP999';

// Requests
export const METHODNAME = 'MethodName';
export const FUNCTION = 'function';
export const REQUEST_UNIQUE_ID = 'RequestUniqueID';
export const ACTIVATIONCODE = 'ActivationCode';
export const SESSIONID = 'SessionID';
export const AppVersionCode = 'AppVersionCode';
export const MAC = 'Mac';
export const LATITUDE = 'Latitude';
export const LONGITUDE = 'Longitude';
export const REQUESTLANGUAGE = 'RequestLanguage';
export const TERMINAL_TYPE = 'TerminalType';
export const TERMINAL_INFO = 'TerminalInfo';
export const USER_TYPE = 'UserType';

// Requests to outside providers
export const TYPESTATIC = 'type';
export const CONTEXT = 'context';
export const LoginID = 'LoginID';
export const LoginPassword = 'LoginPassword';

// Key exchange
export const ACTIVATION_REQUEST_ID = 'ActivationRequestID';
export const REQUESTDATA = 'requestData';
export const EXPONENTBYTES = 'exponentBytes';
export const MODULUSBYTES = 'modulusBytes';

// Form fields as the server describes them
export const FIELDTYPE = 'FieldType';
export const FIELD_KEY = 'FieldKey';
export const FIELD_NAME = 'FieldName';
export const KEY = 'Key';
export const NAME = 'Name';
export const ORDER = 'Order';
export const TX_REFERENCE = 'TxReference';
export const VALUES = 'Values';
export const VALIDATION = 'Validation';
export const FIELD_ID = 'FieldID';
export const ATTRIBUTE_NAME = 'attributeName';
export const TYPE = 'Type';

// What a field's `Validation` holds
export const MINLENGTH = 'MinLength';
export const MAXLENGTH = 'MaxLength';
/** Both the name of the member and the value that makes a field required. */
export const REQUIRED = 'Required';
export const REGULAREXPRESSION = 'RegularExpression';
export const REGULAREXP = 'RegularExp';
export const NUMBERPRECISION = 'NumberPrecision';
export const ISSHOW = 'Show';
export const ISEDITABLE = 'IsEditable';
export const StartDate = 'StartDate';
export const EndDate = 'EndDate';
export const DateValidation = 'DateValidation';
export const AllowTime = 'AllowTime';
export const CONTENT = 'Content';

// Values in field descriptions
export const YES = 'Yes';
export const OTHERKEY = 'other';

// Field types
export const FIELDTYPE_NUMBER = 'Number';
export const FIELDTYPE_STRING = 'String';
export const FIELDTYPE_DECIMAL = 'Decimal';
export const FIELDTYPE_DATE = 'Date';
export const FIELDTYPE_DATETIME = 'DateTime';
export const FIELDTYPE_DROPDOWN = 'Dropdown';
export const FIELDTYPE_RADIO = 'Radio';
export const FIELDTYPE_MULTISELECT = 'MultiSelect';
export const FIELDTYPE_CHECKBOX = 'Checkbox';
export const FIELDTYPE_PIN = 'Pin';
export const FIELDTYPE_FILEUPLOAD = 'FileUpload';

// Whom a product notifies, and how it asks for them
export const FIELDTYPE_PHONE = 'Phone';
export const FIELDTYPE_EMAIL = 'Email';
export const FIELDTYPE_TITLE = 'Title';
export const FIELDTYPE_PATTERN = 'Pattern';

// Field keys with a meaning of their own
export const COUNTRYID_KEY = 'CountryID';
export const COUNTRYSTATEID_KEY = 'CountryStateID';
export const MAPCODE_ID_KEY = 'MapCodeID';
export const RETAILSEGMENT_ID_KEY = 'CategoryID';
export const IDPROOFTYPE_ID_KEY = 'IDProofTypeID';
export const DOB_KEY = 'DOB';
export const PHONE_KEY = 'Phone';
export const FIRSTNAME_KEY = 'FirstName';
export const LASTNAME_KEY = 'LastName';
export const MERCHANTNAME_KEY = 'MerchantName';
export const BRANCHNAME_KEY = 'BranchName';
export const RESELLERNAME_KEY = 'ResellerName';

// Parts of the product catalogue (`ProductServiceType`)
export const INTERNAL_SERVICE = '0';
export const EXTERNAL_SERVICE = '1';
export const GOODSELL_SERVICE = '2';

// Kinds of account (`AccountType`)
export const PRIMARY = 'P';
export const SECONDARY = 'S';
export const USER = 'U';

// Field sets of these accounts (`ProfileFieldType`)
export const PROFILETYPE_PRIMARY = '0';
export const PROFILETYPE_SECONDARY = '1';
export const PROFILETYPE_USER = '2';

// Payment QR codes
export const WALLET_ID = 'WalletID';
export const QR_USERTYPE = 'UserType';
export const QR_FIRST_NAME = 'FirstName';
export const QR_LAST_NAME = 'LastName';
export const QR_PROFILE_NAME = 'ProfileName';
export const QR_ACCOUNT_NAME = 'AccountName';
export const QR_MERCHANT_NAME = 'MerchantName';
export const QR_BRANCH_NAME = 'BranchName';
export const RESELLER_NAME = 'ResellerName';
export const QRCODE_AMOUNT = 'Amount';
