import type { World } from '../operation.ts';
import { findPerson, type Person } from './people.ts';

/** The wallet that the `Phone` of a money request stands for. */
export const findWallet = (world: World, Phone: string): Person | undefined => findPerson(world, Phone);

export const nameOf = ({ general: { FirstName, LastName } }: Person): string =>
  [FirstName, LastName].filter((name) => typeof name === 'string').join(' ');
