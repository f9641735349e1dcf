/*
 * Keeps two things for a person: pockets, which hold money apart from the wallet, and stored
 * requests, which are reminders and payments kept as plain records. Money enters and leaves a
 * pocket through `move`, and the pocket itself sits in the person's `pockets`. Stored requests
 * live in a remembered object, in one list for each phone number and type. Both draw their numbers
 * from one counter.
 */
import {
  filled,
  must,
  object,
  oneOf,
  operation,
  optional,
  remembered,
  text,
  type Refusal,
  type Reply,
  type Sender,
  type World,
} from '../operation.ts';
import { exceeds } from '../world/amounts.ts';
import { move, payable, type Purpose, timeText } from '../world/ledger.ts';
import type { Person, Pocket } from '../world/people.ts';

const noPocket: Refusal = ['451', 'There is no such pocket.', "Ce sous-compte n'existe pas."];
const locked: Refusal = ['452', 'This pocket is locked.', 'Ce sous-compte est bloqué.'];
const notEmpty: Refusal = [
  '453',
  'This pocket still holds money.',
  "Ce sous-compte contient encore de l'argent.",
];
const noRecord: Refusal = ['454', 'There is no such entry.', "Cette entrée n'existe pas."];

const numbers = remembered('savingsNumbers', () => ({ last: 100 }));
/**
 * The counter rises before it is read, so the first number is 101.
 */
const newNumber = (world: World) => ++numbers(world).last;

const today = () => timeText().slice(0, 10);

// Pockets

const service: Purpose = { ServiceType: '0', ServiceID: '30', ProductName: 'Pocket', ProductCode: 'POCKET' };

/**
 * `more` is spread last and overrides the defaults. Each call uses up a number, even if the pocket
 * is then thrown away.
 */
const newPocket = (world: World, PocketName: string, more: Partial<Pocket> = {}): Pocket => ({
  PocketID: String(newNumber(world)),
  PocketName,
  Balance: '0.00',
  Type: '0',
  TargetAmount: '',
  TargetDate: '',
  IsLock: '0',
  CreateDate: today(),
  ...more,
});

/**
 * A pocket without a `BalanceType` counts as "2". One of another type, such as the sample
 * "Saving", is treated as missing and cannot be loaded, unloaded or deleted here.
 */
function pocketOf(me: Person, id: string): Pocket {
  const pocket = me.pockets.find(({ PocketID, BalanceType = '2' }) => PocketID === id && BalanceType === '2');
  must(pocket, noPocket);
  return pocket;
}

/**
 * Three things must hold together: the lock is set, the target date is still ahead, and the target
 * amount, if there is one, is not reached. Reaching either goal opens the pocket, and on the
 * target date itself it is open. Dates are compared as text, so `TargetDate` must be written like
 * `today()`.
 */
const isLocked = ({ IsLock, Balance, TargetAmount, TargetDate }: Pocket) =>
  IsLock === '1' && today() < TargetDate && (TargetAmount === '' || exceeds(TargetAmount, Balance));

const pocketMove = { Amount: text, PocketID: filled, MPin: text };

// Reminders and scheduled payments. They are kept, and never run.

const RequestType = oneOf('3', '4');

/**
 * Keys look like "770000002 3". A list is created at its first use and handed out itself, so a
 * push or a splice by a caller changes what is stored.
 */
const records = remembered('storedRequests', (): Record<string, Reply[]> => ({}));

/** What somebody has stored: reminders are of type "3", payments of type "4". */
export const storedRequests = (world: World, { phone }: Person, type: '3' | '4'): Reply[] =>
  (records(world)[`${phone} ${type}`] ??= []);

/**
 * `ScheduleType` decides the form of `ScheduleData`: "0" goes with an empty text, and anything
 * else with an object.
 */
const isRecord = (value: unknown): value is Reply =>
  object(value) &&
  ['Title', 'Description', 'StartDate', 'EndDate', 'Time'].every((name) => filled(value[name])) &&
  object(value.NotificationType) &&
  (value.ScheduleType === '0' ? value.ScheduleData === '' : object(value.ScheduleData));

/** A whole request that could be run again, without the members that belong to one call alone. */
const isPayment = (value: unknown) =>
  object(value) &&
  oneOf('SendMoney', 'TopUp', 'BillPay', 'PinSell')(value.MethodName) &&
  value.function === value.MethodName &&
  ['Amount', 'TxReference', 'MPin'].every((name) => name in value) &&
  !('SessionID' in value);

/**
 * Ids are stored as numbers and compared strictly, so 104 finds a record and "104" does not. The
 * live list is returned with the place, for the caller to change.
 */
function find({ me, world }: Sender, type: '3' | '4', { Id }: Reply) {
  const list = storedRequests(world, me, type);
  const place = list.findIndex((record) => record.Id === Id);
  must(place >= 0, noRecord);
  return { list, place };
}

export const signedIn = {
  PocketCreation: operation(
    {
      WalletName: filled,
      PocketType: oneOf('0', '1'),
      UnLockTime: text,
      Amount: text,
      TargetAmount: optional(text),
      PocketStatus: oneOf('0', '1'),
      MPin: text,
    },
    ({ WalletName, PocketType, UnLockTime, Amount, TargetAmount, PocketStatus, MPin }, { me, world }) => {
      // Both sides are booleans that must agree: type "1" has to bring a target amount, and type
      // "0" must leave it out.
      must((PocketType === '1') === (TargetAmount !== undefined), 'wrongMembers', 'Wrong: TargetAmount.');
      must(MPin === me.mpin, 'wrongMpin');
      const pocket = newPocket(world, WalletName, {
        Type: PocketType,
        TargetAmount: TargetAmount === undefined ? '' : payable(TargetAmount),
        TargetDate: UnLockTime,
        IsLock: PocketStatus,
      });
      // The pocket is added after the move, so if the wallet cannot pay and `move` throws, no
      // pocket is left behind.
      move(world, { from: me, to: pocket, amount: Amount, service });
      me.pockets.push(pocket);
    },
  ),

  PocketLoad: operation(pocketMove, ({ Amount, PocketID, MPin }, { me, world }) => {
    must(MPin === me.mpin, 'wrongMpin');
    // A lock does not stop money from coming in, which is how a target amount can be reached.
    move(world, { from: me, to: pocketOf(me, PocketID), amount: Amount, service });
  }),

  PocketUnLoad: operation(pocketMove, ({ Amount, PocketID, MPin }, { me, world }) => {
    must(MPin === me.mpin, 'wrongMpin');
    const pocket = pocketOf(me, PocketID);
    // Tested before the move, on the balance as it stands, so a pocket that has reached its target
    // can be emptied.
    must(!isLocked(pocket), locked);
    move(world, { from: pocket, to: me, amount: Amount, service });
  }),

  PocketDelete: operation({ PocketID: filled, MPin: oneOf('') }, ({ PocketID }, { me }) => {
    const pocket = pocketOf(me, PocketID);
    // Deleting moves no money, so whatever the pocket held would vanish with it. It has to be
    // unloaded first.
    must(!exceeds(pocket.Balance, '0'), notEmpty);
    me.pockets = me.pockets.filter((other) => other !== pocket);
  }),

  GetRequest: operation({ RequestType }, (request, { me, world }) => ({
    ResponseData: storedRequests(world, me, request.RequestType).map((record) => JSON.stringify(record)),
  })),

  AddRequest: operation(
    { RequestType, RequestData: isRecord },
    ({ RequestType: type, RequestData }, { me, world }) => {
      // Works in both directions: a scheduled payment must carry a request that `isPayment`
      // accepts, and a reminder must not.
      must(
        (type === '4') === isPayment(RequestData.TransactionData),
        'wrongMembers',
        'Wrong: TransactionData.',
      );
      // `Id` comes last, so a number sent along in the data is replaced by a new one.
      storedRequests(world, me, type).push({ ...RequestData, Id: newNumber(world) });
    },
  ),

  UpdateRequest: operation({ RequestType: oneOf('3'), RequestData: isRecord }, ({ RequestData }, sender) => {
    const { list, place } = find(sender, '3', RequestData);
    // The record is replaced as a whole, so members left out of the request are gone. Its `Id`
    // stays the same, because the search matched on it.
    list[place] = RequestData;
  }),

  RemoveRequest: operation(
    { RequestType, RequestData: object },
    ({ RequestType: type, RequestData }, sender) => {
      // The type picks the list, so the id of a reminder is not found among the payments.
      const { list, place } = find(sender, type, RequestData);
      list.splice(place, 1);
    },
  ),
};

/**
 * Dates are counted from the current year so that the samples do not age. The target date of
 * "School fees" lies in the past, so that pocket is open although its lock is set and it holds
 * 25.00 of 200.00.
 */
export function addSamples(world: World) {
  const { moussa } = world.people;
  const year = new Date().getFullYear();
  moussa.pockets.push(
    newPocket(world, 'School fees', {
      Balance: '25.00',
      Type: '1',
      TargetAmount: '200.00',
      TargetDate: `${year - 1}-09-01`,
      IsLock: '1',
      CreateDate: `${year - 1}-02-10`,
    }),
    newPocket(world, 'Small change'),
    newPocket(world, 'Saving', { BalanceType: '1' }),
  );
  storedRequests(world, moussa, '3').push({
    Title: 'Market stall',
    Description: 'Pay the rent for the week',
    Email: 'moussa@mail.example',
    ScheduleType: '1',
    StartDate: `${year - 1}-03-01`,
    EndDate: `${year + 5}-12-31`,
    Time: '08:30',
    IsActive: '1',
    NotificationType: { '0': '1', '1': '0' },
    ScheduleData: { '0': '6' },
    Id: newNumber(world),
  });
}
