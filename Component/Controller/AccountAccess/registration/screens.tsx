import { type SignUpRow, SignUpWizard } from './SignUpWizard';
import { accountKind } from '@/core/account/accountKinds';
import { MerchantRegistration, SubscriberRegistration } from '@/core/wire/operations';
import { profileChain, rootChain } from '@/forms/accounts/chains';
import { getKYCTypeResponse } from '@/forms/lookups/parsers';

const customers = accountKind('ManageCustomer');
const subscriber: SignUpRow = {
  kind: customers,
  registration: SubscriberRegistration.MethodName,
  ...profileChain(customers, {
    profile: {
      label: 'SelfsignupScreenStrings.lbl_SelfsignupScreen_Profile',
      missing: 'SelfsignupScreenStrings.msg_SelfsignupScreen_select_profile',
    },
    kycType: {
      label: 'SelfsignupScreenStrings.lbl_SelfsignupScreen_Kyc_Type',
      missing: 'SelfsignupScreenStrings.msg_SelfsignupScreen_select_kyc_status',
    },
    readKycTypes: getKYCTypeResponse,
  }),
  countryLabel: 'SelfsignupScreenStrings.lbl_SelfsignupScreen_Country',
  stateLabel: 'SelfsignupScreenStrings.lbl_SelfsignupScreen_State',
  bar: 'beforeLogin',
};

const merchants = accountKind('ManageMerchant');
const merchant: SignUpRow = {
  kind: merchants,
  registration: MerchantRegistration.MethodName,
  ...rootChain(merchants, 'Merchant'),
  failure: 'login',
};

export const SelfSignup = () => <SignUpWizard {...subscriber} />;
export const SelfSignUp_Bangla_OCR = () => <SignUpWizard {...subscriber} readsIdCard />;
export const MerchantSelfsignup = () => <SignUpWizard {...merchant} />;
