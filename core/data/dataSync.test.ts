import {
  checkExternalProducts,
  checkGoodSellProducts,
  checkInternalProducts,
  checkPersonalInfo,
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
