import { PhoneForm } from '@/Component/Controller/AccountAccess/PhoneForm';
import { checkUserinfoPhoneNum } from '@/core/data/database';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import { generatePasswordOTPJSON } from '@/core/wire/operations';

/** Begin to replace a forgotten login password: the number first. */
export const ForgotPasswordScreen = ({ open }: ScreenProps<'ForgotPasswordScreen'>) => (
  <PhoneForm
    title="ForgotPasswordString.lbl_forgotpasswordscreen_header"
    field="ForgotPasswordString.lbl_forgotpasswordscreen_enter_registered_mob_number"
    check={(phone) => [
      !checkUserinfoPhoneNum(phone),
      'ForgotPasswordString.lbl_forgotpasswordscreen_invaliduser',
    ]}
    request={requestPasswordOtp}
    refusal="leave"
    onSent={() => open('ResetOTPScreen')}
  />
);

/** Has the platform send the one-time password that allows another login password. */
export const requestPasswordOtp = () => callPlatform(makeRequestJSONGeneratePinOTP());

const makeRequestJSONGeneratePinOTP = () => operation(generatePasswordOTPJSON.MethodNameGeneratePinOTP);
