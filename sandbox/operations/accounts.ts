/*
 * Lets a signed-in account open others and change them. A creation works out where the new account
 * stands, either in a tree, beside its owner or under a bare profile, and hands that to
 * `register`. An update searches the people for the one account that passes its tests and hands it
 * to `update`. The rows of both tables differ mainly in the user type, in the member that holds
 * the pages of that type, and in how they name the parent or the account.
 */
import { type FilledIn, phoneIn, type Place, placeInTree, register, update } from '../accounts/records.ts';
import { unknownParent, unknownProfile, wrongKycStatus, wrongLevel } from '../accounts/refusals.ts';
import { enterpriseProfiles } from '../accounts/trees.ts';
import {
  digits,
  filled,
  must,
  number,
  oneOf,
  operation,
  optional,
  pages,
  type Sender,
  text,
} from '../operation.ts';
import { findPerson, type Pages, type Person, type UserType, userTypeOf } from '../world/people.ts';
import { rootOf } from '../world/profiles.ts';

/**
 * Common to all forms. The variants below add the pages of one kind of account under that kind's
 * own member name, which the operations pass on as `categories`.
 */
const form = {
  KycStatus: digits,
  GeneralInfo: pages,
  FileData: pages,
  IsActive: oneOf('1'),
  TerminalType: digits,
};
const agentForm = { ...form, ResellerAccountInfo: pages };
const merchantForm = { ...form, MerchantAccountInfo: pages };
const branchForm = { ...form, BranchUserInfo: pages };
const bankForm = { ...form, BankAccountInfo: pages };
const customerForm = { ...form, ProfileID: filled, SubscriberInfo: pages };
const enterpriseForm = { ...form, ProfileID: filled, EnterpriseAccountInfo: pages };

const isOf = (userType: UserType, somebody: Person) => userTypeOf(somebody) === userType;
/**
 * "P" marks an owner. `createAssistant` gives "S" or "U", so whatever is not an owner counts as an
 * assistant.
 */
const isOwner = ({ accountType }: Person) => accountType === 'P';

// New accounts

const inTree = { TreeID: filled, TreeNodeLevel: digits, TreeProfileID: filled };
type InTree = FilledIn & Readonly<Record<keyof typeof inTree, string>>;

/** An assistant stands for its owner. */
const ownerOf = ({ world }: Sender, somebody: Person) =>
  isOwner(somebody) ? somebody : findPerson(world, somebody.parent);

/** Opens an account under a parent, or without one at the root of its tree. */
function createInTree(
  sender: Sender,
  userType: UserType,
  asked: InTree,
  categories: Pages,
  parentID?: string,
) {
  const place = placeInTree(userType, asked);
  const named = Object.values(sender.world.people).find((one) => isOf(userType, one) && one.id === parentID);
  // If the ID names an assistant, the new account goes under that assistant's owner instead.
  const parent = named && ownerOf(sender, named);
  must(parent || parentID === undefined, unknownParent);
  // Below a parent, the level must be strictly deeper in the same tree, though it may skip some:
  // under level 1 both 2 and 3 pass, while under level 2 another 2 is refused. Without a parent
  // only level 1 will do.
  const isBelow = parent
    ? parent.tree === place.tree && Number(place.level) > Number(parent.level)
    : place.level === 1;
  must(isBelow, wrongLevel);
  // The request names the parent by ID, but accounts keep the parent's phone number, which is what
  // `ownerOf` looks up.
  register(sender.world, phoneIn(asked), { ...place, parent: parent?.phone }, asked, categories);
}

const role = oneOf('0', '1', '2');
const AssistantType = oneOf('1', '2');
type Duties = { readonly type: '1' | '2'; readonly role?: string };

/** Opens an account that acts for the sender's, and stands where that does. */
function createAssistant(
  sender: Sender,
  userType: UserType,
  asked: FilledIn,
  categories: Pages,
  duties: Duties,
) {
  // An assistant may open accounts too, and these then belong to its owner, not to the assistant.
  const owner = ownerOf(sender, sender.me);
  // The owner must be of the kind that the operation is for, so an agent cannot open a merchant's
  // terminal.
  must(owner && isOf(userType, owner), unknownParent);
  must(asked.KycStatus === owner.kycStatus, wrongKycStatus);
  const { tree, level, profile, phone: parent } = owner;
  const accountType = duties.type === '1' ? 'S' : 'U';
  // Tree, level and profile are copied from the owner as they are now. The role stays undefined
  // for merchant terminals, whose request has none.
  const place: Place = { userType, tree, level, profile, parent, accountType, role: duties.role };
  register(sender.world, phoneIn(asked), place, asked, categories);
}

const creations = {
  ResellerCreation: operation(
    { ...agentForm, ...inTree, ParentResellerID: optional(filled) },
    (asked, sender) => createInTree(sender, '1', asked, asked.ResellerAccountInfo, asked.ParentResellerID),
  ),
  MerchantCreation: operation(
    { ...merchantForm, ...inTree, ParentMerchantID: optional(filled) },
    (asked, sender) => createInTree(sender, '3', asked, asked.MerchantAccountInfo, asked.ParentMerchantID),
  ),
  CocCreation: operation({ ...branchForm, ...inTree, ParentBranchID: filled }, (asked, sender) =>
    createInTree(sender, '4', asked, asked.BranchUserInfo, asked.ParentBranchID),
  ),
  BankCreation: operation(
    { ...form, ...inTree, BranchAccountInfo: pages, ParentBranchID: optional(filled) },
    (asked, sender) => createInTree(sender, '6', asked, asked.BranchAccountInfo, asked.ParentBranchID),
  ),

  ASRCreation: operation({ ...agentForm, AssistantRole: role, AssistantType }, (asked, sender) =>
    createAssistant(sender, '1', asked, asked.ResellerAccountInfo, {
      type: asked.AssistantType,
      role: asked.AssistantRole,
    }),
  ),
  MerchantTerminalCreation: operation(merchantForm, (asked, sender) =>
    createAssistant(sender, '3', asked, asked.MerchantAccountInfo, { type: '2' }),
  ),
  CocUserCreation: operation(
    { ...branchForm, RootBranchID: filled, UserRole: role, AssistantType },
    (asked, sender) => {
      // A user can be opened only under the sender's own root branch, whichever branch the request
      // names.
      must(asked.RootBranchID === rootOf(sender.me, sender.world).id, unknownParent);
      createAssistant(sender, '4', asked, asked.BranchUserInfo, {
        type: asked.AssistantType,
        role: asked.UserRole,
      });
    },
  ),
  BankASRCreation: operation({ ...bankForm, AssistantRole: role, AssistantType }, (asked, sender) =>
    createAssistant(sender, '6', asked, asked.BankAccountInfo, {
      type: asked.AssistantType,
      role: asked.AssistantRole,
    }),
  ),

  SubscriberCreation: operation(
    { ...customerForm, Phone: digits, UserType: digits },
    (asked, { me, world }) => {
      // This UserType is that of the sender. The new customer gets "2" in any case.
      must(asked.UserType === userTypeOf(me), 'wrongMembers', 'Wrong: UserType.');
      register(world, asked.Phone, { userType: '2', profile: asked.ProfileID }, asked, asked.SubscriberInfo);
    },
  ),
  EnterpriseCreation: operation(
    { ...enterpriseForm, Phone: digits, ProfileTypeID: number },
    (asked, { world }) => {
      // The profile must belong to the type that the request names. An unknown type is refused
      // just like an unknown profile.
      const profile = enterpriseProfiles[asked.ProfileTypeID]?.find(({ id }) => id === asked.ProfileID);
      must(profile, unknownProfile);
      register(
        world,
        asked.Phone,
        { userType: '5', profile: profile.id },
        asked,
        asked.EnterpriseAccountInfo,
      );
    },
  ),
};

// Changes

type Test = (account: Person) => boolean;

/**
 * The updates of owners and of assistants carry the ID in members of the same name, so this test
 * and the next also look at the account type to keep the two apart.
 */
const owner =
  (id: string): Test =>
  (account) =>
    isOwner(account) && account.id === id;
const assistant =
  (id: string): Test =>
  (account) =>
    !isOwner(account) && account.id === id;
/**
 * The number in the form says which account is meant; it is not a new number for it.
 */
const namedIn =
  (asked: FilledIn): Test =>
  (account) =>
    account.phone === phoneIn(asked);
/**
 * The profile must be the one that the account already has, so an update cannot move it to
 * another.
 */
const withProfile =
  (id: string): Test =>
  (account) =>
    account.profile === id;

/** Changes the account that passes all tests. A customer may change none but their own. */
function change(
  { me, world }: Sender,
  userType: UserType,
  asked: FilledIn,
  categories: Pages,
  ...tests: Test[]
) {
  const reachable = isOf('2', me) ? [me] : Object.values(world.people);
  // Takes the first account that passes, so the tests of an operation have to single one out.
  // Whichever test fails, the refusal is the same.
  const account = reachable.find((one) => isOf(userType, one) && tests.every((passes) => passes(one)));
  must(account, 'unknownPhone');
  update(world, account, asked, categories);
}

const updations = {
  ResellerUpdation: operation({ ...agentForm, ResellerID: filled }, (asked, sender) =>
    change(sender, '1', asked, asked.ResellerAccountInfo, owner(asked.ResellerID)),
  ),
  ASRUpdation: operation({ ...agentForm, ResellerID: filled }, (asked, sender) =>
    change(sender, '1', asked, asked.ResellerAccountInfo, assistant(asked.ResellerID)),
  ),
  MerchantUpdation: operation({ ...merchantForm, ParentMerchantID: filled }, (asked, sender) =>
    change(sender, '3', asked, asked.MerchantAccountInfo, owner(asked.ParentMerchantID)),
  ),
  MerchantTerminalUpdation: operation(merchantForm, (asked, sender) =>
    change(sender, '3', asked, asked.MerchantAccountInfo, namedIn(asked), (one) => !isOwner(one)),
  ),
  CocUpdation: operation({ ...branchForm, BranchID: filled }, (asked, sender) =>
    change(sender, '4', asked, asked.BranchUserInfo, owner(asked.BranchID)),
  ),
  CocUserUpdation: operation({ ...branchForm, RootBranchID: filled }, (asked, sender) => {
    // The phone number alone would also find users of other branches, so the root branch has to
    // agree as well.
    const isUser: Test = (one) => !isOwner(one) && rootOf(one, sender.world).id === asked.RootBranchID;
    change(sender, '4', asked, asked.BranchUserInfo, namedIn(asked), isUser);
  }),
  BankUpdation: operation({ ...bankForm, BranchID: filled }, (asked, sender) =>
    change(sender, '6', asked, asked.BankAccountInfo, owner(asked.BranchID)),
  ),
  BankASRUpdation: operation({ ...bankForm, BranchID: filled }, (asked, sender) =>
    change(sender, '6', asked, asked.BankAccountInfo, assistant(asked.BranchID)),
  ),
  SubscriberUpdation: operation(
    { ...customerForm, UserType: optional(digits), TerminalInfo: optional(text) },
    (asked, sender) =>
      change(sender, '2', asked, asked.SubscriberInfo, namedIn(asked), withProfile(asked.ProfileID)),
  ),
  EnterpriseUpdation: operation(enterpriseForm, (asked, sender) =>
    change(sender, '5', asked, asked.EnterpriseAccountInfo, namedIn(asked), withProfile(asked.ProfileID)),
  ),
};

/**
 * The names of the members are the method names that requests use. If both tables held the same
 * name, the update would replace the creation.
 */
export const signedIn = { ...creations, ...updations };
export { addSamples } from '../accounts/samples.ts';
