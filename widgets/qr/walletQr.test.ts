/** The app's modules, as a build for one kind of account has them. */
interface App {
  tests: typeof import('@/tests/platform');
  sync: typeof import('@/core/data/dataSync');
  bridge: typeof import('@/core/wire/bridge');
  qr: typeof import('./walletQr');
}

const build: object = JSON.parse(process.env.EXPO_PUBLIC_BUILD ?? '');

function appFor(AccessType: string): App {
  process.env.EXPO_PUBLIC_BUILD = JSON.stringify({ ...build, AccessType });
  jest.resetModules();
  return {
    tests: require('@/tests/platform'),
    sync: require('@/core/data/dataSync'),
    bridge: require('@/core/wire/bridge'),
    qr: require('./walletQr'),
  };
}

const business = (FirstName: string, LastName: string) => ({
  FirstName,
  LastName,
  AccountName: `${LastName} Services`,
});

test.each([
  ['awa', '2', { UserType: '3', ProfileName: 'Customer', FirstName: 'Awa', LastName: 'Diop' }],
  ['ibra', '1', { UserType: '2', ProfileName: 'Agent', ...business('Ibra', 'Gueye') }],
  ['lamine', '3', { UserType: '6', ProfileName: 'Single merchant', ...business('Lamine', 'Cisse') }],
  ['cheikh', '4', { UserType: '8', ProfileName: 'Branch point', ...business('Cheikh', 'Seck') }],
  ['modou', '6', { UserType: '7', ProfileName: 'Bank branch', ...business('Modou', 'Lo') }],
] as const)('the QR code of %s names the wallet to pay', async (name, accessType, wallet) => {
  const { tests, sync, bridge, qr } = appFor(accessType);
  const read = (amount?: string) => bridge.DecryptQR(qr.GetEncryptedQRData(amount) ?? '');
  const platform = await tests.startPhone();
  const person = platform.people[name];
  await tests.signIn(platform, person);
  // As long as the phone knows no names, the number has to do.
  expect(read()).toEqual({ WalletID: person.phone, UserType: wallet.UserType });
  await sync.refresh('personal');
  expect(read()).toEqual({ WalletID: person.phone, ...wallet });
  expect(read('12.50')).toEqual({ WalletID: person.phone, ...wallet, Amount: '12.50' });
});

test('an enterprise has no QR code', () => {
  expect(appFor('5').qr.GetEncryptedQRData()).toBeUndefined();
});
