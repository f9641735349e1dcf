import type { World } from '../operation.ts';
import { findPerson, type Person } from './people.ts';

export const uniqueIDOf = ({ id }: Person): string => `W${id}`;

const childWithID = (world: World, uniqueID: string) =>
  Object.values(world.people).find((one) => one.kind === 'childWallet' && uniqueIDOf(one) === uniqueID);

/** The wallet that the `Phone` of a money request stands for. */
export const findWallet = (world: World, Phone: string): Person | undefined =>
  findPerson(world, Phone) ?? childWithID(world, Phone);

export const nameOf = ({ general: { FirstName, LastName } }: Person): string =>
  [FirstName, LastName].filter((name) => typeof name === 'string').join(' ');
