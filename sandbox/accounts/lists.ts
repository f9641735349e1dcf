/*
 * Holds the sandbox's lists of places, identity documents and retail segments. The places form a
 * chain: a map code names its state, and a state names its country. `locationOf` follows that
 * chain upwards, so an account needs to keep only its map code.
 */
import type { UserType, Values } from '../world/people.ts';

/** Names by their identifiers. */
export type Names = Readonly<Record<string, string>>;

export const countries = [
  { id: '1', name: 'Senegal', code: 'SEN' },
  { id: '2', name: 'Mali', code: 'MLI' },
];

/**
 * `country` must be an `id` of `countries`.
 */
export const states = [
  { id: '11', country: '1', name: 'Dakar' },
  { id: '12', country: '1', name: 'Thies' },
  { id: '21', country: '2', name: 'Bamako' },
  { id: '22', country: '2', name: 'Kayes' },
];

/**
 * `state` must be an `id` of `states`, or `locationOf` finds nothing for the map code.
 */
export const mapCodes = [
  { id: '111', state: '11', name: 'Plateau', info: { District: 'Harbour', 'Postal Code': '11000' } },
  { id: '112', state: '11', name: 'Medina', info: { District: 'Old Town', 'Postal Code': '11500' } },
  { id: '121', state: '12', name: 'Mbour', info: { District: 'Coast', 'Postal Code': '23000' } },
  { id: '211', state: '21', name: 'Hamdallaye', info: { District: 'Left Bank', 'Postal Code': '91000' } },
  { id: '221', state: '22', name: 'Kita', info: { District: 'Station', 'Postal Code': '93000' } },
];

/** What the platform adds to the general values of an account that has a map code. */
export function locationOf({ MapCodeID }: Values): Values {
  // For "112" this finds Medina, then state "11", and the result is country "1", state "11" and
  // the name "Medina".
  const mapCode = mapCodes.find(({ id }) => id === MapCodeID);
  const state = states.find(({ id }) => id === mapCode?.state);
  // Without a known map code there is nothing to add, so the result is empty rather than half
  // filled.
  if (!mapCode || !state) return {};
  return { CountryID: state.country, CountryStateID: state.id, MapCodeName: mapCode.name };
}

export const idProofTypes: Names = { '1': 'National ID', '2': 'Passport', '3': 'Driving Licence' };

/** The retail segments of each kind of account. */
export const segments: { readonly [Type in UserType]: Names } = {
  '1': { '101': 'Kiosk', '102': 'Corner Shop', '103': 'Filling Station' },
  '2': { '201': 'Private' },
  '3': { '301': 'Groceries', '302': 'Pharmacy', '303': 'Restaurant', '304': 'Transport' },
  '4': { '401': 'Town Office', '402': 'Rural Office' },
  '5': { '501': 'Utility', '502': 'Employer' },
  '6': { '601': 'Retail Bank', '602': 'Microfinance' },
};
