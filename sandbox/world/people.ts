/** Where an account stands among those of `accounts/trees.ts`. Customers and enterprises are in no tree. */
export type Standing = {
  /** An owner is "P". Who acts for one is "S", a secondary account, or "U", a user. */
  accountType: 'P' | 'S' | 'U';
  profile: string;
  tree?: string;
  level?: number;
  /** What an assistant may do. */
  role?: string;
};

function stands(
  accountType: Standing['accountType'],
  profile: string,
  tree?: string,
  level?: number,
): Standing {
  const isAssistant = accountType !== 'P' && tree !== undefined;
  return { accountType, profile, tree, level, role: isAssistant ? '2' : undefined };
}

/** Whom the platform serves: the app that is made for them (`AccessType`), and where the samples of each kind stand. */
export const kinds = {
  subscriber: { userType: '2', title: 'Customer', usually: stands('P', '1') },
  childWallet: { userType: '2', title: 'Child wallet', usually: stands('S', '2') },
  agentChanel: { userType: '1', title: 'Super agent', usually: stands('P', '10', '1', 1) },
  agent: { userType: '1', title: 'Agent', usually: stands('P', '11', '1', 2) },
  agentChanelASR: { userType: '1', title: 'Super agent assistant', usually: stands('S', '10', '1', 1) },
  agentASR: { userType: '1', title: 'Agent assistant', usually: stands('S', '11', '1', 2) },
  cardAgent: { userType: '1', title: 'Agent preparing NFC tags', usually: stands('P', '9', '1', 2) },
  merchantTop: { userType: '3', title: 'Merchant group', usually: stands('P', '30', '3', 1) },
  merchantChanel: { userType: '3', title: 'Merchant with branches', usually: stands('P', '31', '3', 2) },
  merchant: { userType: '3', title: 'Merchant branch', usually: stands('P', '32', '3', 3) },
  merchantTopLast: { userType: '3', title: 'Single merchant', usually: stands('P', '33', '13', 1) },
  merchantTerminal: { userType: '3', title: 'Merchant terminal', usually: stands('U', '32', '3', 3) },
  cocChanel: { userType: '4', title: 'Main branch point', usually: stands('P', '40', '4', 1) },
  coc: { userType: '4', title: 'Branch point', usually: stands('P', '41', '4', 2) },
  cocChanelASR: { userType: '4', title: 'Main branch point user', usually: stands('U', '40', '4', 1) },
  cocASR: { userType: '4', title: 'Branch point user', usually: stands('U', '41', '4', 2) },
  enterprise: { userType: '5', title: 'Enterprise', usually: stands('P', '50') },
  bankChanel: { userType: '6', title: 'Bank', usually: stands('P', '60', '6', 1) },
  bank: { userType: '6', title: 'Bank branch', usually: stands('P', '61', '6', 2) },
  bankChanelASR: { userType: '6', title: 'Bank assistant', usually: stands('S', '60', '6', 1) },
  bankASR: { userType: '6', title: 'Bank branch assistant', usually: stands('S', '61', '6', 2) },
} as const satisfies Record<string, { userType: UserType; title: string; usually: Standing }>;

export type Kind = keyof typeof kinds;
export type UserType = '1' | '2' | '3' | '4' | '5' | '6';

export type Person = Standing & {
  id: string;
  phone: string;
  kind: Kind;
  /** The phone of the account above this one. */
  parent?: string;
  /** Secrets that are empty have still to be set; those that are missing don't exist for this account. */
  password?: string;
  mpin?: string;
  answers?: Answers;
  kycStatus: string;
  balance: string;
  /** The part of the balance that can't be spent at the moment. */
  held: string;
  pockets: Pocket[];
  /** Earned this month. */
  commission: string;
  /** What the forms of the app ask for: on their general page, and by category on the others. */
  general: Values;
  categories: Pages;
  mayHoldChildren?: boolean;
  /** What a parent has set for a child wallet. The sandbox keeps them, and holds nobody to them. */
  limits?: Limits;
  /** What a child wallet may use: system modules, and services of the platform. */
  services?: { Ext: object; Int: object };
  /** Products without end, to see how the app bears them. */
  extraProducts?: number;
};

type Total = { Overall: string };
export type Limits = {
  NonKyc: { Max: string; Min: string; Threshold: { Daily: Total; Weekly: Total; Monthly: Total } };
};
export type Answers = Record<string, string>;
export type Values = Record<string, unknown>;
/** Those of a form, by category. */
export type Pages = Record<string, Values>;
export type Pocket = {
  PocketID: string;
  PocketName: string;
  Balance: string;
  Type: '0' | '1';
  TargetAmount: string;
  TargetDate: string;
  IsLock: '0' | '1';
  CreateDate: string;
  /** "2" unless it is said: any other is a balance that the platform lists beside the pockets. */
  BalanceType?: string;
};

export const userTypeOf = ({ kind }: Person): UserType => kinds[kind].userType;

/** The name of a business, where the forms of the app ask for it. */
export const businessName: { readonly [Type in UserType]?: string } = {
  '1': 'ResellerName',
  '3': 'MerchantName',
  '4': 'BranchName',
  '5': 'EnterpriseName',
  '6': 'BranchName',
};

export function person(phone: string, name: string, kind: Kind, more: Partial<Person> = {}): Person {
  const { userType, usually } = kinds[kind];
  const [FirstName = '', LastName = ''] = name.split(' ');
  const business = businessName[userType];
  return {
    id: `${userType}${phone}`,
    phone,
    kind,
    ...usually,
    kycStatus: '2',
    balance: '500.00',
    held: '0.00',
    pockets: [],
    commission: '0.00',
    general: {
      FirstName,
      LastName,
      ...(business && { [business]: `${LastName} Services` }),
      Phone: phone,
      DOB: '1985-07-14',
      Email: `${FirstName.toLowerCase()}@example.com`,
      Address1: '4 Market Street',
      City: 'Port Amara',
    },
    categories: {},
    ...more,
  };
}

const known = { password: '135790', mpin: '1357', answers: { '1': 'sandbox', '2': 'sandbox' } };
const fresh = { password: '', mpin: '', answers: {} };
const savings: Pocket = {
  PocketID: '1',
  PocketName: 'Holidays',
  Balance: '7.50',
  Type: '1',
  TargetAmount: '300.00',
  TargetDate: '2030-07-01',
  IsLock: '0',
  CreateDate: '2026-01-15',
};

/** Those who are `fresh` choose their secrets at the activation. */
const samples = {
  awa: person('770000001', 'Awa Diop', 'subscriber', {
    ...known,
    balance: '100.00',
    held: '20.00',
    pockets: [savings],
    mayHoldChildren: true,
  }),
  moussa: person('770000002', 'Moussa Ba', 'subscriber', {
    ...known,
    balance: '100.00',
    mayHoldChildren: true,
  }),
  binta: person('770000003', 'Binta Diop', 'childWallet', {
    ...known,
    parent: '770000001',
    services: { Ext: { '1': {} }, Int: { '603': {} } },
  }),
  idrissa: person('770000013', 'Idrissa Diop', 'childWallet', {
    ...known,
    parent: '770000001',
    balance: '8.35',
    services: { Ext: {}, Int: { '802': { Custom: { '0': '773000003', '1': '773000004' } } } },
  }),
  kine: person('770000004', 'Kine Fall', 'subscriber', { ...known, extraProducts: 5000 }),
  fatou: person('0770000005', 'Fatou Sarr', 'subscriber', fresh),
  ousmane: person('77000006', 'Ousmane Sy', 'subscriber', fresh),

  omar: person('771000001', 'Omar Sow', 'agentChanel', { ...known, commission: '42.75' }),
  ibra: person('771000002', 'Ibra Gueye', 'agent', { ...known, parent: '771000001', commission: '12.30' }),
  coumba: person('771000003', 'Coumba Sow', 'agentChanelASR', { ...known, parent: '771000001' }),
  demba: person('771000004', 'Demba Gueye', 'agentASR', { ...known, parent: '771000002' }),
  yacine: person('771000005', 'Yacine Niang', 'cardAgent', { ...known, parent: '771000001' }),
  adama: person('771000006', 'Adama Kane', 'agent', { ...fresh, parent: '771000001' }),
  // For the build that has no login password and no questions, and an MPIN of six digits
  mariam: person('771000007', 'Mariam Camara', 'agent', { mpin: '135790', commission: '8.05' }),
  sekou: person('771000008', 'Sekou Barry', 'agent', { mpin: '' }),

  aida: person('773000001', 'Aida Ndiaye', 'merchantTop', known),
  pape: person('773000002', 'Pape Ndiaye', 'merchantChanel', { ...known, parent: '773000001' }),
  rama: person('773000003', 'Rama Faye', 'merchant', { ...known, parent: '773000002' }),
  lamine: person('773000004', 'Lamine Cisse', 'merchantTopLast', known),
  khady: person('773000005', 'Khady Faye', 'merchantTerminal', { ...known, parent: '773000003' }),
  samba: person('773000006', 'Samba Thiam', 'merchantTopLast', fresh),

  astou: person('774000001', 'Astou Mbaye', 'cocChanel', known),
  cheikh: person('774000002', 'Cheikh Seck', 'coc', { ...known, parent: '774000001' }),
  dior: person('774000003', 'Dior Mbaye', 'cocChanelASR', { ...known, parent: '774000001' }),
  malick: person('774000004', 'Malick Seck', 'cocASR', { ...known, parent: '774000002' }),
  ndeye: person('774000005', 'Ndeye Diouf', 'coc', { ...fresh, parent: '774000001' }),

  aliou: person('775000001', 'Aliou Wade', 'enterprise', known),

  sokhna: person('776000001', 'Sokhna Dieng', 'bankChanel', known),
  modou: person('776000002', 'Modou Lo', 'bank', { ...known, parent: '776000001' }),
  penda: person('776000003', 'Penda Dieng', 'bankChanelASR', { ...known, parent: '776000001' }),
  abdou: person('776000004', 'Abdou Lo', 'bankASR', { ...known, parent: '776000002' }),
  seynabou: person('776000005', 'Seynabou Toure', 'bank', { ...fresh, parent: '776000001' }),
};

/** The sample accounts by first name, and by phone those who register themselves. */
export type People = Record<keyof typeof samples, Person> & Record<string, Person>;

export const samplePeople = (): People => structuredClone(samples);

export const findPerson = ({ people }: { people: People }, phone: string | undefined): Person | undefined =>
  Object.values(people).find((somebody) => somebody.phone === phone);
