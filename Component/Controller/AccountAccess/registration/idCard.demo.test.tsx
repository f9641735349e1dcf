import { act, fireEvent, screen } from '@testing-library/react-native';

import { SetIDNumber, store } from '@/core/data/store';
import { resetTo } from '@/core/navigation';
import { writeDate } from '@/core/values/dates';
import {
  arriveAt,
  choose,
  chooseAll,
  dismiss,
  enterOtp,
  fillIn,
  openApp,
  pickDate,
  press,
  type,
} from '@/tests/app';
import { agreeToTerms, answerQuestions, attach, chooseWhereAndWho } from '@/tests/newAccounts';
import { fileNamed, pictureOf } from '@/tests/phone/pickers';
import { type Platform, startPhone } from '@/tests/platform';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openApp();
  await beginSignUp('779000001');
});

async function beginSignUp(phone: string) {
  await fireEvent.press(await screen.findByText('REGISTER'));
  await arriveAt('SelfSignUp_Bangla_OCR');
  await chooseAll({ Profile: 'Customer', 'KYC Type': 'Medium KYC' });
  await fillIn({ 'First Name': 'Nafi', 'Phone Number': phone });
}

/** Goes from the first page to the one-time password, and tells the general values that were sent. */
async function sentValues() {
  await press('Next');
  await chooseWhereAndWho();
  await press('Next');
  await agreeToTerms();
  await press('Next');
  await answerQuestions();
  await arriveAt('OTPScreen');
  return platform.received('GenerateRegistrationOtp').at(-1)?.GeneralInfo;
}

const birthday = () => screen.getByRole('combobox', { name: 'DOB' });

test('a card fills five fields, and a correction stays', async () => {
  await attach('ID Photo', fileNamed('card.png'));
  await screen.findByDisplayValue('Rahima Khatun');
  await type('First Name', 'Rahima');
  await act(async () => void store.dispatch(SetIDNumber(' 1990555')));
  expect(await sentValues()).toMatchObject({
    0: {
      FirstName: 'Rahima',
      41: 'Abdul Karim',
      31: ' Amena Begum',
      IDNumber: ' 1990555',
      DOB: '1990-01-01',
    },
  });
});

test.each([
  [
    'another was picked',
    async () => {
      await press('Cancel ID Photo');
      await attach('ID Photo', fileNamed('card.png'));
    },
    'Rahima Khatun',
  ],
  [
    'the next newcomer signs up',
    async () => {
      await act(async () => resetTo('LoginScreen'));
      await arriveAt('LoginScreen');
      await beginSignUp('779000002');
    },
    'Nafi',
  ],
])('a card that is read late fills nothing once %s', async (_, goOn, name) => {
  let read: (text: string) => void;
  await attach('ID Photo', pictureOf(new Promise((resolve) => (read = resolve)), 'slow.png'));
  await goOn();
  await screen.findByDisplayValue(name);
  await act(async () => read('নাম: Somebody Else'));
  expect(screen.getByLabelText('First Name')).toHaveDisplayValue(name);
});

test('without a card, what is typed is sent', async () => {
  await pickDate('DOB', '1985-03-04');
  expect(await sentValues()).toMatchObject({ 0: { FirstName: 'Nafi', DOB: '1985-03-04' } });
});

test('a card that was read before fills the next form too', async () => {
  await attach('ID Photo', fileNamed('card.png'));
  await screen.findByDisplayValue('Rahima Khatun');
  await choose('KYC Type', 'Non KYC');
  await screen.findByLabelText('Email');
  expect(await screen.findByDisplayValue('Rahima Khatun')).toBeOnTheScreen();
});

test.each([
  [
    'has registered',
    async () => {
      await sentValues();
      await enterOtp(platform, '779000001');
      await dismiss('Customer Registered Successfully');
    },
  ],
  ['has been led to the login, as after a logout', () => act(async () => resetTo('LoginScreen'))],
])('nothing is sent for the next newcomer of the card of somebody who %s', async (_, end) => {
  await attach('ID Photo', fileNamed('card.png'));
  await screen.findByDisplayValue('Rahima Khatun');
  await end();
  await arriveAt('LoginScreen');
  await beginSignUp('779000002');
  await pickDate('DOB', '1985-03-04');
  expect(await sentValues()).toMatchObject({ 0: { FirstName: 'Nafi', 41: '', 31: '', IDNumber: '' } });
});

test.each([
  ['1991-02-03', '1991-02-03'],
  ['03/02/1991', '1985-03-04'],
  ['31 Feb 1991', '1985-03-04'],
])('a card with no name and the date "%s" leaves %s', async (printed, shown) => {
  await pickDate('DOB', '1985-03-04');
  await attach('ID Photo', pictureOf(`নাম: \nDate of Birth: ${printed}`, 'blurred.png'));
  expect(store.getState().kycdetail.dob).toContain(printed);
  expect(birthday()).toHaveAccessibilityValue({ text: shown });
  expect(screen.getByLabelText('First Name')).toHaveDisplayValue('Nafi');
});

test("a child's card is refused like a picked date", async () => {
  const today = writeDate(new Date(), 'DD MMM YYYY');
  await attach('ID Photo', pictureOf(`Date of Birth: ${today}`, 'child.png'));
  expect(birthday()).toHaveAccessibilityValue({ text: /^20/ });
  await press('Next');
  await dismiss(/^Invalid.*DOB$/i);
});
