import { businessName, kinds, type Person, type UserType } from '../world/people.ts';
import {
  address,
  birthday,
  email,
  father,
  type Field,
  field,
  firstName,
  gender,
  idNumber,
  idPhoto,
  idProof,
  lastName,
  livelihood,
  mapCode,
  mother,
  nameField,
  phone,
  required,
  segment,
  verification,
  withRules,
} from './fields.ts';
import { childProfile, trader } from './trees.ts';

/** What decides which form an account has. */
type Subject = {
  readonly userType: UserType;
  readonly profile: string;
  readonly kycStatus: string;
  /** "0" for an owner, "1" for an assistant or a child wallet, "2" for a user. */
  readonly set: string;
};

/** The fields of each page, by category. The general page is "0". */
export type Form = Readonly<Record<string, readonly Field[]>>;

const businessLabels: Readonly<Record<string, string>> = {
  ResellerName: 'lbl_reseller_account_name',
  MerchantName: 'lbl_merchant_name',
  BranchName: 'lbl_branch_account_name',
};

const staff: Readonly<Record<string, Field>> = {
  '1': field('StaffNumber', 'Staff Number', 'String', { MaxLength: '10' }),
  '2': field('Counter', 'Counter', 'String', { MaxLength: '10' }),
};

const adult = withRules(birthday, required);
const requiredPhoto = withRules(idPhoto, required);
const whereAndWho = [email, address, mapCode, idProof, idNumber];
/** Customers have no list of segments, so this one brings its own. */
const trade = { ...segment, Values: { '1': 'Fish', '2': 'Cloth', '3': 'Vegetables' } };

/** The general fields without KYC, and with it. The app shows five on its first page. */
function generalFields({ userType, profile, set }: Subject): readonly [short: Field[], long: Field[]] {
  const business = businessName[userType];
  if (business) {
    const own = staff[set] ?? nameField(business, businessLabels[business] ?? 'lbl_account_name');
    return [
      [own, firstName, phone, email, address],
      [own, firstName, lastName, phone, birthday, segment, ...whereAndWho, requiredPhoto],
    ];
  }
  if (profile === trader.id) {
    return [
      [firstName, phone, trade, email, address],
      [firstName, lastName, adult, gender, trade, phone, ...whereAndWho, requiredPhoto],
    ];
  }
  return [
    [firstName, lastName, phone, email, address],
    [firstName, lastName, phone, adult, idPhoto, ...whereAndWho, father, mother, gender],
  ];
}

/** Only the parent, who asks for the set of a secondary account, may give a child another number. */
function childForm({ set }: Subject): Form {
  const number = withRules(phone, { IsEditable: set === '1' ? 'Yes' : 'No' });
  const school = field('School', 'School', 'String', { MaxLength: '40' });
  return { '0': [firstName, lastName, number, ...whereAndWho, idPhoto], '3': [school] };
}

export function formOf(subject: Subject): Form {
  const { userType, profile, kycStatus, set } = subject;
  if (userType === '2' && (set === '1' || profile === childProfile.id)) return childForm(subject);
  const [short, long] = generalFields(subject);
  if (kycStatus === '0') return { '0': short };
  return { '0': long, '1': livelihood, ...(kycStatus === '2' && { '2': verification }) };
}

const sets = { P: '0', S: '1', U: '2' } as const;

export const formFor = ({ kind, profile, kycStatus, accountType }: Person): Form =>
  formOf({ userType: kinds[kind].userType, profile, kycStatus, set: sets[accountType] });

const pageNames: Readonly<Record<string, string>> = {
  '0': 'General Information',
  '1': 'Livelihood',
  '2': 'Verification',
  '3': 'Education',
};

/** A form as the platform tells it. */
export function describeForm(form: Form) {
  const [general, ...categories] = Object.entries(form).map(([CategoryID, fields]) => ({
    CategoryID,
    Name: pageNames[CategoryID],
    Order: CategoryID,
    Field: fields.map((one, place) => ({ ...one, Order: String(place + 1) })),
  }));
  return { GeneralProfileFieldList: [general], ProfileFieldList: categories };
}
