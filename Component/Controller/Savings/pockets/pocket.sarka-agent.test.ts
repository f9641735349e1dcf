import { mayWithdraw, parseGetPocketList, setValuesOfAmountGoalProgressbar } from './pocket';
import { setLanguage } from '@/strings';

const read = (...PocketBalance: unknown[]) => parseGetPocketList({ PocketBalance });

// Greenwich has 7 March already.
const evening = new Date(2026, 2, 6, 22);

test.each([
  ['1', '500.00', '2000.00', '2026-03-07', false],
  ['1', '500.00', '2000.00', '2026-03-06', true],
  ['1', '500.00', '2000.00', '2026-03-06 23:00:00', false],
  [1, 500, 2000, '2026-03-07', false],
  ['1', '2000', '2000.00', '2026-03-07', true],
  ['1', '500.00', '2000.00', 'soon', false],
  ['1', '500.00', '', '2026-03-07', false],
  ['1', '500.00', '0.00', '2026-03-06', true],
  ['1', '500.00', '', '', true],
  ['2', '500.00', '2000.00', '2026-03-07', true],
])('lock %p with %p of %p, due %p, is open: %p', (IsLock, Balance, TargetAmount, TargetDate, isOpen) => {
  const pockets = read({ IsLock, Balance, TargetAmount, TargetDate });
  expect(pockets.map((pocket) => mayWithdraw(pocket, evening))).toEqual([isOpen]);
});

test('a goal can be passed, and one of nothing is never begun', () => {
  const pockets = read(
    { Balance: 300, TargetAmount: '200' },
    { Balance: 5, TargetAmount: '0.004' },
    { Balance: 5 },
  );
  expect(pockets.map(setValuesOfAmountGoalProgressbar)).toEqual([150, 0, 0]);
});

test('an id keeps its type, and the savings balance is no pocket in any language', () => {
  setLanguage('fr');
  const pockets = read(
    { PocketID: 1, PocketName: 'Saving', BalanceType: '1' },
    { PocketID: 2, PocketName: 'Économie', BalanceType: '1' },
    { PocketID: 3, PocketName: 'Saving', BalanceType: 2 },
    { PocketID: '4' },
    '',
  );
  expect(pockets.map(({ PocketID }) => PocketID)).toEqual([3, '4']);
  expect(parseGetPocketList({ PocketBalance: '' })).toEqual([]);
});
