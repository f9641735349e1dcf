import { fireEvent, screen } from '@testing-library/react-native';

import { findPerson } from '@/sandbox/world/people';
import {
  arriveAt,
  backWhileWaiting,
  choose,
  chooseAll,
  dismiss,
  enterOtp,
  fillIn,
  openApp,
  press,
  settle,
  type,
  where,
} from '@/tests/app';
import { agreeToTerms, attach, chooseWhereAndWho } from '@/tests/newAccounts';
import { setOnline } from '@/tests/phone/network';
import { fileNamed } from '@/tests/phone/pickers';
import { holdNextAnswer, type Platform, startPhone } from '@/tests/platform';

const phone = '779000001';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openApp();
  await fireEvent.press(await screen.findByText('REGISTER'));
  await arriveAt('MerchantSelfsignup');
});

async function fillFirstPage(kycStatus: string, number = phone) {
  await chooseAll({
    'Tree Name': 'Independent Shops',
    'Tree Profile': 'Market stall',
    'KYC Status': kycStatus,
  });
  await fillIn({ 'Merchant Name': 'Fresh Fish', 'First Name': 'Nafi', 'Phone Number': number });
}

test('a merchant is registered at the top of the chosen tree, without questions', async () => {
  const photo = fileNamed('id.png');
  await fillFirstPage('Medium KYC');
  await press('Next');
  await choose('Retail Segment', 'Restaurant');
  await attach('ID Photo', photo);
  await chooseWhereAndWho();
  await press('Next');
  await type('Years in Business', '7');
  await agreeToTerms();
  await press('Next');
  await arriveAt('OTPScreen');
  await enterOtp(platform, phone);
  await dismiss('Customer Registered Successfully');
  await arriveAt('LoginScreen');

  const filledIn = {
    TreeID: '13',
    TreeNodeLevel: '1',
    TreeProfileID: '35',
    KycStatus: '1',
    UserType: '3',
    MerchantAccountInfo: { 1: { Years: '7' } },
    GeneralInfo: { 0: { MerchantName: 'Fresh Fish', CategoryID: '303' } },
    FileData: { 0: { 21: photo.base64 } },
  };
  expect(platform.received('GenerateRegistrationOtp')).toMatchObject([{ ...filledIn, Phone: phone }]);
  expect(platform.received('SelfRegistration')).toMatchObject([filledIn]);
  expect(findPerson(platform.world, phone)).toMatchObject({ kind: 'merchantTopLast', profile: '35' });
});

test('another tree empties what follows it', async () => {
  await fillFirstPage('Non KYC');
  await choose('Tree Name', 'Chain Stores');
  await settle();
  expect(screen.queryByLabelText('KYC Status')).toBeNull();
  expect(screen.queryByLabelText('First Name')).toBeNull();
  await press('Next');
  await dismiss('Select Tree Profile');
});

test('the form stays while the request for the password gets no answer, or is refused', async () => {
  await fillFirstPage('Non KYC', '773000001');
  await agreeToTerms();
  setOnline(false);
  await press('Next');
  await dismiss(/No internet connection/);
  setOnline(true);
  platform.next('GenerateRegistrationOtp', { lost: true });
  await press('Next');
  await dismiss(/Something went wrong/);
  expect(screen.getByLabelText('Merchant Name')).toHaveDisplayValue('Fresh Fish');
  await press('Next');
  await dismiss(/has an account already/);
  await type('Phone Number', phone);
  await press('Next');
  await arriveAt('OTPScreen');
});

test('nobody changes the form while its password is being asked for', async () => {
  await fillFirstPage('Non KYC');
  await agreeToTerms();
  const arrive = holdNextAnswer();
  await press('Next');
  await backWhileWaiting();
  expect(screen.getByText(/^Please Wait/)).toBeOnTheScreen();
  arrive();
  await arriveAt('OTPScreen');
});

test.each([
  ['625', 'LoginScreen'],
  ['105', 'LoginScreen'],
  ['900', 'MerchantSelfsignup'],
])('a list that is refused with %s ends at %s', async (code, route) => {
  platform.next('GetMerchantTreeProfileList', { code });
  await choose('Tree Name', 'Chain Stores');
  await dismiss(new RegExp(`Answer ${code}`));
  await settle();
  expect(where()).toBe(route);
});
