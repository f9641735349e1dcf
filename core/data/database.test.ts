/*
 * Runs the database functions against a file in the browser blob store, with the module registry
 * reset at each start so that one test can play a restart of the app. Before each test the file is
 * removed, a store is opened, and two users get keys and the same two services. The tests then
 * switch the current user, change or damage what is stored, and read it back. Writes return before
 * the file is sealed, so whenSaved is awaited before a restart.
 */
import { waitFor } from '@testing-library/react-native';

import type { Values } from './tables';
import { clearBlobs, readBlob, writeBlob } from '@/tests/phone/browserBlobs';

type Store = typeof import('./database') &
  Pick<typeof import('@/core/account/session'), 'setCurrentUserPhone'>;

/** The app's store after a fresh start of the app. */
async function start(): Promise<Store> {
  // The open database and the current user are module variables. Without the reset, require would
  // return the instance that is already open, and a restart would prove nothing about the file.
  // Both modules are loaded after the same reset, so setCurrentUserPhone changes the variable that
  // this database reads.
  jest.resetModules();
  const store: Store = { ...require('./database'), ...require('@/core/account/session') };
  await store.openStore();
  return store;
}

/** The same, once what was written before has been sealed. */
const restart = () => store.whenSaved().then(start);

const awa = '0770000001';
const moussa = '770000002';
const keysOf = (phone: string): Values<'userinfo'> => ({
  encryption_key: `encryption key of ${phone}`,
  sign_key: `sign key of ${phone}`,
  activation_code: '1',
  sessionID: '',
  language: 'en',
});
/**
 * ModuleID repeats the code because the menu shows one row for each ModuleID: with equal ids, "10"
 * and "2" would shrink to one entry.
 */
const service = (ServiceCode: string): Values<'internal_products'> => ({
  ModuleID: ServiceCode,
  ModuleName: '',
  ServiceID: '',
  ServiceName: '',
  ServiceCode,
  ServiceType: '',
  MinAmount: '',
  MaxAmount: '',
  ServiceImage: '',
});
const codes = (rows: { ServiceCode: string }[]) => rows.map((row) => row.ServiceCode);

let store: Store;
afterEach(() => store.whenSaved());
beforeEach(async () => {
  // Must come before start, which reads the file. The afterEach has waited for the last save, so a
  // late one does not bring the old rows back.
  await writeBlob('kovalta.db', undefined);
  store = await start();
  for (const phone of [awa, moussa]) {
    store.add_UserDetails(phone, keysOf(phone));
    store.replaceRows('internal_products', phone, [service('10'), service('2')]);
  }
});

test('two people on one phone see only what is theirs, and one can go', () => {
  store.setCurrentUserPhone(awa);
  store.removeUserInfo();
  store.removeInternalsProducts();
  expect([store.get_SignKey(), codes(store.getInternalProductMenu())]).toEqual(['', []]);

  store.setCurrentUserPhone(moussa);
  expect(store.get_SignKey()).toBe(`sign key of ${moussa}`);
  expect(codes(store.getInternalProductMenu())).toEqual(['10', '2']); // sorted as text
});

test("nobody is offered another user's products", () => {
  const { tables } = jest.requireActual<typeof import('./tables')>('./tables');
  for (const table of ['external_products', 'goodsell_products'] as const) {
    const row = Object.fromEntries(tables[table].map((column) => [column, '1'])) as Values<typeof table>;
    store.replaceRows(table, moussa, [row]);
  }
  const offered = [awa, moussa].map((phone) => {
    store.setCurrentUserPhone(phone);
    return [store.getExternalProductMenu().length, store.getGoodSellProductMenu().length];
  });
  expect(offered).toEqual([
    [0, 0],
    [1, 1],
  ]);
});

test('a replacement that breaks off leaves what was there', () => {
  const broken = { ...service('3'), MinAmount: undefined as unknown as string };
  store.setCurrentUserPhone(awa);
  // The first row is sound, so the failure comes after the delete and one insert. Finding "10" and
  // "2" again shows that both were rolled back.
  expect(() => store.replaceRows('internal_products', awa, [service('1'), broken])).toThrow('undefined');
  expect(codes(store.getInternalProductMenu())).toEqual(['10', '2']);
});

test('everything is there after a restart, and nothing of it can be read in the file', async () => {
  store = await restart();
  store.setCurrentUserPhone(awa);
  expect(store.get_EncryptinKey()).toBe(`encryption key of ${awa}`);
  // A plain database file begins with the text "SQLite". Latin1 gives one character for each byte,
  // so the pattern can search binary data.
  expect(Buffer.from((await readBlob('kovalta.db')) as Uint8Array).toString('latin1')).not.toMatch(
    /SQLite|key of/,
  );
});

test('a file that cannot be read does not stop the start', async () => {
  await restart();
  await writeBlob('kovalta.db', new Uint8Array(4096));
  store = await start();
  expect(store.checkUserinfo()).toBe(false);
  store.add_UserDetails(awa, keysOf(awa));
  expect((await restart()).checkUserinfo()).toBe(true);
});

test('a save that fails is tried again by itself, though it was the key that could not be written', async () => {
  await store.whenSaved();
  clearBlobs();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const starting = start();
  // start has already run up to its first await, the reset included, so this require takes the
  // module from the registry into which the new store was loaded.
  const { failWrites } = require('@/tests/phone/browserBlobs');
  failWrites(Infinity);
  store = await starting;
  store.add_UserDetails(awa, keysOf(awa));
  await expect(store.whenSaved()).rejects.toThrow('The disk is full');
  failWrites(0);
  const isKept = async () => (await readBlob('kovalta.db')) && (await start()).checkUserinfo();
  await waitFor(async () => expect(await isKept()).toBe(true), { interval: 300 });
});

test.each([
  ['a percentage', '100', [{ SurchargeType: '0', SurchargeValue: '1.5' }], '1.50'],
  ['a fixed fee', '100', [{ SurchargeType: '1', SurchargeValue: '25' }], '25.00'],
  ['no fee', '100', [{ SurchargeType: '0', SurchargeValue: '' }], '0.00'],
  ['the later of two', '50', [{ SurchargeValue: '10' }, { SurchargeValue: '20' }], '20.00'],
  ['outside the band', '5', [{ SurchargeValue: '10' }], '0.00'],
  ['exact to the cent', '33.35', [{ SurchargeType: '0', SurchargeValue: '10' }], '3.34'],
])('the fee of a payment: %s', (_, amount, rules, fee) => {
  const { tables } = jest.requireActual<typeof import('./tables')>('./tables');
  const empty = Object.fromEntries(
    tables.external_products.map((column) => [column, '']),
  ) as Values<'external_products'>;
  store.setCurrentUserPhone(awa);
  store.replaceRows(
    'external_products',
    awa,
    rules.map((rule) => ({
      ...empty,
      productType: '1',
      minVal: '20',
      maxVal: '500',
      SurchargeType: '1',
      ...rule,
    })),
  );
  // The ids match those of the rows, so the band and the value alone decide. For example, 5 lies
  // below 20 and costs nothing, and 10 % of 33.35 is 3.335, which rounds to 3.34.
  expect(store.surchargeCalculation(amount, '', '', '')).toBe(fee);
});
