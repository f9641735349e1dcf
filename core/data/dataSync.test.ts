/*
 * Checks what the phone keeps of the platform's lists and profile when answers are lost, refused,
 * late or overtaken. Each test signs in on a fresh simulated platform, scripts its answers with
 * `next` or holds one back with `holdAnswerTo`, and then looks at the database or the store. An
 * answer has to be scripted or held before the request that it is meant for.
 */
import { getExternalProductsResponse } from './catalogue';
import {
  checkExternalProducts,
  checkGoodSellProducts,
  checkInternalProducts,
  checkPersonalInfo,
  get_Externalproduct,
  get_PersonalInfo,
  surchargeCalculation,
} from './database';
import { downloadMissing, refresh } from './dataSync';
import { store } from './store';
import { setCurrentUserPhone } from '@/core/account/session';
import { callPlatform, operation } from '@/core/wire/calls';
import { endsSession } from '@/core/wire/replies';
import { holdAnswerTo, type Platform, signIn, startPhone } from '@/tests/platform';

const awa = { phone: '770000001', password: '135790' };
const binta = { phone: '770000003', password: '135790' };
/**
 * Assigned anew for each test. The tables of `test.each` are built before that, so they may use it
 * only inside functions.
 */
let platform: Platform;

beforeEach(async () => {
  platform = await startPhone();
  await signIn(platform, awa);
});

/**
 * Reads for the current user, in the order external, goodsell, internal, personal.
 */
const stored = () => [
  checkExternalProducts(),
  checkGoodSellProducts(),
  checkInternalProducts(),
  checkPersonalInfo(),
];

// Both product lists are fetched with `GetProductDetails`. Loading the external one first makes
// the lost answer hit the goodsell list, hence the single false in second place.
test('a list that fails stops none of the others, and comes with the next login', async () => {
  await refresh('external');
  platform.next('GetProductDetails', { lost: true });
  await downloadMissing();
  expect(stored()).toEqual([true, false, true, true]);
  await downloadMissing();
  expect(stored()).toEqual([true, true, true, true]);
});

// The external list was there before the refusal, so the first false shows that earlier data is
// gone too.
test('a phone that is refused on the way keeps nothing, and asks for nothing more', async () => {
  await refresh('external');
  platform.next('GetProductDetails', { code: '105', plain: true });
  const last = await downloadMissing();
  expect(last && endsSession(last)).toBe(true);
  expect(stored()).toEqual([false, false, false, false]);
});

// In the second case the same number signs in again, so comparing phone numbers is not enough to
// recognise an outdated answer.
test.each([
  ['the phone has been refused', async () => {}],
  ['its number has been activated anew', () => signIn(platform, awa)],
])('what arrives after %s is not kept', async (_, goOn) => {
  const arrivals = ['GetProductDetails', 'GetSubscriberPersonalInfo'].map((method) =>
    holdAnswerTo(platform, method),
  );
  // Not awaited, as both answers are held until `arrive` is called. `GetBalance` overtakes them
  // and ends the session meanwhile.
  const late = [refresh('external'), refresh('personal')];
  platform.next('GetBalance', { code: '105' });
  await callPlatform(operation('GetBalance'));
  await goOn();
  for (const arrive of arrivals) arrive();
  // The callers still get their successful replies; only the storing is left out.
  expect(await Promise.all(late)).toMatchObject([{ ResponseCode: '000' }, { ResponseCode: '000' }]);
  expect(stored()).toEqual([false, false, false, false]);
});

const copies = () => [get_Externalproduct(), get_PersonalInfo()];

// The held answers differ visibly from the normal ones: an empty list would clear the catalogue,
// and `Earlier` would change the name.
test.each([
  ['external', 'GetProductDetails', { ProductList: [] }],
  ['personal', 'GetSubscriberPersonalInfo', { ProfileName: 'Earlier' }],
] as const)(
  'a slow answer (%s) does not replace the one to a later request',
  async (part, method, members) => {
    const arrive = holdAnswerTo(platform, method, { members });
    const slow = refresh(part);
    await refresh(part);
    const newer = copies();
    arrive();
    expect(await slow).toMatchObject({ ResponseCode: '000', ...members });
    expect(copies()).toEqual(newer);
  },
);

test.each([
  ['was lost', () => platform.next('GetSubscriberPersonalInfo', { lost: true })],
  ["was another user's", () => signIn(platform, binta)],
])('a slow answer is kept if the later one %s', async (_, happens) => {
  const arrive = holdAnswerTo(platform, 'GetSubscriberPersonalInfo');
  const slow = refresh('personal');
  await callPlatform(operation('GetBalance')); // by now the platform has the other request
  await happens();
  await refresh('personal');
  arrive();
  await slow;
  // In the second case `binta` is current by now, and the check reads the current user's profile.
  setCurrentUserPhone(awa.phone);
  expect(checkPersonalInfo()).toBe(true);
});

// `binta` leaves S and 603 in the store. As the next profile is lost, nothing overwrites them, so
// they must have been reset to P and empty texts.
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

/**
 * Finds the first row with the code; a missing product makes the test fail when its fields are
 * read.
 */
const product = (code: string) => get_Externalproduct().find(({ productCode }) => productCode === code)!;

// The fee is worked out for the product's own minimum: an amount of 5 for `ZELTELPLAN` costs 0.10.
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

// An empty list or object replaces the rows by none, while a reply without the member leaves them.
// The spread keeps the reply's code and user, without which nothing would be replaced.
test.each([
  [[], false],
  [{}, false],
  [undefined, true],
])('after a catalogue of %j the old products are offered: %s', async (ProductList, stay) => {
  getExternalProductsResponse({ ...(await refresh('external')), ProductList });
  expect(checkExternalProducts()).toBe(stay);
});
