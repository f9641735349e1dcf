import { AccessType, isOn, readsIdCards } from '@/core/config';
import { AccessTypeEnum } from '@/core/enums';

export type SignUpRoute = 'MerchantSelfsignup' | 'SelfSignUp_Bangla_OCR' | 'SelfSignup';

/** Where people open an account by themselves, in builds for those who can. */
export function signUpRoute(): SignUpRoute | undefined {
  if (AccessType === AccessTypeEnum.merchant && isOn('PINEMAR')) return 'MerchantSelfsignup';
  if (AccessType !== AccessTypeEnum.subscriber) return undefined;
  return readsIdCards() ? 'SelfSignUp_Bangla_OCR' : 'SelfSignup';
}
