import { act, screen, waitFor } from '@testing-library/react-native';

import { FLAG_TO_ENCRYPT_QR } from '@/core/config';
import { EncryptedDataForQR_AND_NFCData } from '@/core/wire/bridge';
import type { PickedFile } from '@/device/picking/pickerTypes';
import { limitsOf } from '@/sandbox/accounts/children';
import {
  arriveAt,
  choose,
  dismiss,
  expectNoAlert,
  fillIn,
  openHome,
  pick,
  press,
  pressBackKey,
  pressKeys,
  tick,
  type,
  where,
} from '@/tests/app';
import { edit, pageBack } from '@/tests/forms';
import { setOnline } from '@/tests/phone/network';
import { fileNamed, pictureOf, willPick } from '@/tests/phone/pickers';
import { type Platform, startPhone } from '@/tests/platform';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
});

const daily = 'Daily Transaction Limit (USD)';
const weekly = 'Weekly Transaction Limit (USD)';
const childrenOf = (phone: string) => Object.values(platform.people).filter(({ parent }) => parent === phone);

async function openList(parent: 'awa' | 'moussa') {
  await openHome(platform, platform.people[parent]);
  await press('Menu');
  await press(/Child Wallet/);
}

async function fillInNewChild() {
  await openList('moussa');
  await screen.findByText('No wallet created yet');
  await press('Add Child Wallet');
  await type('First Name', 'Ada');
  await tick('Use Parent Phone');
  await choose('Country', 'Senegal');
  await screen.findByRole('combobox', { name: 'State', disabled: false });
  await choose('State', 'Dakar');
  await choose(/Map Code/i, 'Plateau');
  await choose(/ID Proof/i, 'Passport');
}

async function editChild(name = /Binta/) {
  await openList('awa');
  await press(name);
  await edit();
  await arriveAt('ChildWalletEdit');
}

async function toServices(limits: Record<string, string> = {}) {
  await press('Next');
  await fillIn(limits);
  await press('Next');
}

const codeOf = (UserType: string, WalletID = '773000004') =>
  EncryptedDataForQR_AND_NFCData({ WalletID, UserType }, FLAG_TO_ENCRYPT_QR);

async function scan(...wallet: Parameters<typeof codeOf>) {
  willPick(pictureOf(codeOf(...wallet)));
  await press('Read a code from a picture');
}

async function submitAndConfirm() {
  await press('SUBMIT');
  await press('CONFIRM');
}

test('a new child gets its photo, limits and categories, and its cards show them', async () => {
  await fillInNewChild();
  let arrive: (photo: PickedFile) => void;
  willPick(new Promise((resolve) => (arrive = resolve)));
  await press(/Gallery/);
  await screen.findByRole('button', { name: 'Next', disabled: true });
  await act(async () => arrive(fileNamed('ada.png')));
  await screen.findByText('ada.png');
  await press('Next');
  // An empty limit would be none at all.
  for (const wrong of ['500.01', '1 50']) {
    await type(daily, wrong);
    await press('Next');
    await dismiss('Enter Valid  Daily Transaction Limit');
  }
  await pageBack();
  await press('Next');
  await press('Next');
  await dismiss('Enter Valid  Daily Transaction Limit');
  await pressKeys(daily, '12.5');
  await press('Next');
  await tick('Merchant Payment');
  await pick('Retail');
  await press('SUBMIT');
  await dismiss('Select any 1 Retail Category');
  await tick('Transport');
  await tick('Groceries');
  await submitAndConfirm();
  await dismiss(/created successfully/);

  expect(platform.received('SubChildCreation')[0]?.GeneralInfo).not.toHaveProperty('0.Phone');
  expect(childrenOf('770000002')).toMatchObject([
    { limits: limitsOf('', '12.5', '', ''), services: { Int: { 802: { Retail: { 0: '301', 1: '304' } } } } },
  ]);
  await press(/Ada/);
  for (const card of ['General Details', 'Threshold', 'Services']) await press(card);
  for (const text of ['Plateau', 'Harbour', 'Passport', 'ada.png', '12.5 USD', 'Groceries', 'Transport'])
    screen.getByText(text);
});

test('the first wallet is not denied when its list cannot be loaded', async () => {
  await fillInNewChild();
  await toServices();
  await tick('Bill Payment');
  platform.next('GetSubChildList', { lost: true });
  await submitAndConfirm();
  await dismiss(/created successfully/);
  await dismiss(/went wrong/);
  expect(screen.queryByText('No wallet created yet')).toBeNull();
  await press('TRY AGAIN');
  await screen.findByText(/Ada/);
});

test("a merchant's code fills the number, a subscriber's is refused, and no number is added twice", async () => {
  await fillInNewChild();
  await toServices();
  await tick('Merchant Payment');
  await pick('Custom');
  await press('Scan QR');
  await scan('3');
  await dismiss('Invalid QR Code');
  await scan('6');
  await press('ADD');
  await type('Merchant Number', ' 773000004');
  await press('ADD');
  await dismiss('Merchant Number is same');
  expect(screen.getAllByText('773000004')).toHaveLength(1);
  await type('Merchant Number', '221773000004');
  await press('ADD');
  await dismiss('Enter Merchant Number');
  await press('Scan QR');
  await scan('6', '221773000004');
  await press('ADD');
  await screen.findByText('221773000004');
});

test('a code that is read after Cancel leaves the typed number, and the wizard, where they are', async () => {
  await fillInNewChild();
  await toServices();
  await tick('Merchant Payment');
  await pick('Custom');
  for (const code of [async () => codeOf('6'), () => Promise.reject(new Error('No code'))]) {
    let read: (text: Promise<string>) => void;
    await press('Scan QR');
    willPick(pictureOf(new Promise((resolve) => (read = resolve))));
    await press('Read a code from a picture');
    await press('Cancel');
    await type('Merchant Number', '773000005');
    await act(async () => read(code()));
    await expectNoAlert();
    expect(screen.getByLabelText('Merchant Number')).toHaveDisplayValue('773000005');
  }
});

describe.each([
  ['creation', 'SubChildCreation', fillInNewChild, '770000002', 1, /created successfully/],
  ['editing', 'SubChildUpdation', () => editChild(), '770000001', 2, /updated successfully/],
])('CONFIRM of the %s', (_, first, prepare, parent, count, success) => {
  beforeEach(async () => {
    await prepare();
    await toServices({ [daily]: '7' });
    await tick('Bill Payment');
    await press('SUBMIT');
  });

  test('claims no success before all three requests are accepted, and saves one wallet', async () => {
    const troubles = [
      [first, { code: '500' }, /Answer 500$/],
      ['SetSubChildThreshold', { code: '500' }, /saved, but its limits and services are not/],
      ['SetSubChildThreshold', { lost: true }, /saved, but its limits and services are not/],
      ['SetSubChildServiceInfo', { code: '500' }, /saved, but its services are not/],
      ['SetSubChildServiceInfo', { lost: true }, /saved, but its services are not/],
    ] as const;
    setOnline(false);
    await press('CONFIRM');
    await dismiss(/No internet connection/);
    setOnline(true);
    for (const [method, trouble, warning] of troubles) {
      platform.next(method, trouble);
      await press('CONFIRM');
      await dismiss(warning);
      expect(where()).toBe('ChildWalletConfirm');
    }
    await press('CONFIRM');
    await dismiss(success);
    await arriveAt('ChildWalletScreen');
    expect(childrenOf(parent)).toHaveLength(count);
    expect(childrenOf(parent)[0]).toMatchObject({
      limits: { NonKyc: { Threshold: { Daily: { Overall: '7' } } } },
      services: { Ext: { 2: {} } },
    });
  }, 60_000);

  test('leads to the reloaded list when nobody knows whether the wallet was saved', async () => {
    platform.next(first, { lost: true });
    await press('CONFIRM');
    await dismiss(/could not learn whether the wallet was saved/);
    await arriveAt('ChildWalletScreen');
    await waitFor(() => expect(platform.received('GetSubChildList')).toHaveLength(2));
    expect(childrenOf(parent)).toHaveLength(count);
    expect(platform.received('SetSubChildThreshold')).toEqual([]);
  });

  test('leads to the reloaded list when the user gives up half way', async () => {
    platform.next('SetSubChildThreshold', { code: '500' });
    await press('CONFIRM');
    await dismiss(/limits and services are not/);
    await pressBackKey();
    await pressBackKey();
    await arriveAt('ChildWalletScreen');
    await waitFor(() => expect(platform.received('GetSubChildList')).toHaveLength(2));
  });
});

test('refused limits can be corrected for the wallet that has been created', async () => {
  await fillInNewChild();
  await toServices({ [daily]: '90', [weekly]: '80' });
  await submitAndConfirm();
  await dismiss(/daily limit is above the weekly one/);
  setOnline(false); // what has been typed needs no new form
  await pressBackKey();
  await pageBack();
  await type(daily, '9');
  await press('Next');
  setOnline(true);
  await submitAndConfirm();
  await dismiss(/created successfully/);
  expect(childrenOf('770000002')).toMatchObject([{ limits: limitsOf('', '9', '80', '') }]);
});

test("a wallet that has been created with its own number is no longer offered the parent's", async () => {
  await fillInNewChild();
  await tick('Use Parent Phone');
  await type('Phone Number', '770000060');
  await toServices({ [daily]: '90', [weekly]: '80' });
  await submitAndConfirm();
  await dismiss(/limits and services are not/);
  await pressBackKey();
  await pageBack();
  await pageBack();
  await screen.findByLabelText('Phone Number');
  expect(screen.queryByText('Use Parent Phone')).toBeNull();
});

test('an edit keeps everything though the categories cannot be listed, and the next one lists them', async () => {
  const { binta } = platform.people;
  binta.services = { Ext: { 1: {} }, Int: { 702: {}, 802: { Retail: { 0: '302' } } } };
  const before = structuredClone(binta);
  async function editOffline() {
    platform.next('GetCategoryList', { code: '500' });
    await press(/Binta/);
    await screen.findByRole('button', { name: 'Services' });
    platform.next('GetCategoryList', { code: '500' });
    await edit();
    await toServices();
    await screen.findByRole('checkbox', { name: '302' });
  }
  await openList('awa');
  await editOffline();
  await submitAndConfirm();
  await dismiss(/updated successfully/);
  expect(binta).toEqual(before);

  await editOffline();
  await press('TRY AGAIN');
  await screen.findByRole('checkbox', { name: 'Pharmacy' });
});

test('a child whose record lacks its number can be edited, and keeps it', async () => {
  const { binta } = platform.people;
  const { phone } = binta;
  delete binta.general.Phone;
  await editChild();
  await toServices({ [daily]: '7' });
  await submitAndConfirm();
  await dismiss(/updated successfully/);
  expect(binta).toMatchObject({ phone, limits: limitsOf('1000', '7', '200', '600') });
});

test('unticking every service takes them all away, also after Back and Next', async () => {
  await editChild();
  await toServices();
  await tick('Top Up');
  await tick('Money Transfer');
  await pageBack();
  await press('Next');
  await submitAndConfirm();
  await dismiss(/updated successfully/);
  expect(platform.people.binta.services).toEqual({ Ext: {}, Int: {} });
});

test("a sibling's number is refused and leaves the sibling untouched; a free one takes the limits along", async () => {
  const { binta, idrissa } = platform.people;
  const sibling = structuredClone(idrissa);
  await editChild();
  await type('Phone Number', idrissa.phone);
  await toServices({ [daily]: '7' });
  await submitAndConfirm();
  await dismiss(/has an account already/);
  expect(idrissa).toEqual(sibling);

  await pressBackKey();
  await pageBack();
  await pageBack();
  await type('Phone Number', '770000050');
  await toServices();
  await submitAndConfirm();
  await dismiss(/updated successfully/);
  expect(binta).toMatchObject({ phone: '770000050', limits: limitsOf('1000', '7', '200', '600') });
});
