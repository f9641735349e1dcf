import type { World } from '../operation.ts';
import { findPerson, type Person } from './people.ts';
import { holderOf } from './tags.ts';

export const uniqueIDOf = ({ id }: Person): string => `W${id}`;

const childWithID = (world: World, uniqueID: string) =>
  Object.values(world.people).find((one) => one.kind === 'childWallet' && uniqueIDOf(one) === uniqueID);

/** The wallet that the `Phone` of a money request stands for: a number, a card, or a child wallet's ID. */
export const findWallet = (world: World, Phone: string): Person | undefined =>
  findPerson(world, holderOf(world, Phone) ?? Phone) ?? childWithID(world, Phone);

export const nameOf = ({ general: { FirstName, LastName } }: Person): string =>
  [FirstName, LastName].filter((name) => typeof name === 'string').join(' ');
