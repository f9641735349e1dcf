import { screen, waitFor } from '@testing-library/react-native';

import {
  backWhileWaiting,
  choose,
  dismiss,
  expectNoAlert,
  fillIn,
  openHome,
  press,
  pressInRow,
  pressTab,
  settle,
  type,
  where,
} from '@/tests/app';
import { confirm, lastSent, seeRow } from '@/tests/paying';
import { holdAnswerTo, holdNextAnswer, type Platform, startPhone } from '@/tests/platform';
import { openShop, order } from '@/tests/shopping';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.awa);
});

async function lookUp(number: string) {
  await type(/(Meter|Reference) No/, number);
  await press('Next');
}

const billers = [
  {
    shop: ['Electricity', 'Senelec'],
    number: '11110001',
    bill: 'E-102',
    shown: '2026-02-28',
    data: { MeterNumber: '11110001', NumFacture: 'E-102' },
    after: '69.70',
  },
  {
    shop: ['Water', 'SDE'],
    number: '33330001',
    bill: 'W-201',
    shown: '2026-02-15',
    data: { ReferenceClient: '33330001', ReferenceFacture: 'W-201' },
    after: '93.60',
  },
  {
    shop: ['Electricity', 'Woyofal'],
    number: '22220001',
    bill: undefined,
    shown: 'Active',
    data: { MeterNumber: '22220001', SessionID: expect.any(String) },
    after: '88.00',
  },
] as const;

test.each(billers)('$shop.1 is paid what was looked up, and never nothing', async (biller) => {
  const { shop, number, bill, shown, data, after } = biller;
  await openShop(shop[0], shop[1]);
  await lookUp(` ${number}`);
  await screen.findByDisplayValue(number, { normalizer: (text) => text });
  if (!bill) await type('Amount', '.');
  await press('Next');
  await screen.findByRole('button', { name: 'OK' });
  expect(screen.getAllByText(bill ? 'Select Bill' : 'Enter Amount').length).toBeGreaterThan(0);
  await press('OK');

  await (bill ? choose('Select Bill', bill) : type('Amount', '12'));
  await screen.findByText(shown);
  await order();
  if (bill) await seeRow('Bill Number', bill);
  await confirm();
  expect(screen.queryByText('Autopay')).toBeNull();
  expect(JSON.parse(String(lastSent(platform, 'BillPay').BillPayData))).toEqual(data);
  expect(platform.people.awa.balance).toBe(after);
});

test('a bill of less than nothing is not paid', async () => {
  const Details = JSON.stringify([{ police: '11110001', numfacture: 'E-1', montant: '-30' }]);
  await openShop('Electricity', 'Senelec');
  platform.next('GetElectricityBillList', { members: { ProviderResponse: JSON.stringify({ Details }) } });
  await lookUp('11110001');
  await choose('Select Bill', 'E-1');
  await order();
  await dismiss('Enter Amount');
  expect(screen.queryByText('CONFIRM')).toBeNull();
});

test('a number without bills, an unknown one and an unreadable list are told apart', async () => {
  await openShop('Electricity', 'Senelec');
  await lookUp('11110002');
  await dismiss('There is nothing to pay.');
  await lookUp('9');
  await dismiss('This number is not known.');
  platform.next('GetElectricityBillList', { members: { ProviderResponse: '{"Details":"[{"}' } });
  await lookUp('11110001');
  await dismiss(/^Something went wrong/);
  expect(screen.queryByRole('combobox', { name: 'Select Bill' })).toBeNull();
});

async function saveMeter(name: string, number: string) {
  await press('Add');
  await fillIn({ 'Enter Nick Name': name, 'Enter Meter No': number });
  await press('Add');
}

describe('a meter', () => {
  beforeEach(async () => {
    await openShop('Electricity', 'Senelec');
    await pressTab('Saved Meter');
    await screen.findByText('No Bills has been added yet');
  });

  test('is saved under the number that is shown, and told of when the list cannot show it', async () => {
    const arrive = holdAnswerTo(platform, 'AddtoUserCollection', {
      members: { ResponseDescription: 'Saved' },
    });
    platform.next('GetUserCollectionList', { lost: true });
    await saveMeter('Home', '11110001');
    await backWhileWaiting();
    screen.getByText(/^Please Wait/);
    arrive();
    await dismiss('Saved');
    await dismiss(/went wrong/);
    expect(screen.queryByText('No Bills has been added yet')).toBeNull();
    await press('TRY AGAIN');
    await screen.findByText('11110001');
  });

  test('whose bills nobody waits for leads to no payment once another has been deleted', async () => {
    await saveMeter('Home', '11110001');
    await screen.findByText('Home');
    await saveMeter('Shop', '11110002');
    const arrive = holdAnswerTo(platform, 'GetElectricityBillList');
    await pressInRow(/Home/, 'View');
    await backWhileWaiting();
    await pressInRow(/Shop/, 'Delete');
    await press('YES');
    await waitFor(() => expect(screen.queryByText('Shop')).toBeNull());
    arrive();
    await settle();
    expect(where()).toBe('SavedMeterList');
  });
});

test.each([
  ['another number', '11110001', () => type('Meter No', '11110002')],
  ['another operator', '11110001', () => choose('Operator', 'Woyofal')],
  ['a fresh start', '11110002', () => pressTab('Pay Your Bill')],
])('after %s, late news of the bills of %s is dropped', async (_, number, change) => {
  await openShop('Electricity', 'Senelec');
  const arrive = holdNextAnswer();
  await lookUp(number);
  await waitFor(() => expect(platform.received('GetElectricityBillList')).toHaveLength(1));
  await backWhileWaiting();
  await change();
  arrive();
  await expectNoAlert();
  expect(screen.queryByDisplayValue(number)).toBeNull();
});
