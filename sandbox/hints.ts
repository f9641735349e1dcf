import type { Build } from '../builds/build';
import type { Feature, Hint, World } from './operation.ts';
import { kinds, type Person } from './world/people.ts';

/** What `npm start` tells of the sandbox: the accounts that fit a build, and what there is to try in it. */
export function hintsFor(build: Build, world: World, features: readonly Feature[]): string {
  // Whoever has forgotten the password is asked them, also in a build whose sign-up has none.
  const questions: Hint[] =
    build.LOGIN_PWD === 'true' ? [['Security questions', 'every answer is "sandbox"']] : [];
  // The build that prepares tags has no menus.
  const offered = build.NFC_PREACTIVATION === 'true' ? [] : features;
  const hints = [...questions, ...offered.flatMap((feature) => feature.hints?.(world, build) ?? [])];
  return [
    'Log in with the first of these accounts, say yes to its activation, and enter the one-time password.',
    table([['Phone', 'Password', 'MPIN', 'Account'], ...accountsFor(build, world)]),
    ...(hints.length > 0 ? ['Good to know:', table(hints)] : []),
  ].join('\n\n');
}

/** Whether somebody can be activated in a build and then log in. */
const fits = ({ kind, password, mpin }: Person, build: Build) =>
  kinds[kind].userType === build.AccessType &&
  (password !== undefined) === (build.LOGIN_PWD === 'true') &&
  (!mpin || mpin.length === Number(build.MPINLength)) &&
  (build.NFC_PREACTIVATION !== 'true' || kinds[kind].usually.profile === build.NFC_PROFILEID);

const secretHint = (secret?: string) => (secret === undefined ? 'none' : secret || 'to choose');

const accountsFor = (build: Build, { people }: World) =>
  Object.values(people)
    .filter((somebody) => fits(somebody, build))
    // Those who registered themselves are kept by their number, and would come before the samples.
    .sort((one, other) => Number(one.phone in people) - Number(other.phone in people))
    .map(({ phone, password, mpin, kind }) => [
      phone,
      secretHint(password),
      secretHint(mpin),
      kinds[kind].title,
    ]);

function table(rows: readonly (readonly string[])[]): string {
  const widthOf = (column: number) => Math.max(...rows.map((row) => row[column]?.length ?? 0));
  const lineOf = (row: readonly string[]) =>
    row.map((cell, column) => cell.padEnd(widthOf(column))).join('   ');
  return rows.map((row) => `  ${lineOf(row)}`.trimEnd()).join('\n');
}
