import { LANGUAGE, storeLanguage } from '@/core/data/storage';
import { arriveAt, dismiss, enterOtp, openApp, openRoute, press, type } from '@/tests/app';
import { startPhone } from '@/tests/platform';

async function chooseMpin(mpin: string) {
  for (const field of ['Enter MPIN', 'Enter Confirm MPIN']) await type(field, mpin);
  await press('Next');
}

test('an agent of whose secrets the platform tells nothing chooses an MPIN of six digits, and logs in', async () => {
  const platform = await startPhone();
  const { sekou } = platform.people;
  const members = { LoginPinSet: undefined, MPinSet: undefined, QuestionSet: undefined };
  platform.next('ValidateActivationOTP', { members });
  await storeLanguage(LANGUAGE, 'en');
  await openApp();
  await openRoute('KYCDetailsScreen');
  await type('Enter Registered Mobile Number', sekou.phone);
  await press('Next');
  await enterOtp(platform, sekou.phone);

  await chooseMpin('4826');
  await dismiss(/6 Digit/);
  await chooseMpin('482613');
  await press('OK');
  await arriveAt('LoginScreen');
  expect(sekou.mpin).toBe('482613');

  await type('MPIN', '482613');
  await press('LOGIN');
  await arriveAt('HomeScreen');
});
