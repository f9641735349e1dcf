import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { ChangeMPinScreen } from './ChangeMPinScreen';
import { ChangePassword } from './ChangePassword';
import { ForgotPasswordScreen } from './ForgotPasswordScreen';
import { ForgotPasswordSecurityQuestionScreen } from './ForgotPasswordSecurityQuestionScreen';
import { ResetMpinScreen } from './ResetMpinScreen';
import { ResetOTPScreen } from './ResetOTPScreen';
import { MPINPasswordScreen } from '@/Component/Controller/AccountAccess/activation/MPINPasswordScreen';
import { LoginScreen } from '@/Component/Controller/AccountAccess/login/LoginScreen';
import { AppRoot } from '@/core/app/AppRoot';
import { refresh } from '@/core/data/dataSync';
import { navigator } from '@/core/navigation';
import { type Platform, signIn, startPhone } from '@/tests/platform';

jest.mock('@/core/app/screens', () => ({ screens: {} }));
Object.assign(jest.requireMock('@/core/app/screens').screens, {
  ChangeMPinScreen: () => ChangeMPinScreen,
  ChangePassword: () => ChangePassword,
  ForgotPasswordScreen: () => ForgotPasswordScreen,
  ForgotPasswordSecurityQuestionScreen: () => ForgotPasswordSecurityQuestionScreen,
  LoginScreen: () => LoginScreen,
  MPINPasswordScreen: () => MPINPasswordScreen,
  ResetMpinScreen: () => ResetMpinScreen,
  ResetOTPScreen: () => ResetOTPScreen,
});

const phone = '770000001';
let platform: Platform;

beforeEach(async () => {
  platform = await startPhone();
  await signIn(platform, { phone, password: '135790' });
  await refresh('personal');
  await render(<AppRoot />);
});

const open = (route: string, params?: object) => act(() => navigator.navigate(route, params));
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));
const type = async (field: string, text = '') =>
  fireEvent.changeText(await screen.findByLabelText(field), text);

const forms = {
  ChangeMPinScreen: ['DrawerStack', { screen: 'ChangeMPinScreen' }, 'SUBMIT'],
  ChangePassword: ['DrawerStack', { screen: 'ChangePassword' }, 'SUBMIT'],
  ResetMpinScreen: ['ResetMpinScreen', { otpRequestID: '' }, 'SUBMIT'],
  MPINPasswordScreen: ['MPINPasswordScreen', { flagloginpinset: '0', flagmpinset: '0' }, 'Next'],
} as const;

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
  const [route, params, button] = forms[form];
  await open(route, params);
  const fields = await screen.findAllByLabelText(/^(Enter|Set|Confirm) /);
  for (const [place, secret] of secrets.entries()) await fireEvent.changeText(fields[place]!, secret);
  const send = jest.spyOn(globalThis, 'fetch');
  await press(button);
  await screen.findByText(alert);
  await press('OK');
  expect(send).not.toHaveBeenCalled();
});

test('a forgotten password gives way to a new one', async () => {
  await open('LoginScreen');
  await fireEvent.press(await screen.findByRole('link', { name: 'Forgot Password?' }));
  await type('Enter Registered Mobile Number', phone);
  await press('Next');
  await type('Enter OTP', platform.otpOf(phone));
  await press('Next');
  await type('What was the name of your first school?', 'sandbox');
  await type('What was the name of your first pet?', 'sandbox');
  await press('Next');
  await type('Enter Login Password', '802468');
  await type('Enter Confirm Login Password', '802468');
  await press('Next');
  await press('OK');

  await type('Registered Mobile Number', phone);
  await type('Password', '802468');
  await press('LOGIN');
  await waitFor(() => expect(navigator.getCurrentRoute()?.name).toBe('HomeScreen'));
});

test('whoever types another number is not let into the wallet of the first', async () => {
  await open('LoginScreen');
  await type('Registered Mobile Number', phone);
  await type('Password', '135790');
  platform.next('GetSubscriberPersonalInfo', { late: 300 });
  await press('LOGIN');
  await type('Registered Mobile Number', '770000002');
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(navigator.getCurrentRoute()?.name).toBe('LoginScreen');
});
