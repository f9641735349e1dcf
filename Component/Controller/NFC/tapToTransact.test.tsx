import { screen } from '@testing-library/react-native';

import { sampleTags } from '@/sandbox/world/tags';
import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  expectNoAlert,
  fillIn,
  openHome,
  press,
  pressBackKey,
  settle,
} from '@/tests/app';
import { confirm } from '@/tests/paying';
import { isReaderFree, tap } from '@/tests/phone/tags';
import { holdAnswerTo, type Platform, startPhone } from '@/tests/platform';

const { awasCard } = sampleTags;
let platform: Platform;

beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.moussa);
});

async function askForCard(direction: 'Send' | 'Receive' = 'Send') {
  await press(direction);
  await press(/using NFC tag/);
  await arriveAt('TapNFCForTransaction');
}

test.each([
  ['Send', {}, 'SendMoney', ['89.90', '110.00']],
  ['Receive', { 'Customer MPIN': '2468' }, 'GetMoney', ['109.90', '90.00']],
] as const)('%s with a card moves money, and closes onto the hub', async (direction, more, hub, balances) => {
  const { awa, moussa } = platform.people;
  awa.mpin = '2468';
  await askForCard(direction);
  await tap(awasCard);
  await fillIn({ 'Enter Amount': '10', MPIN: '1357', ...more });
  await press('SUBMIT');
  await confirm();
  expect(screen.queryByText(/Mobile Number/)).toBeNull();
  await press('Close');
  await arriveAt(hub);
  expect([moussa.balance, awa.balance]).toEqual(balances);
});

test('a card is not charged by the attempt that was given up for another', async () => {
  await askForCard('Receive');
  await tap(awasCard);
  await fillIn({ 'Enter Amount': '10', MPIN: '1357', 'Customer MPIN': '1357' });
  const arrive = holdAnswerTo(platform, 'GetTransacionWalletDetail');
  await press('SUBMIT');
  await backWhileWaiting();
  await press('SUBMIT');
  await dismiss(/^Enter Customer MPIN|^Customer MPIN Must/);
  arrive();
  await settle();
  expect(screen.queryByText('CONFIRM')).toBeNull();
});

test.each([
  ['a blank tag', sampleTags.available[0], 'Wrong card is tapped', 0],
  ['a copy of a card', sampleTags.copyOfAwasCard, 'Wrong card is tapped', 0],
  ['a tag that is not issued', sampleTags.activated[0], 'NFC Tag is not in issued stage', 1],
])('%s is refused', async (_, id, alert, requests) => {
  await askForCard();
  await tap(id);
  await dismiss(alert);
  await arriveAt('SendMoney');
  expect(platform.received('GetCurrentStage')).toHaveLength(requests);
});

test.each([
  ['C03', 'SendMoney'],
  ['105', 'LoginScreen'],
] as const)('the refusal %s leads to %s', async (code, route) => {
  await askForCard();
  platform.next('GetCurrentStage', { code });
  await tap(awasCard);
  await dismiss(new RegExp(`^${code}`));
  await arriveAt(route);
  expect(isReaderFree()).toBe(true);
});

test('nobody leaves a card that is being checked, for its screen reads no other', async () => {
  await askForCard();
  const arrive = holdAnswerTo(platform, 'GetCurrentStage');
  await tap(awasCard);
  await backWhileWaiting();
  screen.getByText(/^Please Wait/);
  arrive();
  await arriveAt('SendMoneyDetailsScreen');
});

test('whoever comes back from the money screen can tap another card', async () => {
  await askForCard();
  await tap(awasCard);
  await arriveAt('SendMoneyDetailsScreen');
  await pressBackKey();
  await arriveAt('TapNFCForTransaction');
  await tap(awasCard);
  await arriveAt('SendMoneyDetailsScreen');
});

test('a screen that is left while it waits says nothing, and the next one reads', async () => {
  await askForCard();
  await pressBackKey();
  await expectNoAlert();
  await press(/using NFC tag/);
  await tap(awasCard);
  await arriveAt('SendMoneyDetailsScreen');
});
