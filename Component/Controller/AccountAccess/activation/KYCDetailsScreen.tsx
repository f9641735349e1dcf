import { requestActivation } from './activation';
import { PhoneForm } from '@/Component/Controller/AccountAccess/PhoneForm';
import { checkUserinfoPhoneNum } from '@/core/data/database';
import type { ScreenProps } from '@/core/navigation';

/** Activate a phone: the number first. */
export const KYCDetailsScreen = ({ open }: ScreenProps<'KYCDetailsScreen'>) => (
  <PhoneForm
    title="kcydetailStrings.lbl_kycscreen_activation"
    field="kcydetailStrings.lbl_kycscreen_enter_registered_mob_number"
    check={(phone) => [checkUserinfoPhoneNum(phone), 'kcydetailStrings.lbl_kycscreen_numberalready_active']}
    request={requestActivation}
    refusal="warning"
    onSent={() => open('OTPScreen')}
  />
);
