import { fireEvent, screen } from '@testing-library/react-native';

import { CurrentUserPhone } from '@/core/account/session';
import { getData, LOGIN_PHONE_NUMBER } from '@/core/data/storage';
import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  enterOtp,
  openHome,
  openRoute,
  press,
  pressLink,
  type,
  waitForAnswer,
} from '@/tests/app';
import { answerQuestions } from '@/tests/newAccounts';
import { holdNextAnswer, type Platform, signIn, startPhone } from '@/tests/platform';

const phone = '770000001';
let platform: Platform;

beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.awa);
});

/** The way to each form, and its button. */
const forms = {
  ChangeMPinScreen: [() => openRoute('ChangeMPinScreen'), 'SUBMIT'],
  ChangePassword: [() => openRoute('ChangePassword'), 'SUBMIT'],
  ResetMpinScreen: [confirmOtp, 'SUBMIT'],
  MPINPasswordScreen: [
    () => openRoute('MPINPasswordScreen', { flagloginpinset: '0', flagmpinset: '0' }),
    'Next',
  ],
} as const;

async function confirmOtp() {
  await openRoute('ResetMPinOTPScreen');
  await waitForAnswer();
  await enterOtp(platform, phone);
  await arriveAt('ResetMpinScreen');
}

/** Fills a form from the top, and returns how to send it. */
async function fill(form: keyof typeof forms, secrets: readonly string[]) {
  const [open, button] = forms[form];
  await open();
  const fields = await screen.findAllByLabelText(/^(Enter|Set|Confirm) /);
  for (const [place, secret] of secrets.entries()) await fireEvent.changeText(fields[place]!, secret);
  return () => press(button);
}

test.each([
  ['ChangeMPinScreen', [], 'Enter Current MPIN'],
  ['ChangeMPinScreen', ['13', '2468', '2468'], 'Current MPIN Must be minimum of 4 Digit'],
  ['ChangeMPinScreen', ['1357', '2468', '2469'], 'Entered Current MPIN & Confirm MPIN must be same'],
  ['ChangePassword', ['135790', '802345'], 'Login PIN does not match password policy'],
  ['ChangePassword', ['135790', '140785'], 'Login PIN does not match password policy'], // a date of birth
  ['ResetMpinScreen', [], 'Enter New MPIN'],
  ['ResetMpinScreen', ['246', '246'], 'New MPIN Must be minimum of 4 Digit'],
  [
    'MPINPasswordScreen',
    ['802468', '802467'],
    'Entered Login Password & Confirm Login Password must be same',
  ],
  ['MPINPasswordScreen', ['802468', '802468', '246'], 'MPIN Must be minimum of 4 Digit'],
] as const)('%s sends nothing of %j', async (form, secrets, alert) => {
  const submit = await fill(form, secrets);
  const send = jest.spyOn(globalThis, 'fetch');
  await submit();
  await dismiss(alert);
  expect(send).not.toHaveBeenCalled();
});

test.each([
  ['ChangeMPinScreen', ['1357', '2468', '2468'], { mpin: '2468', password: '135790' }],
  ['ChangePassword', ['135790', '802468', '802468'], { mpin: '1357', password: '802468' }],
  ['ResetMpinScreen', ['2468', '2468'], { mpin: '2468', password: '135790' }],
] as const)('%s gives the platform the new secret', async (form, secrets, held) => {
  const submit = await fill(form, secrets);
  await submit();
  await dismiss(/Successfully/);
  expect(platform.people.awa).toMatchObject(held);
});

test.each([
  ['ResetMPinOTPScreen', phone, 'ResetMpinScreen'],
  ['ForgotPasswordScreen', phone, 'ForgotPasswordSecurityQuestionScreen'],
  ['KYCDetailsScreen', '0770000005', 'SecurityQuestions'],
] as const)(
  '%s: nobody leaves a wrong one-time password, so the right one is sent too',
  async (from, owner, to) => {
    await openRoute(from);
    if (from !== 'ResetMPinOTPScreen') {
      await type('Enter Registered Mobile Number', owner);
      await press('Next');
    }
    await screen.findByLabelText('Enter OTP');
    await waitForAnswer();
    const arrive = holdNextAnswer();
    await enterOtp(platform, owner, '000');
    await backWhileWaiting();
    screen.getByText(/^Please Wait/);
    arrive();
    await dismiss(/wrong/);
    await enterOtp(platform, owner);
    await arriveAt(to);
  },
);

test('new security questions whose answer is lost are not called a failure', async () => {
  await openRoute('ReSetSecurityQuestions');
  platform.next('ResetSecurityQuestion', { lost: true });
  await answerQuestions('SUBMIT');
  await dismiss(/could not learn/);
  expect(platform.people.awa.answers).toEqual({ '4': 'blue', '5': 'blue' });
});

test('a forgotten password gives way to a new one, with which the login awaits the same user', async () => {
  const { moussa } = platform.people;
  await signIn(platform, moussa);
  await press('Menu');
  await press(/Log Out/);
  await pressLink('Forgot Password?');
  await type('Enter Registered Mobile Number', moussa.phone);
  await press('Next');
  await enterOtp(platform, moussa.phone);
  await type('What was the name of your first school?', 'sandbox');
  await type('What was the name of your first pet?', 'sandbox');
  await press('Next');
  await type('Enter Login Password', '802468');
  await type('Enter Confirm Login Password', '802468');
  await press('Next');
  await press('OK');

  await screen.findByDisplayValue('*****0002');
  expect(await getData(LOGIN_PHONE_NUMBER)).toBe(phone);
  await type('Password', '802468');
  await press('LOGIN');
  await arriveAt('HomeScreen');
  expect([CurrentUserPhone, moussa.password]).toEqual([moussa.phone, '802468']);
});
