import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { checkBalanceJSON } from '@/core/wire/operations';
import {
  arriveAt,
  backWhileWaiting,
  dismiss,
  fillIn,
  openHome,
  openRoute,
  pickDate,
  press,
  pressInRow,
  settle,
  tick,
  type,
  where,
} from '@/tests/app';
import { holdAnswerTo, holdNextAnswer, type Platform, startPhone } from '@/tests/platform';

let platform: Platform;
beforeEach(async () => {
  platform = await startPhone();
  await openHome(platform, platform.people.awa);
  await openRoute('PocketSet');
  await screen.findByText('Holidays');
});

const money = () => [
  platform.people.awa.balance,
  ...platform.people.awa.pockets.map(({ Balance }) => Balance),
];

async function fillInPocket() {
  await press('ADD POCKET');
  await fillIn({ 'Pocket Name': 'Bicycle', 'Amount to charge this pocket': '10', MPIN: '1357' });
}

async function fillInGoal() {
  await tick(/goal in my mind/);
  await type('Target Amount', '40');
  await pickDate('Goal Target Date', '2099-01-31');
  await tick(/lock this pocket/);
}

async function fillInMove(pocket: RegExp, action: string, amount: string) {
  await pressInRow(pocket, action);
  await fillIn({ 'Enter Amount': amount, MPIN: '1357' });
}

test('a locked pocket gives its money back when the goal is reached, and can then be deleted', async () => {
  await fillInPocket();
  await fillInGoal();
  await press('NEXT');
  await screen.findByLabelText('25 %');
  expect(money()).toEqual(['90.00', '7.50', '10.00']);

  await pressInRow(/Bicycle/, 'Withdraw');
  await dismiss(/you blocked your money/);
  await pressInRow(/Bicycle/, 'Delete');
  await press('YES');
  await dismiss(/balance must be zero/);
  expect(platform.received('PocketDelete')).toEqual([]);

  await fillInMove(/Bicycle/, 'Load', '30');
  screen.getByText('2099-January-31');
  await press('SAVE');
  await screen.findByLabelText('100 %');
  await fillInMove(/Bicycle/, 'Withdraw', '40');
  await press('SAVE');
  await screen.findByLabelText('0 %');

  await pressInRow(/Bicycle/, 'Delete');
  await press('YES');
  await waitFor(() => expect(screen.queryByText('Bicycle')).toBeNull());
  expect(money()).toEqual(['100.00', '7.50']);
});

test('a goal that is switched off again is not sent, nor is its lock', async () => {
  await fillInPocket();
  await fillInGoal();
  await tick(/goal in my mind/);
  await press('NEXT');
  await screen.findByText('Bicycle');
  const [request] = platform.received('PocketCreation');
  expect(request).toMatchObject({ PocketType: '0', UnLockTime: '', PocketStatus: '0' });
  expect(request).not.toHaveProperty('TargetAmount');
});

test('only an amount goes out, and a refusal leaves the form as it was', async () => {
  await fillInMove(/Holidays/, 'Load', '.');
  await press('SAVE');
  await dismiss('Please enter amount');
  await type('Enter Amount', '-500x');
  await press('SAVE');
  await dismiss('The balance is too low.');
  expect(platform.received('PocketLoad')).toMatchObject([{ Amount: '500' }]);
  expect(screen.getByLabelText('MPIN')).toHaveDisplayValue('1357');
});

test('a move is told to have succeeded when the list cannot show it', async () => {
  await fillInMove(/Holidays/, 'Load', '5');
  platform.next('PocketLoad', { members: { ResponseDescription: 'Loaded' } });
  const arrive = holdAnswerTo(platform, checkBalanceJSON.MethodName, { lost: true });
  await press('SAVE');
  await arriveAt('PocketSet');
  // Whoever could go on from here would read of it over another screen.
  await backWhileWaiting();
  await screen.findByText(/^Please Wait/);
  arrive();
  await dismiss('Loaded');
  await dismiss(/Please Try Again/);
  expect([where(), money()]).toEqual(['PocketSet', ['95.00', '12.50']]);
});

describe.each([
  ['PocketCreation', fillInPocket, 'NEXT', '10.00', ['90.00', '7.50', '10.00']],
  ['PocketLoad', () => fillInMove(/Holidays/, 'Load', '5'), 'SAVE', '12.50', ['95.00', '12.50']],
  ['PocketUnLoad', () => fillInMove(/Holidays/, 'Withdraw', '5'), 'SAVE', '2.50', ['105.00', '2.50']],
])('%s', (method, prepare, button, shown, after) => {
  test('moves the money once, in spite of the back key and a second press', async () => {
    await prepare();
    await fireEvent(screen.getByLabelText('MPIN'), 'submitEditing'); // nobody could read the amount again
    await settle();
    expect(platform.received(method)).toEqual([]);
    const arrive = holdNextAnswer();
    await press(button);
    await backWhileWaiting();
    screen.getByText('Please Wait...');
    await press(button);
    arrive();
    await screen.findByText(shown);
    expect([where(), money()]).toEqual(['PocketSet', after]);
  });

  test('shows in the list what happened when the answer is lost', async () => {
    await prepare();
    platform.next(method, { lost: true });
    await press(button);
    await dismiss(/could not learn whether this went through/);
    await arriveAt('PocketSet');
    await screen.findByText(shown);
    expect(money()).toEqual(after);
  });
});
