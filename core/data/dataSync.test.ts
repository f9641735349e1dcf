import { getExternalProductsResponse } from './catalogue';
import {
  checkExternalProducts,
  checkGoodSellProducts,
  checkInternalProducts,
  checkPersonalInfo,
  get_Externalproduct,
  surchargeCalculation,
} from './database';
import { downloadMissing, refresh } from './dataSync';
import { store } from './store';
import { endsSession } from '@/core/wire/replies';
import { type Platform, signIn, startPhone } from '@/tests/platform';

const awa = { phone: '770000001', password: '135790' };
const binta = { phone: '770000003', password: '135790' };
let platform: Platform;

beforeEach(async () => {
  platform = await startPhone();
  await signIn(platform, awa);
});

const stored = () => [
  checkExternalProducts(),
  checkGoodSellProducts(),
  checkInternalProducts(),
  checkPersonalInfo(),
];

test('a list that fails stops none of the others, and comes with the next login', async () => {
  await refresh('external');
  platform.next('GetProductDetails', { lost: true });
  await downloadMissing();
  expect(stored()).toEqual([true, false, true, true]);
  await downloadMissing();
  expect(stored()).toEqual([true, true, true, true]);
});

test('a phone that is refused on the way keeps nothing, and asks for nothing more', async () => {
  await refresh('external');
  platform.next('GetProductDetails', { code: '105', plain: true });
  const last = await downloadMissing();
  expect(last && endsSession(last)).toBe(true);
  expect(stored()).toEqual([false, false, false, false]);
});

test('nobody gets the rights of whoever used the phone before', async () => {
  await downloadMissing();
  await signIn(platform, binta);
  await downloadMissing();
  expect(store.getState().login).toMatchObject({
    account_type: 'S',
    serviceinfo: expect.stringContaining('603'),
  });
  await signIn(platform, awa);
  platform.next('GetSubscriberPersonalInfo', { lost: true });
  await downloadMissing();
  expect(store.getState().login).toMatchObject({ account_type: 'P', childwallet: '', serviceinfo: '' });
});

const product = (code: string) => get_Externalproduct().find(({ productCode }) => productCode === code)!;

test('a product keeps its fees and the fields that it asks for', async () => {
  await refresh('external');
  const fees = ['ZELTELPLAN', 'ZELTELNET', 'ZELTEL'].map((code) => {
    const { minVal, systemSerID, OperatorID, productID } = product(code);
    return [minVal, surchargeCalculation(minVal, systemSerID, OperatorID, productID)];
  });
  expect(fees).toEqual([
    ['5', '0.10'],
    ['3', '0.25'],
    ['1', '0.00'],
  ]);
  expect(JSON.parse(product('SDE').FieldInfo)).toMatchObject([{ Key: 'MeterNumber', TxReference: 'Yes' }]);
});

test.each([
  [[], false],
  [{}, false],
  [undefined, true],
])('after a catalogue of %j the old products are offered: %s', async (ProductList, stay) => {
  getExternalProductsResponse({ ...(await refresh('external')), ProductList });
  expect(checkExternalProducts()).toBe(stay);
});
