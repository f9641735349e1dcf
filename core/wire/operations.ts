import { type Words, words } from '../values/words.ts';

type FieldMap<List extends string> = {
  readonly [
    Field in Words<List> as Field extends `${infer Name}=${string}` ? Name : Field
  ]: Field extends `${string}=${infer Text}` ? Text : Field;
};

/**
 * One map for each operation of the platform: its method and the names of its members on the wire, some of
 * them misspelt there. `NewMpin=MPin OldMPin` gives `{ NewMpin: 'MPin', OldMPin: 'OldMPin' }`.
 */
function fieldMap<List extends string>(list: List): FieldMap<List> {
  const fields = words(list).map((field) => field.split('='));
  return Object.fromEntries(fields.map(([name, text = name]) => [name, text]));
}

// Activation and key exchange
const otpRequest = 'Phone TerminalType TerminalInfo UserType OTPRequestID OTP';
export const kycRequestJSON = fieldMap(`MethodName=GenerateActivationOTP ${otpRequest}`);
export const validateActivationJSON = fieldMap(`MethodName=ValidateActivationOTP
  Phone OTPRequestID OTP UserType ActivationRequestID ActivationCode MPinBlock MPinSet LoginPinBlock
  LoginPinSet SessionID QuestionSet SystemParams DayMask OTPTimer YearMask MonthMask DateFormate AllowDecimal
  LastEmailMask LastPhoneMask CurrencySymbol ResendOTPLimit DateTimeFormate CountryCode3Char ExtendTimerLimit
  InitialEmailMask InitialPhoneMask CurrencyCode3Char RefreshedToken`);
export const getEncKey = fieldMap(`MethodName=HsmGetEncryptionKey
  Phone ActivationRequestID ActivationCode EncryptionKey SignKey`);

// Credentials and security questions
export const getSecurityQuestions = fieldMap('MethodName=GetSecurityQuestions QuestionID Question');
export const setUserCredentialDetailsJSON = fieldMap(`MethodName=SetUserCredentialDetails
  LoginPin MPin OTPRequestID Questions`);
export const changePasswordJSON = fieldMap('MethodName=ChangeLoginPin LoginPin OldLoginPin');
export const changeMPinJSON = fieldMap('MethodName=ChangeMPin NewMpin=MPin OldMPin');
export const ResetMPinJSON = fieldMap(`MethodNameResetMPin=ResetMPin MethodNameGenerateMPinOTP=GenerateMPinOTP
  MethodNameValidateMPinOTP=ValidateMPinOTP
  MPin OTPRequestID OTP`);
export const AskSecurityQuestionJSON = fieldMap('MethodName=AskSecurityQuestion');
export const ValidateSecurityQuestionJSON = fieldMap('MethodName=ValidateSecurityQuestion Questions');
export const getValidateSecurityQuestions = fieldMap('MethodName=ValidateSecurityQuestion Questions');
export const ReSetSecurityQuestions = fieldMap('MethodName=ResetSecurityQuestion Question=Questions MPin');
export const generatePasswordOTPJSON = fieldMap(`MethodNameGeneratePinOTP=GeneratePinOTP
  MethodNameValidatePinOTP=ValidatePinOTP
  ${otpRequest}`);
export const getValidatePinOTP = fieldMap('MethodName=ValidatePinOTP QuestionID QuestionName');
export const getResetLoginPINJSON = fieldMap('MethodName=ResetLoginPin LoginPin MPin OTPRequestID');

// Login and product catalogue
export const validateLoginPinJSON = fieldMap(`MethodName=ValidateLoginPin
  LoginPin IsChild RefreshedToken SyncStatus PersonalInfo Internal External Goods MPIN=MPin`);
const product = `ServiceOrder SystemServiceID SystemServiceName SystemModuleID SystemModuleName ProductCode
  ProductType Description ImageCode ProfileInfo ProductDenominationList OperatorID OperatorName ImageID
  ImageType ServiceImage FieldInfo NotificationInfo MinorCurrency IsProductDenominationActive Fee
  SurchargeType SurchargeValue MinAmount MaxAmount ServiceIconWeb`;
export const getExternalproductsJSON = fieldMap(`MethodName=GetProductDetails
  ProductServiceType ProductList ProductID ProductName ${product}`);
export const getGoodsSellproductsJSON = fieldMap(`MethodName=GetProductDetails
  ProductServiceType ProductList ProductID ProductName CategoryID CategoryName ${product}`);
export const getInternalproductsJSON = fieldMap(`MethodName=GetProductDetails
  ProductServiceType ServiceList InternalModuleID ModuleName ServiceID ServiceName ServiceCode ServiceType
  ServiceImage MinAmount MaxAmount`);

// Personal information
const holder = `SubscriberID WalletID SubscriberAccountInfo WalletUniqueID WalletUserID IsActive AllowAccess
  ProfileID ProfileName KycStatus SystemModuleID SubscriberInfo IDProofTypeID IDNumber OperatorID PlanType
  WalletAccountID GeneralInfo`;
const branch = `BranchID AccountType TreeProfileID TreeNodeLevel TreeNodeName AccessID AINNumber
  TreeProfileName Balance RootBranchID TreeName TreeLevel TreeID BranchInfo`;
export const GetSubscriberpersonalInfoJSON = fieldMap(`MethodName=GetSubscriberPersonalInfo
  LoginPin ${holder} ResellerInfo ClabeNumber Phone AccessID AINNumber Balance AccountInfo ResellerID
  ServiceInfo ChildWallet`);
export const GetAgentPersonalInfoJSON = fieldMap(`MethodName=GetResellerPersonalInfo
  Phone ResellerID AssistantRoleName RootResellerID ParentResellerID AssistantRole ResellerInfo ThresholdData
  ServiceInfo Ext Int ResellerAccountID`);
export const GetMerchantPersonalInfoJSON = fieldMap(`MethodName=GetMerchantPersonalInfo
  Phone LoginPin ${holder} MerchantInfo ClabeNumber MerchantID`);
export const GetCOCPersonalInfoJSON = fieldMap(`MethodName=GetCocPersonalInfo ${branch}`);
export const GetEnterpriseAccountUserPersonalInfo = fieldMap(`MethodName=GetEnterprisePersonalInfo
  ${branch}`);
export const GetBankPersonalInfoJSON = fieldMap('MethodName=GetBankPersonalInfo Phone');

// Balance and agent locator
export const checkBalanceJSON = fieldMap(`MethodName=GetBalance
  Balance AvailableBalance=AvaliableBalance PocketBalance Pocket_Balance_bal=Balance PocketName TargetAmount
  IsLock PocketID Type BalanceType CreateDate TargetDate WalletUniqueCode`);
export const NearAgents = fieldMap(`MethodName=GetNearBy
  Distance WalletType UserType LongitudeList LatitudeList Address1List Address2List FirstNameList
  MerchantCodeList LastNameList PhoneList CityList AccountNameList CategoryNameList`);

// Transfers, cash-out and money requests
const token = `Phone MPin Token TransactionID SenderName Commission TransactionFee ToCommission ToSurcharge
  TokenStatus CommissionTax WalletName SenderIDType SenderIDNumber`;
const request = `REQUESTTYPE=RequestType REQUESTDATA=RequestData TITLE=Title DESCRIPTION=Description
  EMAIL=Email`;
const schedule = `SCHEDULETYPE=ScheduleType STARTDATE=StartDate ENDDATE=EndDate TIME=Time
  NOTIFICATIONTYPE=NotificationType SCHEDULEDATA=ScheduleData ISACTIVE=IsActive RESPONSEDATA=ResponseData
  ACCESSLOGID=AccessLogID ID=Id TRANSACTIONDATA=TransactionData`;
export const getTransacionWalletDetail = fieldMap(`MethodName=GetTransacionWalletDetail
  Phone MPin Amount Name WalletType Profile FromSurcharge Commission ToSurcharge ToCommission Type`);
export const getsendmoneyInfoJSON = fieldMap(`MethodName=SendMoney
  WalletName ReceiverName Phone Service MPin Amount ReceiverPhone SenderPhone SenderName SenderIDType
  SenderIDNumber ServiceType Balance TransactionID RequestDateTime TransactionFee AccessID Remark`);
export const getmoneyInfoJSON = fieldMap(`MethodName=RequestMoney GetMoneyConfirmMethod=GetMoneyConfirm
  Phone MPin Amount Description Reference TransactionID OTP`);
export const getMoney = fieldMap(`MethodName=GetMoney GetMoneyConfirmMethod=GetMoneyConfirm
  Phone MPin Amount Description Reference Type TransactionID OTP`);
export const getGenerateCashoutToken = fieldMap('MethodName=GenerateCashoutToken MPin Amount Token AccessID');
export const getCashOutTokenDetails = fieldMap(`MethodName=GetCashOutTokenDetails ${token} TokenAmount`);
export const getCashOutTokenRedeem = fieldMap(`MethodName=CashOutTokenRedeem
  ${token} AccessID RequestDateTime Balance`);
export const NFCCashOutJSON = fieldMap('MethodName=NFCCashOut Phone MPin CustomerMPin Amount Description');
export const NotificationListJSON = fieldMap(`Amount Phone Reference AccessLogID Name RequestedDateTime
  RejectedDateTime`);
export const createNotificationJSON = fieldMap(`MethodNameDelete=RemoveRequest MethodNameGet=GetRequestMoney
  MethodNameClose=RequestMoneyClose MethodNameRedeem=RequestMoneyRedeem MethodName=AddRequest
  AccessLogID IsPay ${request} MPin ${schedule}`);
export const GetNotificationCloseRequestJSON = fieldMap(`MethodNameGet=GetCloseRequest ${request}`);
export const RequestMoneyCloseRequestJSON = fieldMap(`MethodNameGet=RequestMoneyClose
  REQUESTTYPE=RequestType REQUESTDATA=RequestData ACCESSLOGID=AccessLogID`);

// Top-up, bill payment, PIN sale and goods vouchers
const purchase = `TxReference Amount ANI Phone Email MPin ServiceName ProductName OperatoName=OperatorName
  Balance ConfirmationCode TransactionID AccessID TransactionInfo DateTime=RequestDateTime TransactionFee
  Commission`;
const receipt = `Balance ConfirmationCode TransactionID TransactionInfo DateTime=RequestDateTime
  TransactionFee Commission`;
export const makeTopup = fieldMap(`MethodName=TopUp ProductCode ${purchase}`);
export const makeBillPay = fieldMap(`MethodName=BillPay
  ProductCode TxReference BillPayData Amount ANI Email MPin ${receipt}`);
export const makePinSell = fieldMap(`MethodName=PinSell
  ProductCode TxReference VoucherData Amount ANI Email MPin Quantity ${receipt}`);
export const makeGoodsSell = fieldMap(`MethodName=GoodsVoucherSell
  ProductCode Product TxReference GoodsSellData Amount ANI Email MPin Category ${receipt} FieldName FieldValue
  NotificationData`);
export const goodsVoucherValidate = fieldMap('MethodName=GoodsVoucherValidate Voucher');
export const goodsVoucherRedeem = fieldMap(`MethodName=GoodsVoucherRedeem
  ProductCode GoodsRedeemData Voucher MPin Email Phone ANI TransactionID OTP AccessID RequestUniqueID
  OTPBaseRedeem ToSurcharge ToCommission Balance ResponseDescription ResponseCode`);
export const goodsVoucherRedeemConfirm = fieldMap(`MethodName=GoodsVoucherRedeemConfirm
  TransactionID OTP MPin OTPBaseRedeem Commission ToSurcharge TransactionFee Balance CommissionTax AccessID
  ToCommission ResponseDescription RequestUniqueID RequestDateTime ResponseCode`);

// Token redemption
export const getTokenDetails = fieldMap(`MethodName=GetTokenDetails
  ${token} TokenAmount ReceiverName ReceiverPhone Balance AccessID RequestDateTime Service ServiceType
  ReceiverIDType ReceiverIDNumber`);
export const getNonRegisterTokenRedeem = fieldMap(`MethodName=TokenRedeem
  Phone MPin Token TransactionID ReceiverName OTP TransactionFee ToCommission ToSurcharge TokenStatus
  CommissionTax WalletName ReceiverIDType ReceiverIDNumber AccessID RequestDateTime Balance Service
  ServiceType`);
export const getTokenRedeemJSON = fieldMap(`MethodName=TokenRedeem
  OTP AccessID TransactionID ReceiverIDType ReceiverIDNumber ReceiverName Service ServiceType`);
export const getRedeemTokenConfirmJSON = fieldMap(`MethodName=TokenRedeemConfirm
  MPin Balance TransactionID RequestDateTime TransactionFee CommissionTax ToCommission ToSurcharge Commission
  AccessID WalletName ReceiverIDType ReceiverIDNumber ReceiverName Service ServiceType OTP`);

// Bank interoperability
export const FromAndToBank = fieldMap(`MethodName=Receive MethodNameSend=Send
  OperatorRequestID SystemModuleID SystemServiceID TopupValue waricode ProductCode WalletData ${purchase}`);
export const FromAndToBankOTP = fieldMap(`MethodNameDebitAccount=debitAccount
  MethodNameGenerateOtp=generateOtp MethodNameCashOut=cashOut
  ResponseDesc ProviderResponse Commission ConfirmationCode TransactionInfo TransactionID TransactionFee
  Balance CommissionTax AccessID ResponseDescription RequestDateTime ResponseCode RequestUniqueID AuditNo
  TopupValue TrackId`);
export const FromAndToBankWariProducts = fieldMap(`MethodName=findTransaction
  ResponseDesc ProviderResponse ConfirmationCode AuditNo TopupValue TrackId Receiver=receiver Sender=sender
  AmountInfos=amountInfos TransactionStatus=transactionStatus RequestId=requestId
  TransactionId=transactionId`);
// `Context` is not a member's name but the context that this request is sent in.
export const GetCountryList_APGoperator = fieldMap(`MethodName=getListCountry
  Context=Afripay SystemModuleID SystemServiceID WalletData continentId message Country=country Name=name
  CountryIsoCode=countryIsoCode`);

// Saved meters and bill lookup at the outside provider
const providerRequest = 'OperatorRequestID ProductCode SystemModuleID SystemServiceID MobileNumber';
export const GetUserCollectionList = fieldMap(`MethodName=GetUserCollectionList
  ${providerRequest} ConfirmationCode AuditNo ProviderResponse Details ID=id MSISDN=msisdn ALIAS=alias
  POLICE=police reference compteur`);
export const AddUserCollectionList = fieldMap(`MethodName=AddtoUserCollection
  ${providerRequest} Alias MeterNumber ReferenceNumber BillPayData`);
export const DeleteUserCollectionList = fieldMap(`MethodName=DeleteUserCollectionList
  ${providerRequest} IDNUMBER=IDNumber BillPayData`);
export const ViewUserCollectionList = fieldMap(`MethodName=GetElectricityBillList
  METHOD_NAME_SDE=GetWaterBillList METHOD_NAME_WOYOFOL=GetMeterList
  ${providerRequest} MeterNumber ReferenceNumber BillPayData Police=police statuspayment montant dateecheance
  client PAYMENT_TRANSACTION_NUMBER numfacture reference_client reference_facture nom prenom date_echeance
  CUSTOMER_NAME METER_STATUS METER_ID SESSION_ID`);

// Lookups shared by the forms
export const getCountryList = fieldMap('MethodName=GetCountryList CountryID CountryName CountryCode3Char');
export const getStateList = fieldMap('MethodName=GetStateList CountryID StateID StateName');
export const getMapCodeList = fieldMap(`MethodName=GetMapcodeList
  CountryStateID CountryCode MapCodeID MapCodeName MapInfo`);
export const GetCategoryList = fieldMap('MethodName=GetCategoryList UserTypeID CategoryID CategoryName');
export const GetIDProofType = fieldMap('MethodName=GetIdProofType IDProofTypeID IDProofTypeName');

// Subscribers and enterprises
const profileFields = 'GeneralProfileFieldList ProfileFieldList Field CategoryID Name Order';
const registration = `ProfileID KycStatus SubscriberInfo GeneralInfo Phone TerminalType IsActive OTP
  OTPRequestID TerminalInfo UserType FileData`;
const enterprise = `ProfileID KycStatus EnterpriseAccountInfo GeneralInfo Phone IsActive FileData
  ProfileTypeID`;
export const getSubscriberProfileList = fieldMap(`MethodName=GetSubscriberProfileList
  ProfileID ProfileId ProfileName`);
export const getSubscriberProfileAllowedKycType = fieldMap(`MethodName=GetSubscriberProfileAllowedKycType
  ProfileID ProfileName AllowedKYCType`);
export const makeProfileFieldList = fieldMap(`MethodName=GetSubscriberProfileFieldList
  ProfileID KycStatus ProfileFieldType ${profileFields}`);
export const GenerateRegistrationOtp = fieldMap(`MethodName=GenerateRegistrationOtp
  ProfileID KycStatus SubscriberInfo GeneralInfo Phone UserType IsActive FileData TreeProfileID TreeID
  TreeNodeLevel MerchantAccountInfo`);
export const SubscriberRegistration = fieldMap(`MethodName=SubscriberRegistration
  ${registration} RefreshedToken`);
export const SubscriberCreation = fieldMap(`MethodName=SubscriberCreation
  ProfileID KycStatus SubscriberInfo GeneralInfo Phone UserType IsActive FileData Status TerminalType`);
export const SubscriberUpdate = fieldMap(`MethodName=SubscriberUpdation ${registration}`);
export const getEnterpriseProfileList = fieldMap(`MethodName=GetEnterpriseProfileList
  ProfileType ProfileID ProfileName`);
export const getEnterpriseProfileAllowedKycType = fieldMap(`MethodName=GetEnterpriseProfileAllowedKycType
  ProfileID ProfileName AllowedKYCType`);
export const getEnterpriseProfileFieldList = fieldMap(`MethodName=GetEnterpriseProfileFieldList
  ProfileID KycStatus ${profileFields}`);
export const EnterpriseCreation = fieldMap(`MethodName=EnterpriseCreation ${enterprise}`);
export const EnterpriseUpdation = fieldMap(`MethodName=EnterpriseUpdation ${enterprise}`);

// Agents
const treeInfo = 'TreeID TreeName TreeLevel TreeNodeInfo TreeNodeName';
const treeProfiles = 'TreeID TreeNodeLevel TreeProfileList TreeProfileID TreeProfileName';
const treeKycTypes = 'ProfileID TreeNodeLevel AllowedKYCType';
const treeProfileFields = `TreeProfileID KycStatus TreeNodeLevel ProfileFieldType ${profileFields}` as const;
const agentAssistant = `KycStatus ResellerAccountInfo GeneralInfo FileData IsActive AssistantRole
  AccountType=AssistantType`;
export const makeResellerTreeList = fieldMap(`MethodName=GetResellerTreeList
  MethodNameBankTreeList=GetBankTreeList
  TreeID TreeName`);
export const GetResellerTreeInfo = fieldMap(`MethodName=GetResellerTreeInfo MethodNameBank=GetBankTreeInfo
  ${treeInfo}`);
export const getResellerTreeProfileList = fieldMap(`MethodName=GetResellerTreeProfileList
  MethodNameBankTreeProfile=GetBankTreeProfileList
  ${treeProfiles}`);
export const getResellerTreeProfileAllowedKycType = fieldMap(`MethodName=GetResellerTreeProfileAllowedKycType
  MethodNameBank=GetBankTreeProfileAllowedKycType
  ${treeKycTypes}`);
export const getResellerTreeProfileFields = fieldMap(`MethodName=GetResellerTreeProfileFields
  MethodNameBank=GetBankTreeProfileFields
  ${treeProfileFields}`);
export const getAgentProfileFieldList = fieldMap(`MethodName=GetResellerTreeProfileFields
  ${treeProfileFields}`);
export const ResellerCreation = fieldMap(`MethodName=ResellerCreation MethodNameBank=BankCreation
  TreeID TreeNodeLevel TreeProfileID KycStatus ResellerAccountInfo BranchAccountInfo GeneralInfo FileData
  IsActive ParentResellerID`);
export const ResellerUpdation = fieldMap(`MethodName=ResellerUpdation
  KycStatus ResellerAccountInfo ResellerID GeneralInfo FileData Status=IsActive`);
export const ASRCreation = fieldMap(`MethodName=ASRCreation ${agentAssistant}`);
export const ASRUpdation = fieldMap(`MethodName=ASRUpdation ${agentAssistant}`);

// Merchants and terminals
export const GetMerchantTreeList = fieldMap('MethodName=GetMerchantTreeList TreeID TreeName');
export const GetMerchantTreeInfo = fieldMap(`MethodName=GetMerchantTreeInfo ${treeInfo}`);
export const getMerchantTreeProfileList = fieldMap(`MethodName=GetMerchantTreeProfileList ${treeProfiles}`);
export const getMerchantTreeProfileAllowedKycType = fieldMap(`MethodName=GetMerchantTreeProfileAllowedKycType
  ${treeKycTypes}`);
export const getMerchantTreeProfileFields = fieldMap(`MethodName=GetMerchantTreeProfileFields
  ${treeProfileFields}`);
export const getMerchantProfileFieldList = fieldMap(`MethodName=GetMerchantTreeProfileFields
  TreeProfileID KycStatus TreeNodeLevel ${profileFields}`);
export const MerchantRegistration = fieldMap(`MethodName=SelfRegistration
  TreeProfileID KycStatus MerchantAccountInfo GeneralInfo Phone TerminalType IsActive OTP OTPRequestID
  TerminalInfo UserType FileData RefreshedToken TreeID TreeNodeLevel`);
export const MerchantCreation = fieldMap(`MethodName=MerchantCreation
  TreeID TreeNodeLevel TreeProfileID KycStatus MerchantAccountInfo GeneralInfo FileData IsActive
  ParentMerchantID`);
export const MerchantUpdation = fieldMap(`MethodName=MerchantUpdation
  KycStatus MerchantAccountInfo ParentMerchantID GeneralInfo FileData IsActive`);
export const MerchantTerminalCreation = fieldMap(`MethodName=MerchantTerminalCreation
  KycStatus MerchantAccountInfo GeneralInfo FileData IsActive`);
export const MerchantTerminalUpdation = fieldMap(`MethodName=MerchantTerminalUpdation
  KycStatus MerchantAccountInfo GeneralInfo FileData IsActive FirstName LastName Phone`);

// COC branch points and their users
export const GetCocTreeInfo = fieldMap(`MethodName=GetCocTreeInfo ${treeInfo}`);
export const GetCocTreeProfileList = fieldMap(`MethodName=GetCocTreeProfileList ${treeProfiles}`);
export const GetCocTreeProfileAllowedKycType = fieldMap(`MethodName=GetCocTreeProfileAllowedKycType
  ${treeKycTypes}`);
export const getCOCProfileFieldList = fieldMap(`MethodName=GetCocTreeProfileFields ${treeProfileFields}`);
export const CocCreation = fieldMap(`MethodName=CocCreation
  TreeID TreeNodeLevel TreeProfileID KycStatus BranchUserInfo GeneralInfo FileData IsActive ParentBranchID`);
export const CocUpdation = fieldMap(`MethodName=CocUpdation
  KycStatus BranchUserInfo BranchID GeneralInfo FileData IsActive`);
export const CocUserCreation = fieldMap(`MethodName=CocUserCreation
  KycStatus BranchUserInfo RootBranchID GeneralInfo FileData IsActive UserRole AccountType=AssistantType`);
export const CocUserUpdation = fieldMap(`MethodName=CocUserUpdation
  KycStatus BranchUserInfo RootBranchID GeneralInfo FileData IsActive`);

// Banks and their assistants
export const makeGetBankTreeList = fieldMap('MethodName=GetBankTreeList TreeID TreeName');
export const GetBankTreeInfo = fieldMap(`MethodName=GetBankTreeInfo ${treeInfo}`);
export const GetBankTreeProfileList = fieldMap(`MethodName=GetBankTreeProfileList ${treeProfiles}`);
export const GetBankTreeProfileFields = fieldMap(`MethodName=GetBankTreeProfileFields ${treeProfileFields}`);
export const BankCreation = fieldMap(`MethodName=BankCreation
  TreeID TreeNodeLevel TreeProfileID KycStatus BranchAccountInfo GeneralInfo FileData IsActive
  ParentBranchID`);
export const BankUpdation = fieldMap(`MethodName=BankUpdation
  KycStatus BankAccountInfo GeneralInfo FileData Status=IsActive BranchID IsActive`);
export const BankASRCreation = fieldMap(`MethodName=BankASRCreation
  KycStatus BankAccountInfo GeneralInfo FileData Status=IsActive AssistantRole AccountType=AssistantType`);
export const BankASRUpdation = fieldMap(`MethodName=BankASRUpdation
  KycStatus BankAccountInfo GeneralInfo FileData IsActive AssistantRole AccountType=AssistantType BranchID
  Status=IsActive`);

// Reports
export const getStatement = fieldMap('MethodName=GetStatement StartDate EndDate Email MPin');
export const getReport = fieldMap(`MethodName=GetReport
  ReportCode Phone Condition StartPosition RecordCount TransactionID AccessLogID ProductName ProductCode
  TxReference Description Amount FromSurcharge FromCommission ToSurcharge ToCommission ResponseCodeID
  TransactionDate Type TransactionType Status Commission Surcharge StartTime EndTime ServiceID Remark
  CreditInfoID CrDr TrFlag OpeningBalance CrAmount DrAmount ClosingBalance TotalRecord CommissionAmount
  FirstName LastName ResellerLevel AccountName CrDR ResellerID TotalRequest Success TotalCommission
  TopupAmount ResellerName Fail`);
export const getCommision = fieldMap(`MethodName=GetReport FUNCTION=GetReport
  REPORT_CODE=ReportCode CONDITION=Condition TOTALCOMMISSION=TotalCommission TOTAL_RECORD=TotalRecord
  TIME=Time STARTPOSITION=StartPosition RECORDCOUNT=RecordCount`);

// Pockets and reminders
export const createPocketJSON = fieldMap(`MethodName=PocketCreation
  AMOUNT=Amount WALLET_NAME=WalletName POCKET_TYPE=PocketType TARGET_AMOUNT=TargetAmount
  UNLOCK_TIME=UnLockTime POCKET_STATUS=PocketStatus SESSION_ID=SessionID MPin`);
export const loadPocketJSON = fieldMap(`MethodName=PocketLoad MethodNameUnload=PocketUnLoad
  AMOUNT=Amount POCKET_ID=PocketID MPIN=MPin`);
export const deletePocketJSON = fieldMap('MethodName=PocketDelete POCKET_ID=PocketID MPIN=MPin');
export const createReminderJSON = fieldMap(`MethodNameDelete=RemoveRequest MethodNameGet=GetRequest
  MethodNameUpdate=UpdateRequest MethodName=AddRequest
  ${request} ${schedule}`);

// Loans
export const Loans = fieldMap(`check_credit_MethodName=CheckCredit loan_history_Methodname=LoanHistory
  check_ApplyForCredit_MethodName=ApplyForCredit ApplyCredit
  PERIOD=period ${providerRequest} BillPayData TopupValue CurrencyCode3Char CountryDialingCode Quantity`);
export const CheckCredit = fieldMap('OperatorRequestID ConfirmationCode AuditNo ProviderResponse TopupValue');

// Child wallets
const thresholds = 'NonKyc Threshold Max Min Daily Overall Weekly Monthly';
export const createChidlWalletJSON = fieldMap(`MethodNameGet=GetSubChildList
  ACCOUNID=AccountID EMAIL=Email DEVICEPASSWORDBLOCK=DevicePasswordBlock MPINSET=MPinSet
  WALLETUSERID=WalletUserID FIRSTNAME=FirstName ISACTIVE=IsActive WEBPASSWORDBLOCK=WebPasswordBlock
  DEVICEPASSWORDSET=DevicePasswordSet MPINBLOCK=MPinBlock USERBLOCK=UserBlock WEBPASSWORDSET=WebPasswordSet
  PHONE=Phone DOB WALLETID=WalletID LASTNAME=LastName WALLETUNIQUEID=WalletUniqueID
  PARENTACCOUNTID=ParentAccountID QUESTIONSET=QuestionSet BALANCE=Balance`);
export const SubChildCreation = fieldMap(`MethodName=SubChildCreation
  SubscriberInfo GeneralInfo IsActive FileData ChildPhone`);
export const SubChildUpdation = fieldMap('MethodName=SubChildUpdation ChildPhone');
export const deleteSubChildJSON = fieldMap('MethodName=SubChildDeletion MPIN=MPin Phone');
export const GetSubChildPersonalInfo = fieldMap('MethodName=GetSubscriberPersonalInfo Phone');
export const SetSubChildThreshold = fieldMap(`MethodName=SetSubChildThreshold
  ThresholdInfo ChildPhone SessionID ${thresholds} AccessID RequestUniqueID ResponseDescription
  ResponseCode`);
export const SetSubChildServiceInfo = fieldMap(`MethodName=SetSubChildServiceInfo
  ServiceInfo ChildPhone SessionID Ext Int Retail All Custom`);
export const SetSubThreshold = fieldMap(`MethodName=GetSubscriberThreshold
  AccessID RequestUniqueID ResponseDescription ResponseCode AsrThresholdData ${thresholds} ThresholdData`);

// NFC cards
export const GetCurrentStageRequestJSON = fieldMap('MethodName=GetCurrentStage SerialNo CurrentStageID');
export const ChangeStageRequestJSON = fieldMap('MethodName=ChangeStage SerialNo NewStatus');
export const generateDeviceOTPJSON = fieldMap('MethodName=GenerateDeviceOTP Phone OTPRequestID OTP');
export const ValidateDeviceOTPJSON = fieldMap('MethodName=ValidateDeviceOTP Phone OTPRequestID OTP');
export const ValidateDeviceMPINJSON = fieldMap('MethodName=ValidateUserMPIN MPin Phone');
export const cardPairJSON = fieldMap('MethodName=CardPair Phone SerialNo');
export const cardUnPairJSON = fieldMap('MethodName=CardUnPair Phone SerialNo');
