/*
 * Opens and changes accounts from filled forms. A request's tree members become a `Place`, from
 * which `register` derives the kind of account and so the form that its values must fit.
 * `register` and `update` both make their checks first and then hand over to `store`, which merges
 * the sent values with the kept ones. The order matters, because the world is changed directly and
 * nothing here undoes a change.
 */
import { must, type World } from '../operation.ts';
import { keepDocuments } from '../world/documents.ts';
import {
  findPerson,
  type Kind,
  type Pages,
  person,
  type Person,
  type Standing,
  type UserType,
  type Values,
} from '../world/people.ts';
import type { Field } from './fields.ts';
import { type Form, formFor } from './forms.ts';
import { knownEmail, unknownField, unknownProfile, unknownTree, wrongKycStatus } from './refusals.ts';
import { findProfile, treeOf } from './trees.ts';

/** A filled form, as the requests that open or change an account carry it. */
export type FilledIn = { readonly KycStatus: string; readonly GeneralInfo: Pages; readonly FileData: Pages };

/** Where a new account is to stand. */
export type Place = Partial<Standing & Pick<Person, 'id'>> &
  Pick<Person, 'profile' | 'parent'> & { readonly userType: UserType };

type Pair = readonly [above: Kind, lowest: Kind];
/**
 * The first pair is for account type "P", the second for the other types. Within a pair, the tree
 * level chooses.
 */
const families: { readonly [Type in UserType]: readonly [owner: Pair, assistant?: Pair] } = {
  '1': [
    ['agentChanel', 'agent'],
    ['agentChanelASR', 'agentASR'],
  ],
  '2': [
    ['subscriber', 'subscriber'],
    ['childWallet', 'childWallet'],
  ],
  '3': [
    ['merchantChanel', 'merchant'],
    ['merchantTerminal', 'merchantTerminal'],
  ],
  '4': [
    ['cocChanel', 'coc'],
    ['cocChanelASR', 'cocASR'],
  ],
  '5': [['enterprise', 'enterprise']],
  '6': [
    ['bankChanel', 'bank'],
    ['bankChanelASR', 'bankASR'],
  ],
};

/**
 * In tree "1", which has two levels, an agent at level 1 is an `agentChanel` and at level 2 an
 * `agent`; an assistant at level 2 is an `agentASR`.
 */
function kindAt({ userType, accountType = 'P', tree, level }: Place): Kind {
  // Without a tree both sides are undefined and therefore equal, so customers and enterprises
  // count as lowest.
  const isLowest = level === treeOf(tree)?.levels.length;
  // Merchants at the root have kinds of their own: `merchantTop` in tree "3", `merchantTopLast` in
  // tree "13", whose root is also its last level.
  if (userType === '3' && accountType === 'P' && level === 1)
    return isLowest ? 'merchantTopLast' : 'merchantTop';
  // Enterprises have no second pair, so their assistants fall back on the owner's.
  const [owner, assistant = owner] = families[userType];
  const [above, lowest] = accountType === 'P' ? owner : assistant;
  return isLowest ? lowest : above;
}

/** The number that a form names. */
export function phoneIn({ GeneralInfo }: FilledIn): string {
  // A form value need not be a string, hence the check of the type before the pattern.
  const phone = GeneralInfo['0']?.Phone;
  must(typeof phone === 'string' && /^\d+$/.test(phone), 'wrongMembers', 'Wrong: GeneralInfo.');
  return phone;
}

/** The place at a level of a tree, if the tree has that profile there. */
export function placeInTree(
  userType: UserType,
  {
    TreeID,
    TreeNodeLevel,
    TreeProfileID,
  }: Readonly<Record<'TreeID' | 'TreeNodeLevel' | 'TreeProfileID', string>>,
): Place {
  // Levels count from 1. A level that is zero, too high or no number finds no profiles and is
  // refused as an unknown profile.
  const [tree, level] = [treeOf(TreeID), Number(TreeNodeLevel)];
  must(tree?.userType === userType, unknownTree);
  must(
    tree.levels[level - 1]?.profiles.some(({ id }) => id === TreeProfileID),
    unknownProfile,
  );
  return { userType, tree: TreeID, level, profile: TreeProfileID };
}

/** Opens an account. It has no money, and its holder chooses the secrets at the activation. */
export function register(
  world: World,
  phone: string,
  place: Place,
  filledIn: FilledIn,
  categories: Pages,
): Person {
  must(phone === phoneIn(filledIn), 'wrongMembers', 'Wrong: Phone.');
  must(!findPerson(world, phone), 'knownPhone');
  const { userType, ...standing } = place;
  const profile = findProfile(userType, place.profile, place.level);
  must(profile, unknownProfile);
  must(profile.kycTypes.includes(filledIn.KycStatus), wrongKycStatus);

  // The form depends on the kind, profile and KYC status, so the person must exist before the
  // values can be checked. It joins the world only after both checks, and a refused form leaves no
  // account behind.
  const newcomer = person(phone, '', kindAt(place), {
    ...standing,
    password: '',
    mpin: '',
    answers: {},
    balance: '0.00',
    kycStatus: filledIn.KycStatus,
    general: {},
  });
  const form = formFor(newcomer);
  mustFit(form, { ...filledIn.GeneralInfo, ...categories }, isValueOf);
  mustFit(form, filledIn.FileData, ({ Key, FieldType }, key) => Key === key && FieldType === 'FileUpload');
  world.people[phone] = newcomer;
  store(world, newcomer, filledIn, categories);
  return newcomer;
}

/**
 * Both the choice and its free text belong to a field: `Income` and `other_Income`.
 */
const isValueOf = ({ Key }: Field, key: string) => key === Key || key === `other_${Key}`;
const withoutReference = (values: Values = {}): Values =>
  Object.fromEntries(Object.entries(values).filter(([key]) => key !== 'txReference'));

/**
 * Looks only at names, not at values or at what is left out. A page that the form lacks is refused
 * even when empty, such as page "1" at KYC status "0".
 */
function mustFit(form: Form, pages: Pages, fits: (field: Field, key: string) => boolean) {
  for (const [category, values] of Object.entries(pages)) {
    const fields = form[category];
    must(fields, unknownField, category);
    const strangers = Object.keys(withoutReference(values)).filter(
      (key) => !fields.some((one) => fits(one, key)),
    );
    must(strangers.length === 0, unknownField, strangers.join(', '));
  }
}

/** Changes what an account's form asks for. Its number and its KYC status are not among that. */
export function update(world: World, account: Person, filledIn: FilledIn, categories: Pages) {
  // A form without a number counts as one that keeps it.
  const { Phone = account.phone, Email } = filledIn.GeneralInfo['0'] ?? {};
  must(Phone === account.phone, 'wrongMembers', 'Wrong: GeneralInfo.');
  must(filledIn.KycStatus === account.kycStatus, wrongKycStatus);
  // An unchanged address skips the search below, which would otherwise find the account itself.
  const isNewEmail = Email && Email !== account.general.Email;
  must(
    !isNewEmail || Object.values(world.people).every(({ general }) => general.Email !== Email),
    knownEmail,
  );
  store(world, account, filledIn, categories);
}

function store(world: World, account: Person, { GeneralInfo, FileData }: FilledIn, categories: Pages) {
  const form = formFor(account);
  /** What the app shows and doesn't send is gone; what it never sees stays. */
  function replace(category: string, old: Values = {}, sent?: Values): Values {
    const shown = (form[category] ?? []).filter(({ Validation }) => Validation.Show === 'Yes');
    // `isValueOf` also matches the free text, so `other_Income` goes when `Income` is sent with
    // another choice and no text. A value of `RiskClass`, which isn't shown, stays.
    const unseen = Object.entries(old).filter(([key]) => !shown.some((field) => isValueOf(field, key)));
    return { ...Object.fromEntries(unseen), ...withoutReference(sent) };
  }
  // The number is written last, so neither a missing nor a sent `Phone` can change it.
  account.general = { ...replace('0', account.general, GeneralInfo['0']), Phone: account.phone };
  // A category that wasn't sent at all keeps its old values.
  for (const [category, values] of Object.entries(categories)) {
    account.categories[category] = replace(category, account.categories[category], values);
  }
  keepDocuments(world, account, FileData);
}
