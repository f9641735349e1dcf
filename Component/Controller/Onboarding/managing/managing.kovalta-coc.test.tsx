import { screen } from '@testing-library/react-native';

import type { AccountKindName } from '@/core/account/accountKinds';
import { CurrentUserPhone } from '@/core/account/session';
import { get_PersonalInfo } from '@/core/data/database';
import { phoneNumberChanged, store } from '@/core/data/store';
import { navigator } from '@/core/navigation';
import { address, firstName, mother, phone as phoneField, withRules } from '@/sandbox/accounts/fields';
import type { Person } from '@/sandbox/world/people';
import {
  arriveAt,
  backWhileWaiting,
  choose,
  dismiss,
  expectNoAlert,
  openField,
  openHome,
  openRoute,
  press,
  pressBackKey,
  see,
  settle,
  type,
  where,
} from '@/tests/app';
import { edit, finish, pageBack, seeChosen, turnTo } from '@/tests/forms';
import { setOnline } from '@/tests/phone/network';
import { holdAnswerTo, holdNextAnswer, type Platform, startPhone } from '@/tests/platform';

let platform: Platform;

beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.astou);
});

async function search(menuEnum: AccountKindName, { phone }: Pick<Person, 'phone'>, isFromCreation = false) {
  if (menuEnum === 'ManageCustomer') await openRoute('CustomerManagement', { isFromCreation });
  else await openRoute('SearchOnboardingUser', { menuEnum, isFromCreation });
  await type('Phone Number', phone);
  await press('SUBMIT');
}

async function changeAddress() {
  await edit();
  await turnTo('Address 1');
  await type('Address 1', '9 Quay Road');
  await finish();
}

const withNewAddress = (person: Person) => ({
  ...person,
  general: { ...person.general, Address1: '9 Quay Road' },
});

test.each([
  ['ManageAgent', 'ibra', 'Agent Upadated'],
  ['ManageASR', 'demba', 'Assistant Updated'],
  ['ManageMerchant', 'pape', 'Merchant Updated'],
  ['ManageTerminal', 'khady', 'Terminal Updated'],
  ['ManageCOC', 'cheikh', 'COC Upadated'],
  ['ManageCOCUser', 'malick', 'COC user Updated'],
  ['ManageBank', 'modou', 'Bank Upadated'],
  ['ManageBankASR', 'abdou', 'Assistant Updated'],
  ['ManageEnterprise', 'aliou', 'Enterprise Upadated'],
  ['ManageCustomer', 'awa', 'Customer Updated'],
  // A number under the other entry of its pair
  ['ManageCOCUser', 'cheikh', 'COC Upadated'],
  ['ManageMerchant', 'khady', 'Terminal Updated'],
  ['ManageAgent', 'demba', 'Assistant Updated'],
  ['ManageBankASR', 'modou', 'Bank Upadated'],
] as const)('%s finds %s, and a save changes one field of that account alone', async (kind, name, saved) => {
  const { people } = platform;
  const expected = structuredClone({ ...people, [name]: withNewAddress(people[name]) });
  const own = get_PersonalInfo();

  await search(kind, people[name]);
  await changeAddress();
  await dismiss(`${saved} Successfully`);

  expect(await screen.findByLabelText('Phone Number')).toHaveDisplayValue(people[name].phone);
  await screen.findByRole('button', { name: 'SUBMIT' });
  expect(people).toEqual(expected);
  expect([CurrentUserPhone, get_PersonalInfo()]).toEqual([people.astou.phone, own]);
});

test.each([
  ['the parent of a new account', 'ManageAgent', '771000001', true],
  ['an agent', 'ManageAgent', '771000001', false],
  ['a customer', 'ManageCustomer', '770000001', false],
  ['nobody', 'ManageAgent', '779999999', false],
] as const)(
  'once the number is corrected, a search that has found %s leads nowhere',
  async (_, kind, phone, isFromCreation) => {
    const arrive = holdNextAnswer();
    await search(kind, { phone }, isFromCreation);
    await backWhileWaiting();
    const route = where();
    await type('Phone Number', '771000002');
    arrive();
    await expectNoAlert();
    expect(where()).toBe(route);
  },
);

test('a number that is too long finds nobody', async () => {
  await search('ManageCustomer', { phone: '+221 770000001 0' });
  await dismiss('Please enter phone number');
  expect(platform.received('GetSubscriberPersonalInfo')).toEqual([]);
});

test('an update names its account although the field list has no phone number', async () => {
  const { malick } = platform.people;
  platform.next('GetCocTreeProfileFields', {
    members: { GeneralProfileFieldList: [{ Field: [address] }], ProfileFieldList: [] },
  });
  await search('ManageCOCUser', malick);
  await changeAddress();
  await dismiss('COC user Updated Successfully');
  expect(malick.general.Address1).toBe('9 Quay Road');
});

test.each([
  ['ManageCOCUser', 'malick', false],
  ['ManageCOC', 'cheikh', true],
] as const)(
  '%s: an editable number can be changed only where it does not name the account',
  async (kind, name, canChange) => {
    const Field = [withRules(phoneField, { IsEditable: 'Yes' })];
    platform.next('GetCocTreeProfileFields', { members: { GeneralProfileFieldList: [{ Field }] } });
    await search(kind, platform.people[name]);
    await edit();
    await screen.findByRole('button', { name: 'Next' });
    expect(screen.getByLabelText('Phone Number').props.editable).toBe(canChange);
  },
);

test.each([
  ['ManageCustomer', 'binta', 'GetSubscriberPersonalInfo', 'GetSubscriberProfileFieldList'],
  ['ManageCOCUser', 'malick', 'GetCocPersonalInfo', 'GetCocTreeProfileFields'],
] as const)(
  '%s: a record without a number is saved under the one that was searched for, whatever its rules',
  async (kind, name, record, fields) => {
    const person = platform.people[name];
    const Field = [firstName, withRules(phoneField, { IsEditable: 'Yes', MinLength: '10' })];
    platform.next(record, { members: { GeneralInfo: [{ FirstName: 'Old' }] } });
    platform.next(fields, { members: { GeneralProfileFieldList: [{ Field }], ProfileFieldList: [] } });
    await search(kind, person);
    await edit();
    await type('First Name', 'Renamed');
    expect(screen.getByLabelText('Phone Number')).toBeDisabled();
    await finish();
    await dismiss(/Updated Successfully/);
    expect(person.general).toMatchObject({ FirstName: 'Renamed', Phone: person.phone });
  },
);

test('nobody leaves the waiting page of a save', async () => {
  await search('ManageAgent', platform.people.ibra);
  await edit();
  await turnTo('Address 1');
  await seeChosen('Map Code', 'Medina');
  const arrive = holdNextAnswer();
  await finish();
  await backWhileWaiting();
  expect(screen.getByText(/^Please Wait/)).toBeOnTheScreen();
  arrive();
  await dismiss('Agent Upadated Successfully');
});

test('on a page that opened offline, a press on a list asks for it again', async () => {
  await search('ManageAgent', platform.people.ibra);
  await edit();
  await screen.findByLabelText('First Name');
  setOnline(false);
  await turnTo('Country');
  await dismiss(/No internet connection/);
  await seeChosen('Map Code', 'Medina');

  await openField('Country');
  await dismiss(/No internet connection/);
  expect(screen.getByRole('combobox', { name: 'Country' })).not.toBeExpanded();

  setOnline(true);
  await choose('Map Code', 'Plateau');
  await seeChosen('Country', 'Senegal');
  await seeChosen('State', 'Dakar');
  await choose('ID Proof Type', 'National ID');
});

test.each([
  ['ManageAgent', 'omar', 'ChildAgentCreation'],
  ['ManageMerchant', 'aida', 'ChildMerchantCreation'],
  ['ManageBank', 'sokhna', 'ChildBankCreation'],
] as const)('%s finds %s as the parent of a new account', async (kind, name, route) => {
  await search(kind, platform.people[name], true);
  await arriveAt(route);
  expect(navigator.getCurrentRoute()?.params).toMatchObject({
    MyAccountAgentInfo: { WalletUserID: platform.people[name].id },
  });
});

test.each([
  ['blanks', '  ', () => {}, 'Please enter phone number'],
  ["a customer's number", '770000001', () => {}, 'There is no such account.'],
  ['no network', '771000002', () => setOnline(false), 'No internet connection available'],
  [
    'an unreadable answer',
    '771000002',
    () => platform.next('GetResellerPersonalInfo', { unreadable: '<html>' }),
    /went wrong/,
  ],
])('a search with %s says so, and the number stays', async (_, phone, trouble, message) => {
  trouble();
  await search('ManageAgent', { phone });
  await dismiss(message);
  expect(screen.getByLabelText('Phone Number')).toHaveDisplayValue(phone.trim());
});

test('a session that expires under the view is one warning, and then the login', async () => {
  for (const lookup of ['GetCountryList', 'GetCategoryList', 'GetIdProofType'])
    platform.next(lookup, { code: 'C03', description: 'Expired' });
  await search('ManageAgent', platform.people.ibra);
  await dismiss('C03\nExpired');
  await arriveAt('LoginScreen');
  await settle();
  expect(screen.queryByText(/Expired/)).toBeNull();
});

test('the view names what is stored as an id, and shows the id where its list fails', async () => {
  platform.next('GetCategoryList', { code: '999' });
  await search('ManageASR', platform.people.demba);
  await see('102', 'Passport', 'Medina', 'Old Town', 'id-card.png', 'Boat hire', 'French, Bambara');
  await settle();
  expect(screen.queryByText('Warning')).toBeNull();
});

test("a customer's view fills every general group, and asks for no categories", async () => {
  const GeneralProfileFieldList = [
    { Name: 'Person', Field: [firstName, { Key: 'CategoryID', FieldType: 'Dropdown' }] },
    { Name: 'Family', Field: [mother] },
  ];
  platform.next('GetSubscriberProfileFieldList', { members: { GeneralProfileFieldList } });
  await search('ManageCustomer', platform.people.awa);
  await see('Person', 'Awa', 'Family', 'Aminata');
  await edit();
  await arriveAt('CustomerEdit');
  expect(platform.received('GetCategoryList')).toEqual([]);
});

test('without a field list there is nothing to edit', async () => {
  platform.next('GetResellerTreeProfileFields', { code: '999', description: 'Not now' });
  await search('ManageAgent', platform.people.ibra);
  await dismiss('999\nNot now');
  expect(screen.getByRole('button', { name: 'EDIT' })).toBeDisabled();
});

test('the back key closes one screen at a time, and typing outlasts the editor but not the view', async () => {
  await search('ManageCustomer', platform.people.moussa);
  await edit();
  await type('First Name', 'Typed');
  store.dispatch(phoneNumberChanged('770000009'));
  await pressBackKey();
  await screen.findByText('Moussa');
  expect(store.getState().kycdetail.number).toBe('');
  await pressBackKey();
  await arriveAt('CustomerManagement');

  await press('SUBMIT');
  await edit();
  expect(await screen.findByLabelText('First Name')).toHaveDisplayValue('Moussa');
});

test.each([
  ['is refused', { code: '999' }, /Answer 999/, '4 Market Street'],
  ['is refused without a seal', { code: '417', plain: true }, /Answer 417/, '4 Market Street'],
  ['loses its answer', { lost: true }, /could not learn/, '9 Quay Road'],
])(
  'after an update that %s, the view is true and EDIT brings the typing back',
  async (_, trouble, reason, stored) => {
    const { ibra } = platform.people;
    platform.next('ResellerUpdation', trouble);
    await search('ManageAgent', ibra);
    await changeAddress();
    await see('Warning');
    await dismiss(reason);
    await arriveAt('EntityInfoView');
    await screen.findByText(stored);

    await edit();
    await finish();
    await dismiss('Agent Upadated Successfully');
    expect(ibra.general.Address1).toBe('9 Quay Road');
  },
);

test.each([
  ['ManageAgent', 'ibra', 'ResellerUpdation'],
  ['ManageCustomer', 'awa', 'SubscriberUpdation'],
] as const)(
  'for %s, typing outlives a lost save and the dead network after it',
  async (kind, name, update) => {
    await search(kind, platform.people[name]);
    platform.next(update, { code: '500', lost: true }); // it never arrived
    await changeAddress();
    await screen.findByText(/could not learn/);
    setOnline(false);
    await press('OK');
    if (kind === 'ManageCustomer') await pressBackKey();
    await dismiss(/internet/i);
    await settle();
    await press('TRY AGAIN');
    await dismiss(/internet/i);
    setOnline(true);
    await press('TRY AGAIN');
    await edit();
    await turnTo('Address 1');
    expect(screen.getByLabelText('Address 1')).toHaveDisplayValue('9 Quay Road');
  },
);

test("a customer's view is true after an update whose answer was lost", async () => {
  platform.next('SubscriberUpdation', { lost: true });
  await search('ManageCustomer', platform.people.awa);
  await changeAddress();
  await dismiss(/could not learn/);
  await pressBackKey();
  await arriveAt('CustomerAccountInfo');
  await see('9 Quay Road');
});

test("a customer's form stays filled when it is refused", async () => {
  const { awa, moussa } = platform.people;
  await search('ManageCustomer', awa);
  await edit();
  await type('First Name', 'Hawa');
  await turnTo('Email');
  await type('Email', String(moussa.general.Email));
  await finish();
  await dismiss(/Another account has this e-mail address/);
  await pageBack();
  await pageBack();
  await type('Email', 'hawa@example.com');
  await finish();
  await dismiss('Customer Updated Successfully');

  expect(awa.general).toMatchObject({ FirstName: 'Hawa', Email: 'hawa@example.com' });
  expect(platform.received('SubscriberUpdation')[1]).toMatchObject({
    UserType: '4',
    TerminalInfo: expect.any(String),
  });
});

test('the stored state and map code belong to the stored country, however late their lists come', async () => {
  await search('ManageCustomer', platform.people.awa);
  await screen.findByText('Medina');
  await edit();
  await screen.findByLabelText('First Name');
  const arrive = holdAnswerTo(platform, 'GetStateList');
  await turnTo('Country');
  await choose('Country', 'Mali');
  arrive();
  await settle();
  await seeChosen('State', '');
  await press('Next');
  await dismiss('Invalid Input Map Code');
  await choose('State', 'Bamako');

  await choose('Country', 'Senegal');
  await seeChosen('State', 'Dakar');
  await seeChosen('Map Code', 'Medina');
  expect(platform.received('GetMapcodeList')).not.toContainEqual(
    expect.objectContaining({ CountryCode: 'MLI', CountryStateID: '11' }),
  );
});
