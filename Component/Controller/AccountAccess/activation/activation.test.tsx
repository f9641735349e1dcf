import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { KYCDetailsScreen } from './KYCDetailsScreen';
import { MPINPasswordScreen } from './MPINPasswordScreen';
import { OTPScreen } from './OTPScreen';
import { SecurityQuestions } from './SecurityQuestions';
import { AppRoot } from '@/core/app/AppRoot';
import { backWhileWaiting } from '@/tests/app';
import { startPhone } from '@/tests/platform';

jest.mock('@/core/app/screens', () => ({ screens: {} }));
Object.assign(jest.requireMock('@/core/app/screens').screens, {
  SplashScreen: () => KYCDetailsScreen,
  OTPScreen: () => OTPScreen,
  SecurityQuestions: () => SecurityQuestions,
  MPINPasswordScreen: () => MPINPasswordScreen,
});

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));
const type = async (field: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(field), text);

async function answer(number: number, question: string) {
  await fireEvent.press(await screen.findByRole('combobox', { name: `Select Question Number ${number}` }));
  await fireEvent.press(await screen.findByRole('radio', { name: question }));
  await type(`Answer of Question Number ${number}`, 'blue');
}

const pass = (milliseconds: number) => act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));

/** What somebody does at each thing that the app asks for. */
const chooses = {
  async answers() {
    await answer(1, 'What is your favourite dish?');
    await answer(2, 'What was your first job?');
    await press('Next');
  },
  async password() {
    await type('Enter Login Password', '246813');
    await type('Enter Confirm Login Password', '246813');
  },
  async mpin() {
    await type('Enter MPIN', '4826');
    await type('Enter Confirm MPIN', '4826');
  },
};
type Choice = keyof typeof chooses;

const known = { password: '135790', mpin: '1357', answers: { '1': 'red', '2': 'red' } };
const empty = { password: '', mpin: '', answers: {} };
const chosen = { password: '246813', mpin: '4826', answers: { '4': 'blue', '5': 'blue' } };

test.each<Choice[][]>([
  [[]],
  [['answers']],
  [['password']],
  [['mpin']],
  [['answers', 'mpin']],
  [['password', 'mpin']],
  [['answers', 'password', 'mpin']],
])('an activation asks for what an account lacks and for nothing else: %p', async (missing) => {
  const platform = await startPhone();
  const { fatou } = platform.people;
  const of = (secrets: Readonly<Record<Choice, unknown>>) =>
    Object.fromEntries(missing.map((name) => [name, secrets[name]]));
  Object.assign(fatou, known, of(empty));

  await render(<AppRoot />);
  await type('Enter Registered Mobile Number', fatou.phone);
  await press('Next');
  await screen.findByLabelText('Enter OTP');
  await type('Enter OTP', platform.otpOf(fatou.phone));
  await press('Next');
  for (const name of missing) await chooses[name]();
  if (missing.some((name) => name !== 'answers')) await press('Next');
  await press('OK');

  await screen.findByText('LoginScreen');
  expect(fatou).toMatchObject({ ...known, ...of(chosen) });
});

test('whoever corrects the number instead of waiting goes on with the right one', async () => {
  const platform = await startPhone();
  const { awa, fatou } = platform.people;
  await render(<AppRoot />);
  await type('Enter Registered Mobile Number', awa.phone);
  platform.next('GenerateActivationOTP', { late: 1200 });
  await press('Next');
  await backWhileWaiting();
  await type('Enter Registered Mobile Number', fatou.phone);
  await pass(800); // the button would not take the tap before
  await press('Next');
  await screen.findByLabelText('Enter OTP');
  await pass(600); // the first answer comes
  await type('Enter OTP', platform.otpOf(fatou.phone));
  await press('Next');
  expect(await screen.findByRole('combobox', { name: 'Select Question Number 1' })).toBeTruthy();
});
