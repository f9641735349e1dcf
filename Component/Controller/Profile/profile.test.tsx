import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { logIn } from '@/Component/Controller/AccountAccess/login/login';
import { CurrentUserPhone, setAppUserType } from '@/core/account/session';
import * as config from '@/core/config';
import { checkUserinfo, get_PersonalInfo, get_ProfilePicture } from '@/core/data/database';
import { AppUserTypeEnum } from '@/core/enums';
import { resetTo } from '@/core/navigation';
import { AESEncoder } from '@/core/wire/native';
import type { PickedFile } from '@/device/picking/pickerTypes';
import { phone, withRules } from '@/sandbox/accounts/fields';
import { kinds, type Person } from '@/sandbox/world/people';
import {
  arriveAt,
  backWhileWaiting,
  choose,
  dismiss,
  expectNoAlert,
  fillIn,
  openField,
  openHome,
  openRoute,
  pick,
  pickDate,
  press,
  pressBackKey,
  see,
  settle,
  tick,
  type,
  where,
} from '@/tests/app';
import { edit, finish, seeChosen, turnTo } from '@/tests/forms';
import { setOnline } from '@/tests/phone/network';
import { fileNamed, willPick } from '@/tests/phone/pickers';
import { holdAnswerTo, holdNextAnswer, type Platform, signIn, startPhone } from '@/tests/platform';

const SAVED = 'Profile Updated Successfully';

let platform: Platform;
let awa: Person;

beforeEach(async () => {
  setAppUserType(AppUserTypeEnum.none); // the test before may have been another build's
  platform = await startPhone();
  awa = platform.people.awa;
});

async function openEditor(person = awa) {
  await openHome(platform, person);
  await openRoute('MyAccount');
  await edit();
  await arriveAt('MyAccountEdit');
}

async function save() {
  await finish();
  await dismiss(SAVED);
}

/** The picture in the field of that name, if one is drawn. */
const idPhoto = async () =>
  (await screen.findByLabelText('ID Photo')).queryAll((part) => part.type === 'Image')[0];

test.each([
  ['awa', 'SubscriberUpdation'],
  ['ibra', 'ResellerUpdation'],
  ['demba', 'ASRUpdation'],
  ['pape', 'MerchantUpdation'],
  ['khady', 'MerchantTerminalUpdation'],
  ['cheikh', 'CocUpdation'],
  ['malick', 'CocUserUpdation'],
  ['modou', 'BankUpdation'],
  ['abdou', 'BankASRUpdation'],
] as const)('%s changes nothing, and %s carries what was stored', async (name, update) => {
  const me = platform.people[name];
  jest.replaceProperty(config, 'AccessType', kinds[me.kind].userType);
  const before = structuredClone([platform.people, platform.world.documents]);
  await openEditor(me);
  await save();

  expect(platform.received(update)).toHaveLength(1);
  expect([platform.people, platform.world.documents]).toEqual(before);
});

test('an assistant whose profile was lost at the login does not save as the owner', async () => {
  jest.replaceProperty(config, 'AccessType', '1');
  platform.next('GetResellerPersonalInfo', { lost: true });
  await openEditor(platform.people.demba);
  await save();

  expect(platform.received('ASRUpdation')).toHaveLength(1);
});

test('a terminal cannot save its profile under the number of another', async () => {
  jest.replaceProperty(config, 'AccessType', '3');
  const Field = [withRules(phone, { IsEditable: 'Yes' })];
  platform.next('GetMerchantTreeProfileFields', { members: { GeneralProfileFieldList: [{ Field }] } });
  await openEditor(platform.people.khady);
  expect(screen.getByLabelText('Phone Number')).toBeDisabled();
});

test('a refusal without a seal tells its reason, and a save counts though the reload fails', async () => {
  await openEditor();
  platform.next('SubscriberUpdation', { code: '417', description: 'Email already in use', plain: true });
  await finish();
  await dismiss(/Email already in use/);

  await edit();
  platform.next('GetSubscriberPersonalInfo', { lost: true });
  await finish();
  await dismiss(SAVED);
  await dismiss(/Something went wrong/);
  await press('TRY AGAIN');
  await see('Awa');
  expect(where()).toBe('MyAccount');
});

test('whoever leaves the waiting page after a lost save sees no old values, and finds the typing again', async () => {
  await openEditor();
  await type('First Name', 'Hawa');
  platform.next('SubscriberUpdation', { code: '500', lost: true }); // it never arrived
  const arrive = holdAnswerTo(platform, 'GetSubscriberPersonalInfo');
  await finish();
  await dismiss(/could not learn/);
  await arriveAt('MyAccount');
  await backWhileWaiting();
  expect(screen.queryByText('Awa')).toBeNull();
  expect(screen.getByRole('button', { name: 'EDIT' })).toBeDisabled();
  arrive();
  await see('Awa');
  await edit();
  expect(await screen.findByLabelText('First Name')).toHaveDisplayValue('Hawa');
  await expectNoAlert();
});

test('the late profile of an earlier save takes nothing back from a later one', async () => {
  await openEditor();
  await type('First Name', 'Hawa');
  const arrive = holdAnswerTo(platform, 'GetSubscriberPersonalInfo');
  await save();
  await arriveAt('MyAccount');
  await backWhileWaiting();
  await pressBackKey();
  await openRoute('MyAccount');
  await edit();
  await type('Last Name', 'Sow');
  await save();
  await see('Sow');
  arrive();
  await settle();
  expect(get_PersonalInfo()[0]?.GeneralInfo).toContain('Sow');

  await edit();
  await save();
  expect(awa.general).toMatchObject({ FirstName: 'Hawa', LastName: 'Sow' });
});

test('an enterprise is told that it has no profile here', async () => {
  jest.replaceProperty(config, 'AccessType', '5');
  await openHome(platform, platform.people.aliou);
  await openRoute('MyAccount');
  await dismiss(/Service is Unavailable/);
  expect(where()).toBe('HomeScreen');
});

test('every kind of field can be changed or cleared, and the view shows what was saved', async () => {
  await openEditor();
  await type('Last Name', '');
  await pickDate('DOB', '1990-02-28');
  await turnTo('Address 1');
  await type('Address 1', 'Mum & Dad + 50%');
  await choose('ID Proof Type', 'National ID');
  await pick('Male');
  await turnTo('Languages');
  await choose('Source of Income', 'Trade');
  await openField('Languages');
  for (const name of [/French/, /English/]) await tick(name);
  await press('CONFIRM');
  await turnTo('Last Visit');
  await pickDate('Last Visit', '2024-05-10 14:35');
  await save();

  expect(awa.general).toMatchObject({
    LastName: '',
    DOB: '1990-02-28',
    Address1: 'Mum & Dad + 50%',
    IDProofTypeID: '1',
    Gender: 'M',
  });
  expect(awa.categories).toMatchObject({
    1: { Income: '2', Languages: '{"1":"1","5":"5"}' },
    2: { VisitedAt: '2024-05-10 14:35' },
  });
  expect(awa.categories[1]).not.toHaveProperty('other_Income');
  await see('NA', 'Mum & Dad + 50%', 'National ID', 'Trade', 'English, Bambara');
});

test('a wrong value is named, and its page stays', async () => {
  await openEditor();
  expect(screen.getByLabelText('Phone Number')).toBeDisabled();
  await turnTo('Monthly Turnover');
  await fillIn({ 'Monthly Turnover': '1x50', 'Years in Business': '12abc' });
  await press('Next');
  await dismiss('Write the turnover with two decimals, or none');
  await type('Monthly Turnover', '50');
  await press('Next');
  await dismiss('Invalid Input Years in Business');
  expect(screen.getByLabelText('Monthly Turnover')).toHaveDisplayValue('50');
});

test('leaving without saving changes nothing but a newly picked picture', async () => {
  await openEditor();
  await type('First Name', 'Eve');
  willPick(fileNamed('me.png'));
  await press('Select Profile Picture');
  await press('Camera');
  await pressBackKey();

  await arriveAt('MyAccount');
  expect(screen.getByText('Awa')).toBeOnTheScreen();
  expect(screen.queryByText('Eve')).toBeNull();
  expect(get_ProfilePicture()).toBe(fileNamed('me.png').base64);
  expect(platform.received('SubscriberUpdation')).toEqual([]);
});

test('a new country asks for a new map code', async () => {
  await openEditor();
  await turnTo('Country');
  await choose('Map Code', 'Plateau');
  await choose('Country', 'Mali');
  await press('Next');
  await dismiss('Invalid Input Map Code');
  await choose('State', 'Kayes');
  await choose('Map Code', 'Kita');
  await screen.findByText('93000');
  await save();
  expect(awa.general.MapCodeID).toBe('221');
});

test('the form waits for a document that is being read, and sends it with the others', async () => {
  let arrive: (file: PickedFile) => void;
  await openEditor();
  await press('Cancel ID Photo');
  willPick(fileNamed('new.png'));
  await press(/Gallery/);
  await turnTo('Proof of Address');
  await press('Cancel Proof of Address');
  willPick(new Promise((resolve) => (arrive = resolve)));
  await press(/Document/);
  for (const name of ['Back', 'Finish']) await screen.findByRole('button', { name, disabled: true });
  await act(async () => arrive(fileNamed('new.pdf')));
  await save();

  expect(awa).toMatchObject({
    general: { 21: { FileName: 'new.png' } },
    categories: { 2: { 22: 'new.pdf' } },
  });
  expect(platform.received('SubscriberUpdation')[0]?.FileData).toEqual({
    0: { 21: fileNamed('new.png').base64 },
    2: { 22: fileNamed('new.pdf').base64 },
  });
});

test('the waiting page is there before a large form is sealed, which holds up a phone for seconds', async () => {
  await openEditor();
  await press('Cancel ID Photo');
  willPick(fileNamed('large.png', 'x'.repeat(100_000)));
  await press(/Gallery/);
  await screen.findByText('large.png');
  const { encrypt } = AESEncoder;
  const isWaiting: boolean[] = [];
  jest.spyOn(AESEncoder, 'encrypt').mockImplementation((text, ...keys) => {
    if (text.length > 100_000) isWaiting.push(screen.queryByText(/^Please Wait/) !== null);
    return encrypt(text, ...keys);
  });
  await save();
  expect(isWaiting).toEqual([true]);
});

test('the form goes on after a picker that gave nothing, and in another visit after a file that never came', async () => {
  await openEditor();
  await press('Cancel ID Photo');
  await press(/Gallery/);
  await screen.findByRole('button', { name: 'Next', disabled: false });
  willPick(new Promise(() => {}));
  await press(/Gallery/);
  await screen.findByRole('button', { name: 'Next', disabled: true });
  await pressBackKey();
  await edit();
  expect(await screen.findByRole('button', { name: 'Next', disabled: false })).toBeOnTheScreen();
});

test('a document that was replaced under its old name is fetched anew, though the old one could not be drawn', async () => {
  await openHome(platform, awa);
  await openRoute('MyAccount');
  const before = (await idPhoto())!;
  const { uri } = before.props.source;
  await fireEvent(before, 'error');
  await edit();
  expect((await idPhoto())?.props.source.uri).toBe(uri);
  await press('Cancel ID Photo');
  willPick(fileNamed('id-card.png', 'new'));
  await press(/Gallery/);
  await save();
  await waitFor(async () => expect(await idPhoto()).toBeDefined());
  const after = (await idPhoto())?.props.source.uri;
  expect(after).not.toBe(uri);
  expect(await (await fetch(after)).text()).toBe('new');
});

test('of two profile pictures the later choice stays, however late the other is read', async () => {
  const arrivals: ((file?: PickedFile) => void)[] = [];
  await openEditor();
  for (let count = 0; count < 3; count++) {
    willPick(new Promise((resolve) => arrivals.push(resolve)));
    await press('Select Profile Picture');
    void press('Camera'); // done only when the picture is there
    await waitFor(() => expect(screen.queryByText('Camera')).toBeNull());
  }
  const [first, second, cancelled] = arrivals;
  await act(async () => cancelled?.());
  await act(async () => second?.(fileNamed('second.png')));
  await act(async () => first?.(fileNamed('first.png')));
  expect(get_ProfilePicture()).toBe(fileNamed('second.png').base64);
});

test('a picture that is read late reaches nobody else', async () => {
  const { moussa } = platform.people;
  await signIn(platform, moussa);
  await openEditor();
  let arrive: (file: PickedFile) => void;
  willPick(new Promise((resolve) => (arrive = resolve)));
  await press('Select Profile Picture');
  void press('Camera');
  await waitFor(() => expect(screen.queryByText('Camera')).toBeNull());
  await act(async () => {
    resetTo('LoginScreen');
    await logIn(moussa.phone, '135790');
    resetTo('DrawerStack');
  });
  await act(async () => arrive(fileNamed('awa.png')));
  expect([CurrentUserPhone, get_ProfilePicture()]).toEqual([moussa.phone, '']);
});

test('lists that fail together are one warning, and cost no stored value', async () => {
  const before = structuredClone(awa);
  await openEditor();
  setOnline(false);
  await turnTo('Country');
  await dismiss(/No internet/);
  await settle();
  expect(screen.queryByText(/No internet/)).toBeNull();
  setOnline(true);
  await save();
  expect(awa).toEqual(before);
});

test('a list that failed is asked for again when its field is opened', async () => {
  await openEditor();
  setOnline(false);
  await turnTo('Country');
  await dismiss(/No internet/);
  setOnline(true);
  await choose('ID Proof Type', 'National ID');
  await choose('Country', 'Mali');
  await choose('State', 'Kayes');
  expect(platform.received('GetCountryList')).toHaveLength(2); // the view's, and this one
});

test('a phone that is no longer registered leads to the login, though the list that says so is not wanted any more', async () => {
  await openEditor();
  await turnTo('Country');
  await seeChosen('Map Code', 'Medina');
  platform.next('GetStateList', { code: '105', description: 'Inactive terminal' });
  const arrive = holdNextAnswer();
  await choose('Country', 'Mali');
  await pressBackKey();
  await arriveAt('MyAccount');
  arrive();
  await dismiss('105\nInactive terminal');
  await arriveAt('LoginScreen');
  expect(checkUserinfo()).toBe(false);
});

test('an empty file is no document', async () => {
  await openEditor();
  await press('Cancel ID Photo');
  willPick(fileNamed('empty.pdf', ''));
  await press(/Document/);
  await settle();
  expect(screen.queryByRole('button', { name: 'Cancel ID Photo' })).toBeNull();
});

test('a country whose states failed is unchosen, and picking it again asks again', async () => {
  await openEditor();
  await turnTo('Country');
  await seeChosen('Map Code', 'Medina');
  platform.next('GetStateList', { code: '999', description: 'Not now' });
  await choose('Country', 'Mali');
  await dismiss('999\nNot now');
  await seeChosen('Country', '');
  await choose('Country', 'Mali');
  await choose('State', 'Bamako');
  expect(platform.received('GetStateList').map(({ CountryID }) => CountryID)).toEqual(['1', '2', '2']);
});

test('the update is sent once, whatever is pressed while its answer is awaited', async () => {
  await openEditor();
  await turnTo('Last Visit');
  await settle(); // for the lists of the pages that were passed
  const arrive = holdNextAnswer();
  await press('Finish');
  await backWhileWaiting();
  screen.getByText(/^Please Wait/);
  await press('Finish');
  arrive();
  await dismiss(SAVED);
  expect(platform.received('SubscriberUpdation')).toHaveLength(1);
});
