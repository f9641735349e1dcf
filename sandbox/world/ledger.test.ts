/*
 * Tests the ledger on platforms built afresh for each case. Moves between wallets, pockets and
 * named accounts must leave the total as it was, refused moves must leave the memory as it was,
 * and sums must reject parts of a cent.
 */
import { judge } from '../operation';
import { createPlatform } from '../platform';
import { sum } from './amounts';
import { internalService } from './catalogue';
import { move, type Move } from './ledger';

const service = internalService('p2pTransfer');

test('fees, pockets and outside accounts keep the sum of all money, and each wallet gets its entry', () => {
  const platform = createPlatform();
  const { world, people, journalOf, total } = platform;
  const { awa, ibra } = people;
  const before = total();

  const { AccessID } = move(world, { from: awa, to: ibra, amount: '10.', fee: '.3', service });
  // A pocket has no journal entries of its own, so this move adds just one, for Awa.
  move(world, { from: awa.pockets[0]!, to: awa, amount: '7.50', service });
  move(world, { from: 'Wari', to: awa, amount: '20', receiverFee: '1', service });

  // Awa's balance goes 100.00 - 10.30 = 89.70, then + 7.50 = 97.20, then + 19.00 = 116.20.
  expect([awa.balance, ibra.balance, total()]).toEqual(['116.20', '510.00', before]);
  expect(journalOf(awa).slice(-3)).toMatchObject([
    { AccessID, direction: 'DR', reference: ibra.phone, fee: '0.30', closingBalance: '89.70' },
    { direction: 'CR', reference: 'Holidays', closingBalance: '97.20' },
    { direction: 'CR', reference: 'Wari', amount: '20.00', fee: '1.00', closingBalance: '116.20' },
  ]);
  // Ibra is an agent and earns half of the 0.30, although Awa paid the fee.
  expect(journalOf(ibra)).toMatchObject([{ AccessID, direction: 'CR', fee: '0.00', commission: '0.15' }]);

  // The total only survives if the named accounts are remembered too: "Wari" stands at -20.00
  // here.
  const restarted = createPlatform({ memory: platform.memory() });
  expect([restarted.total(), restarted.journalOf(awa)]).toEqual([before, journalOf(awa)]);
});

test.each<[Partial<Move>, string]>([
  [{ amount: '1.005' }, '401'],
  [{ amount: '-5' }, '401'],
  [{ amount: '0.00' }, '401'],
  [{ amount: '.' }, '401'],
  [{ amount: '1e1' }, '401'],
  [{ amount: '1', receiverFee: '2' }, '401'],
  // Of Awa's 100, 20 are held.
  [{ amount: '80', fee: '0.01' }, '402'],
])('refuses %j and changes nothing', (odd, ResponseCode) => {
  const { world, people, memory } = createPlatform();
  const before = memory();
  const asked = { from: people.awa, to: people.moussa, amount: '1', service, ...odd };
  expect(judge(() => move(world, asked))).toMatchObject({ ResponseCode });
  expect(memory()).toBe(before);
});

test('a part of a cent is never added up', () => {
  // Digits past the second are fine while they are zeros.
  expect(sum('1.500', '-.5', '2.')).toBe('3.00');
  expect(() => sum('1.005', '1.00')).toThrow('whole cents');
});
