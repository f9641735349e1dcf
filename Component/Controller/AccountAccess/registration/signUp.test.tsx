import { fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { navigator } from '@/core/navigation';
import { terminalInfo } from '@/device/info';
import { findPerson } from '@/sandbox/world/people';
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
  pressLink,
  type,
  where,
} from '@/tests/app';
import { pageBack } from '@/tests/forms';
import { agreeToTerms, answerQuestions, attach, chooseWhereAndWho } from '@/tests/newAccounts';
import { setOnline } from '@/tests/phone/network';
import { fileNamed } from '@/tests/phone/pickers';
import { type Platform, startPhone } from '@/tests/platform';

const phone = '779000001';
const photo = fileNamed('id.png');

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openApp();
  await fireEvent.press(await screen.findByText('REGISTER'));
  await arriveAt('SelfSignup');
});

async function fillShortForm(number = phone) {
  await chooseAll({ Profile: 'Customer', 'KYC Type': 'Non KYC' });
  await fillIn({ 'First Name': 'Nafi', 'Phone Number': number });
  await agreeToTerms();
}

/** Up to the page after the general ones. */
async function fillLongForm() {
  await chooseAll({ Profile: 'Customer', 'KYC Type': 'Full KYC' });
  await fillIn({ 'First Name': 'Nafi', 'Phone Number': phone });
  await pickDate('DOB', '1990-07-05');
  await attach('ID Photo', photo);
  await press('Next');
  await type('Address 1', 'Mum & Dad + 50%');
  await chooseWhereAndWho();
  await press('Next');
}

async function expectFormAsItWas() {
  await arriveAt('SelfSignup');
  expect(screen.getByLabelText('First Name')).toHaveDisplayValue('Nafi');
}

test('a newcomer is registered with every page, and with a photo from before the country was chosen', async () => {
  await fillLongForm();
  await type('Years in Business', '7');
  await press('Next');
  await agreeToTerms();
  await pageBack();
  await press('Next');
  await press('Next');
  await answerQuestions();
  await enterOtp(platform, phone, '000000');
  await dismiss('The one-time password is wrong.');
  expect(JSON.stringify(navigator.getRootState())).not.toMatch(/Nafi|FileData/);
  await enterOtp(platform, phone);
  await dismiss('Customer Registered Successfully');
  await arriveAt('LoginScreen');

  const filledIn = {
    ProfileID: '1',
    KycStatus: '2',
    UserType: '2',
    SubscriberInfo: { 1: { Years: '7' } },
    GeneralInfo: { 0: { DOB: '1990-07-05', Address1: 'Mum & Dad + 50%', 21: { FileName: 'id.png' } } },
    FileData: { 0: { 21: photo.base64 } },
  };
  expect(platform.received('GenerateRegistrationOtp')).toMatchObject([{ ...filledIn, Phone: phone }]);
  const registration = platform.received('SubscriberRegistration').at(-1);
  expect(registration).toMatchObject({
    ...filledIn,
    IsActive: '1',
    TerminalType: '002',
    TerminalInfo: terminalInfo,
  });
  expect(registration).not.toHaveProperty('Phone');
  expect(findPerson(platform.world, phone)).toMatchObject({ profile: '1', general: filledIn.GeneralInfo[0] });
});

test('nothing of an earlier profile is sent, and the number may stand on the second page', async () => {
  await fillLongForm();
  await type('Years in Business', '7');
  await pageBack();
  await pageBack();
  await chooseAll({ Profile: 'Trader', 'KYC Type': 'Full KYC' });
  await type('First Name', 'Sira');
  await pickDate('DOB', '1980-01-02');
  await press('Next');
  await type('Phone Number', '779000002');
  await attach('ID Photo', fileNamed('other.png'));
  await chooseWhereAndWho();
  await choose('Country', 'Mali');
  expect(screen.getByRole('combobox', { name: 'Map Code' })).toBeDisabled(); // there is no state yet
  await press('Next');
  await dismiss(/Map Code$/i);
  await chooseAll({ State: 'Kayes', 'Map Code': 'Kita' });
  await press('Next');
  await press('Next');
  await agreeToTerms();
  await press('Next');
  await answerQuestions();
  await arriveAt('OTPScreen');

  const [request] = platform.received('GenerateRegistrationOtp');
  expect(request).toMatchObject({
    ProfileID: '3',
    Phone: '779000002',
    GeneralInfo: { 0: { Address1: '', MapCodeID: '221' } },
    SubscriberInfo: { 1: { Years: '' } },
  });
  expect(JSON.stringify(request)).not.toContain(photo.base64);
});

test('Next asks for each choice and for the tick, which the text of the terms leaves alone', async () => {
  await press('Next');
  await dismiss('Select Profile');
  await choose('Profile', 'Customer');
  await screen.findByRole('combobox', { name: 'KYC Type' });
  setOnline(false);
  await choose('KYC Type', 'Non KYC');
  await dismiss(/No internet connection/);
  await press('Next');
  await dismiss('Select KYC Status');
  setOnline(true);
  await choose('KYC Type', 'Non KYC');
  await fillIn({ 'First Name': 'Nafi', 'Phone Number': phone });

  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  await pressLink(/^I accept the Terms/);
  expect(openURL).toHaveBeenCalledWith('https://wallet.example/terms');
  await press('Next');
  await dismiss('Please accept Terms and Condition');
  expect(where()).toBe('SelfSignup');
});

test('the form outlives a missing network and a number that is taken', async () => {
  await fillShortForm('770000001');
  setOnline(false);
  await press('Next');
  await dismiss(/No internet connection/);
  await expectFormAsItWas();

  setOnline(true);
  await press('Next');
  await answerQuestions();
  await dismiss(/has an account already/);
  await expectFormAsItWas();

  await type('Phone Number', phone);
  await press('Next');
  await answerQuestions();
  await enterOtp(platform, phone);
  await dismiss('Customer Registered Successfully');
});

test('questions that the platform refuses lead back to the form', async () => {
  await fillShortForm();
  platform.next('GetSecurityQuestions', { code: '900' });
  await press('Next');
  await dismiss(/Answer 900/);
  await expectFormAsItWas();
});

test('a lost answer to the registration is no success, and Next makes no second account', async () => {
  await fillShortForm();
  await press('Next');
  await answerQuestions();
  platform.next('SubscriberRegistration', { lost: true });
  await enterOtp(platform, phone);
  await dismiss(/could not learn/);
  const account = findPerson(platform.world, phone);
  await enterOtp(platform, phone);
  await dismiss(/has an account already/);
  expect(account).toBeDefined();
  expect(findPerson(platform.world, phone)).toBe(account);
});
