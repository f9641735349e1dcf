import { childOf, isChildOf, limitsOf } from '../accounts/children.ts';
import { phoneIn, register, update } from '../accounts/records.ts';
import { idCard } from '../accounts/sampleFiles.ts';
import { childProfile } from '../accounts/trees.ts';
import {
  columns,
  digits,
  filled,
  matching,
  must,
  object,
  oneOf,
  operation,
  pages,
  type Refusal,
  remembered,
  shaped,
  text,
  type World,
} from '../operation.ts';
import { exceeds } from '../world/amounts.ts';
import { internalService, soldService } from '../world/catalogue.ts';
import { keepDocuments } from '../world/documents.ts';
import { journal } from '../world/ledger.ts';
import { addPast } from '../world/past.ts';
import { findPerson, type Person } from '../world/people.ts';
import { uniqueIDOf } from '../world/wallets.ts';

const noParent: Refusal = [
  '440',
  'This account cannot hold child wallets.',
  'Ce compte ne peut pas avoir de portefeuille enfant.',
];
const dailyAboveWeekly: Refusal = [
  '441',
  'The daily limit is above the weekly one.',
  'La limite journalière dépasse la limite hebdomadaire.',
];
const notEmpty: Refusal = ['442', 'There is money left in this wallet.', "Ce portefeuille n'est pas vide."];

const setting = (secret: unknown) => (secret ? '1' : '0');
const never = () => '0';

const listed: Readonly<Record<string, (child: Person, parent: Person) => unknown>> = {
  AccountID: ({ id }) => `A${id}`,
  ParentAccountID: (_, { id }) => `A${id}`,
  WalletID: ({ phone }) => phone,
  WalletUserID: ({ id }) => id,
  WalletUniqueID: uniqueIDOf,
  Phone: ({ phone }) => phone,
  FirstName: ({ general }) => general.FirstName,
  LastName: ({ general }) => general.LastName,
  DOB: ({ general }) => general.DOB,
  Email: ({ general }) => general.Email,
  Balance: ({ balance }) => balance,
  IsActive: () => '1',
  MPinSet: ({ mpin }) => setting(mpin),
  DevicePasswordSet: ({ password }) => setting(password),
  QuestionSet: ({ answers = {} }) => setting(Object.keys(answers).length),
  WebPasswordSet: never,
  MPinBlock: never,
  DevicePasswordBlock: never,
  WebPasswordBlock: never,
  UserBlock: never,
};

const issued = remembered('childWallets', () => ({ count: 0 }));

/** A number that nobody has, for a child without a phone. */
function madeUpPhone(world: World): string {
  let number = 779_000_001 + issued(world).count;
  while (findPerson(world, String(number))) number++;
  return String(number);
}

/** Whoever gets the number next must find neither the child's phones nor its place among the people. */
function release(world: World, child: Person) {
  for (const [code, { phone }] of Object.entries(world.terminals)) {
    if (phone === child.phone) delete world.terminals[code];
  }
  for (const [name, somebody] of Object.entries(world.people)) {
    if (somebody !== child) continue;
    delete world.people[name];
    world.departed.push(name);
  }
}

function moveJournal(world: World, from: string, to: string) {
  for (const entry of journal(world)) if (entry.wallet === from) Object.assign(entry, { wallet: to });
}

function renumber(world: World, child: Person, phone: string) {
  release(world, child);
  moveJournal(world, child.phone, phone);
  child.phone = child.general.Phone = phone;
  world.people[phone] = child;
}

const form = {
  GeneralInfo: pages,
  SubscriberInfo: pages,
  FileData: pages,
  IsActive: oneOf('1'),
  TerminalType: digits,
};

const limit = matching(/^(\d+\.?\d{0,2}|\.\d{1,2})?$/);
const overall = shaped({ Overall: limit });
const limits = shaped({
  NonKyc: shaped({
    Max: limit,
    Min: limit,
    Threshold: shaped({ Daily: overall, Weekly: overall, Monthly: overall }),
  }),
});

export const signedIn = {
  GetSubChildList: operation({}, (_, { me, world }) => {
    const rows = Object.values(world.people)
      .filter((somebody) => isChildOf(me, somebody))
      .sort((one, other) => one.id.localeCompare(other.id))
      .map((child) => Object.fromEntries(Object.entries(listed).map(([name, of]) => [name, of(child, me)])));
    return columns(rows, Object.keys(listed));
  }),
  GetSubscriberThreshold: operation({}, () => ({
    AsrThresholdData: limitsOf('5000', '500', '2000', '6000'),
  })),

  SubChildCreation: operation(form, (asked, { me, world }) => {
    must(me.mayHoldChildren, noParent);
    const GeneralInfo = { '0': { Phone: madeUpPhone(world), ...asked.GeneralInfo['0'] } };
    const filledIn = { ...asked, GeneralInfo, KycStatus: me.kycStatus };
    const place = {
      // Its number may change, and come to another child.
      id: `29${String(issued(world).count).padStart(8, '0')}`,
      userType: '2',
      accountType: 'S',
      profile: childProfile.id,
      parent: me.phone,
    } as const;
    const child = register(world, phoneIn(filledIn), place, filledIn, asked.SubscriberInfo);
    issued(world).count++;
    return { ChildPhone: child.phone };
  }),
  SubChildUpdation: operation({ ...form, ChildPhone: filled }, (asked, sender) => {
    const { world } = sender;
    const child = childOf(sender, asked.ChildPhone);
    const { Phone = child.phone, ...general } = asked.GeneralInfo['0'] ?? {};
    must(digits(Phone), 'wrongMembers', 'Wrong: GeneralInfo.');
    must(Phone === child.phone || !findPerson(world, Phone), 'knownPhone');
    const filledIn = { ...asked, GeneralInfo: { '0': general }, KycStatus: child.kycStatus };
    update(world, child, filledIn, asked.SubscriberInfo);
    if (Phone !== child.phone) renumber(world, child, Phone);
    return { ChildPhone: child.phone };
  }),
  SetSubChildThreshold: operation(
    { ChildPhone: filled, ThresholdInfo: limits },
    ({ ChildPhone, ThresholdInfo }, sender) => {
      const child = childOf(sender, ChildPhone);
      const { Daily, Weekly } = ThresholdInfo.NonKyc.Threshold;
      must(!Daily.Overall || !Weekly.Overall || !exceeds(Daily.Overall, Weekly.Overall), dailyAboveWeekly);
      child.limits = ThresholdInfo;
    },
  ),
  SetSubChildServiceInfo: operation(
    { ChildPhone: filled, ServiceInfo: shaped({ Ext: object, Int: object }) },
    ({ ChildPhone, ServiceInfo }, sender) => {
      childOf(sender, ChildPhone).services = ServiceInfo;
    },
  ),
  SubChildDeletion: operation({ Phone: filled, MPin: text }, ({ Phone, MPin }, sender) => {
    must(MPin === sender.me.mpin, 'wrongMpin');
    const child = childOf(sender, Phone);
    must(!exceeds(child.balance, '0'), notEmpty);
    release(sender.world, child);
    moveJournal(sender.world, child.phone, uniqueIDOf(child));
  }),
};

export function addSamples(world: World) {
  const { binta, idrissa } = world.people;
  Object.assign(binta.general, {
    MapCodeID: '112',
    IDProofTypeID: '1',
    IDNumber: 'B7654321',
    '21': { FileName: 'school-card.png' },
  });
  binta.categories = { '3': { School: 'Harbour College' } };
  binta.limits = limitsOf('1000', '50', '200', '600');
  keepDocuments(world, binta, { '0': { '21': idCard() } });
  addPast(world, binta, [
    [9, internalService('p2pTransfer'), '770000001', '40', { remark: 'Pocket money' }],
    [6, internalService('merchantPayment'), '773000004', '-7.25'],
    [2, soldService('ZELTEL'), '770000003', '-2'],
  ]);
  Object.assign(idrissa.general, { MapCodeID: '111', IDProofTypeID: '1' });
  idrissa.limits = limitsOf('200', '20', '', '');
}
