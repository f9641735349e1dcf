import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { getAgentPersonalInfoResponse } from '@/core/account/profile';
import { MenuEnum } from '@/core/enums';
import type { RouteName } from '@/core/routes';
import { findPerson, type Person } from '@/sandbox/world/people';
import { profileOf } from '@/sandbox/world/profiles';
import {
  arriveAt,
  backWhileWaiting,
  choose,
  chooseAll,
  dismiss,
  fillIn,
  openField,
  openHome,
  openRoute,
  pick,
  pickDate,
  press,
  settle,
  skip,
  type,
  where,
} from '@/tests/app';
import { pageBack } from '@/tests/forms';
import { attach, chooseWhereAndWho } from '@/tests/newAccounts';
import { setOnline } from '@/tests/phone/network';
import { fileNamed } from '@/tests/phone/pickers';
import { holdNextAnswer, type Platform, startPhone } from '@/tests/platform';

const phone = '779000001';
const photo = fileNamed('id.png');

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.omar);
});

const recordOf = (person: Person) =>
  getAgentPersonalInfoResponse({
    ...profileOf(person, platform.world),
    ResponseCode: '000',
    ResponseDescription: '',
    outcome: 'answered',
  });

/** The screens are the same in every build, so the platform is told that this phone is the creator's. */
async function openAs(creator: Person, route: RouteName, params?: object) {
  for (const terminal of Object.values(platform.world.terminals)) terminal.phone = creator.phone;
  await openRoute(route, { MyAccountAgentInfo: recordOf(creator), ...params });
}

const created = () => findPerson(platform.world, phone);
const isShown = (label: string) => screen.queryByLabelText(label) !== null;

/** Fills the general pages of any business, with KYC, and stops on the page after them. */
async function fillBusiness(segment?: string) {
  await fillIn({ 'First Name': 'Nafi', 'Phone Number': phone });
  const name = screen.queryByLabelText(/(Account|Merchant) Name$/);
  if (name) await fireEvent.changeText(name, 'Nafi & Co');
  await press('Next');
  if (segment) await choose('Retail Segment', segment);
  await chooseWhereAndWho();
  await attach('ID Photo', photo);
  await press('Next');
}

async function finish() {
  await type('Years in Business', '7');
  await press('Next');
  await press('Finish');
  await dismiss(/Created Successfully$/);
  await arriveAt('HomeScreen');
}

const under = (level: string, profile: string) => ({
  'Tree Category': level,
  'Tree Profile': profile,
  'KYC Status': 'Full KYC',
});
const atopOf = (tree: string, profile: string) => ({
  'Tree Name': tree,
  'Tree Profile': profile,
  'KYC Status': 'Full KYC',
});

interface Case {
  route: RouteName;
  params?: object;
  by: string;
  choices: Record<string, string>;
  /** One of the list that the form has to offer. */
  segment: string;
  stands: Partial<Person>;
}

const cases: Record<string, Case> = {
  'child agent': {
    route: 'ChildAgentCreation',
    by: '771000001',
    choices: under('Street', 'Agent'),
    segment: 'Kiosk',
    stands: { kind: 'agent', parent: '771000001', tree: '1', level: 2, profile: '11' },
  },
  'child merchant': {
    route: 'ChildMerchantCreation',
    by: '773000001',
    choices: under('Store', 'Merchant branch'),
    segment: 'Pharmacy',
    stands: { kind: 'merchant', parent: '773000001', tree: '3', level: 3, profile: '32' },
  },
  'child bank': {
    route: 'ChildBankCreation',
    by: '776000001',
    choices: under('Branch', 'Bank branch'),
    segment: 'Microfinance',
    stands: { kind: 'bank', parent: '776000001', tree: '6', level: 2, profile: '61' },
  },
  COC: {
    route: 'COCCreation',
    by: '774000001',
    choices: under('Local Office', 'Branch point'),
    segment: 'Town Office',
    stands: { kind: 'coc', parent: '774000001', tree: '4', level: 2, profile: '41' },
  },
  'root agent': {
    route: 'RootAgentAndBankCreation',
    params: { menuEnum: MenuEnum.RootAgent },
    by: '774000001',
    choices: atopOf('Upriver Agents', 'Distributor'),
    segment: 'Kiosk',
    stands: { kind: 'agentChanel', parent: undefined, tree: '11', level: 1, profile: '14' },
  },
  'root merchant': {
    route: 'RootMerchantCreation',
    by: '774000001',
    choices: atopOf('Independent Shops', 'Single merchant'),
    segment: 'Pharmacy',
    stands: { kind: 'merchantTopLast', parent: undefined, tree: '13', level: 1, profile: '33' },
  },
  'root bank': {
    route: 'RootAgentAndBankCreation',
    params: { menuEnum: MenuEnum.RootBank },
    by: '774000001',
    choices: atopOf('Savings Banks', 'Savings bank'),
    segment: 'Microfinance',
    stands: { kind: 'bank', parent: undefined, tree: '16', level: 1, profile: '64' },
  },
  ASR: {
    route: 'ASRCreation',
    by: '771000001',
    choices: { 'Assistant Role': 'Management', 'Account Type': 'Assistant' },
    segment: 'Kiosk',
    stands: { kind: 'agentChanelASR', parent: '771000001', profile: '10', role: '0', accountType: 'S' },
  },
  'COC user': {
    route: 'COCUserCreation',
    by: '774000002',
    choices: { 'User Role': 'Both', 'Account Type': 'User' },
    segment: 'Kiosk',
    stands: { kind: 'cocASR', parent: '774000002', profile: '41', role: '2', accountType: 'U' },
  },
  'bank ASR': {
    route: 'BankASRCreation',
    by: '776000001',
    choices: { 'Assistant Role': 'Transaction', 'Account Type': 'User' },
    segment: 'Kiosk',
    stands: { kind: 'bankChanelASR', parent: '776000001', profile: '60', role: '1', accountType: 'U' },
  },
  terminal: {
    route: 'TerminalCreation',
    by: '773000003',
    choices: {},
    segment: 'Pharmacy',
    stands: { kind: 'merchantTerminal', parent: '773000003', profile: '32', accountType: 'U' },
  },
};

function expectFilledIn(stands: Partial<Person>) {
  expect(created()).toMatchObject({
    ...stands,
    kycStatus: '2',
    general: { FirstName: 'Nafi', MapCodeID: '112', IDProofTypeID: '2', '21': { FileName: 'id.png' } },
    categories: { '1': { Years: '7' } },
  });
  expect(Object.values(platform.world.documents)).toContain(photo.base64);
}

test.each(Object.entries(cases))('a new %s stands where it was put, with what was typed', async (_, one) => {
  await openAs(findPerson(platform.world, one.by)!, one.route, one.params);
  await chooseAll(one.choices);
  await fillBusiness(one.segment);
  await finish();
  expectFilledIn(one.stands);
});

test('a form that no choice leads to can be asked for again when it has failed to load', async () => {
  platform.next('GetMerchantTreeProfileFields', { lost: true });
  await openAs(findPerson(platform.world, '773000003')!, 'TerminalCreation');
  await dismiss(/went wrong/);
  await press('TRY AGAIN');
  expect(await screen.findByLabelText('First Name')).toBeOnTheScreen();
});

test('an enterprise of the first type, whose number is 0, gets a profile of that type', async () => {
  await openAs(platform.people.astou, 'EnterpriseOnboarding');
  await choose('Profile', 'Enterprise Collection');
  await waitFor(() => expect(screen.getAllByLabelText('Profile')).toHaveLength(2));
  await fireEvent.press(screen.getAllByLabelText('Profile')[1]!);
  await pick('Biller');
  await choose('KYC Type', 'Full KYC');
  await fillBusiness('Utility');
  await finish();
  expectFilledIn({ kind: 'enterprise', profile: '51' });
});

test('a customer is created with a number from the second page, and a category by its label', async () => {
  await openRoute('CustomerOnboarding');
  await chooseAll({ Profile: 'Trader', 'KYC Type': 'Full KYC', 'Retail Segment': 'Cloth' });
  await type('First Name', 'Nafi');
  await pickDate('DOB', '1990-07-05');
  await press('Next');
  await type('Phone Number', `221${phone}`);
  await chooseWhereAndWho();
  await attach('ID Photo', photo);
  await press('Next');
  await dismiss('Invalid Input Phone Number');
  await type('Phone Number', phone);
  await press('Next');
  await finish();
  expectFilledIn({ kind: 'subscriber', profile: '3' });
  expect(created()?.general).toMatchObject({ CategoryID: 'Cloth', DOB: '1990-07-05' });
  expect(platform.received('GetCategoryList')).toEqual([]);
});

test.each([
  ['at the top', '1', ['Area', 'Store']],
  ['at the bottom', '3', []],
  ['without a level', '', ['Head Office', 'Area', 'Store']],
])('the levels below a parent %s', async (_, TreeNodeLevel, levels) => {
  await openRoute('ChildMerchantCreation', {
    MyAccountAgentInfo: { ...recordOf(platform.people.aida), TreeNodeLevel },
  });
  await settle();
  await openField('Tree Category');
  for (const name of levels) await screen.findByRole('radio', { name });
  expect(screen.queryAllByRole('radio')).toHaveLength(levels.length);
});

test('Next names the first choice that is missing, and sends nothing without a form', async () => {
  await openAs(platform.people.omar, 'ChildAgentCreation');
  for (const [choice, option] of Object.entries(under('Street', 'Agent'))) {
    await press('Next');
    await dismiss(`Select ${choice}`);
    platform.next('GetResellerTreeProfileFields', {
      members: { GeneralProfileFieldList: [], ProfileFieldList: [] },
    });
    await choose(choice, option);
  }
  await press('Next');
  await settle();
  expect(platform.received('ResellerCreation')).toEqual([]);
});

test('another KYC status starts an empty form, whichever answer comes last', async () => {
  await openAs(platform.people.omar, 'ChildAgentCreation');
  await chooseAll(under('Street', 'Agent'));
  await fillBusiness();
  await pageBack();
  await pageBack();
  const arrive = holdNextAnswer();
  await choose('KYC Status', 'Medium KYC');
  await settle();
  await choose('KYC Status', 'Non KYC');
  expect(await screen.findByLabelText('First Name')).toHaveDisplayValue('');
  await fillIn({ 'Reseller Account Name': 'Kiosk 9', 'First Name': 'Sira', 'Phone Number': phone });
  arrive();
  await settle();
  await press('Finish');
  await dismiss('Agent Created Successfully');
  const [{ KycStatus, GeneralInfo, ResellerAccountInfo, FileData } = {}] =
    platform.received('ResellerCreation');
  expect({ KycStatus, GeneralInfo, ResellerAccountInfo, FileData }).toEqual({
    KycStatus: '0',
    GeneralInfo: { 0: { ResellerName: 'Kiosk 9', FirstName: 'Sira', Phone: phone, Email: '', Address1: '' } },
    ResellerAccountInfo: {},
    FileData: {},
  });
});

test('another role keeps what was typed, and another account type brings another form', async () => {
  await openAs(platform.people.omar, 'ASRCreation');
  await chooseAll({ 'Account Type': 'Assistant', 'Assistant Role': 'Both' });
  await type('First Name', 'Nafi');
  await choose('Assistant Role', 'Management');
  expect(screen.getByLabelText('First Name')).toHaveDisplayValue('Nafi');
  await choose('Account Type', 'User');
  await screen.findByLabelText('Counter');
  expect(isShown('Staff Number')).toBe(false);
  expect(screen.getByLabelText('First Name')).toHaveDisplayValue('');
  expect(screen.getByRole('combobox', { name: 'Assistant Role' })).toHaveAccessibilityValue({
    text: 'Management',
  });
});

/** Picks an option without a network, and again with one. */
async function pickTwice(field: string, option: string) {
  await openField(field);
  const offered = await screen.findByRole('radio', { name: option });
  setOnline(false);
  await fireEvent.press(offered);
  await dismiss(/No internet connection/);
  setOnline(true);
  await choose(field, option);
}

test('a list that failed offline comes with the next press or pick, and nothing typed is lost', async () => {
  setOnline(false);
  await openRoute('CustomerOnboarding');
  await dismiss(/No internet connection/);
  setOnline(true);
  await pickTwice('Profile', 'Customer');
  await choose('KYC Type', 'Medium KYC');
  await fillIn({ 'First Name': 'Nafi', 'Phone Number': phone });
  await pickDate('DOB', '1990-07-05');
  await press('Next');
  await type('Address 1', '9 Harbour Road');
  await pickTwice('Country', 'Mali');
  await choose('State', 'Kayes');
  expect(screen.getByLabelText('Address 1')).toHaveDisplayValue('9 Harbour Road');
});

test.each([
  ['ChildAgentCreation', under('Street', 'Agent'), 'LoginScreen'],
  ['ASRCreation', { 'Assistant Role': 'Both', 'Account Type': 'User' }, 'ASRCreation'],
] as const)('an expired session at the map codes of %s', async (route, choices, then) => {
  await openAs(platform.people.omar, route);
  await chooseAll(choices);
  await fillIn({ 'First Name': 'Nafi', 'Phone Number': phone });
  if (isShown('Reseller Account Name')) await type('Reseller Account Name', 'Kiosk 9');
  await press('Next');
  platform.next('GetMapcodeList', { code: 'C03' });
  await chooseAll({ Country: 'Senegal', State: 'Dakar' });
  await dismiss(/C03/);
  await settle();
  expect(where()).toBe(then);
});

describe('Finish', () => {
  beforeEach(async () => {
    await openRoute('CustomerOnboarding');
    await chooseAll({ Profile: 'Customer', 'KYC Type': 'Non KYC' });
    await fillIn({ 'First Name': 'Nafi', 'Phone Number': phone });
  });

  test('keeps the form when a value is wrong or the number is taken', async () => {
    await type('Phone Number', '77');
    await press('Finish');
    await dismiss(/^Invalid.*Phone Number$/i);
    await type('Phone Number', '770000001');
    await press('Finish');
    await dismiss(/has an account already/);
    await type('Phone Number', phone);
    await press('Finish');
    await dismiss('Customer Created Successfully');
    expect(created()?.general.FirstName).toBe('Nafi');
  });

  test('sends one request in spite of the back key and a second tap, and tells what became of it', async () => {
    const button = screen.getByRole('button', { name: 'Finish' });
    const arrive = holdNextAnswer();
    await fireEvent.press(button);
    await backWhileWaiting();
    expect(screen.getByText(/^Please Wait/)).toBeOnTheScreen();
    skip(750);
    await fireEvent.press(button);
    arrive();
    await dismiss('Customer Created Successfully');
    expect(platform.received('SubscriberCreation')).toHaveLength(1);
  });

  test('claims no success for a lost answer, and repeats nothing by itself', async () => {
    platform.next('SubscriberCreation', { lost: true });
    await press('Finish');
    await dismiss(/could not learn/);
    await settle();
    expect(platform.received('SubscriberCreation')).toHaveLength(1);
    await press('Finish');
    await dismiss(/has an account already/);
    expect(where()).toBe('CustomerOnboarding');
  });
});
