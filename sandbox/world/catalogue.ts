/*
 * Builds the lists of what an account may use, and gives services and products the names under
 * which the journal records them. Two tables feed it: the platform's own modules, picked by the
 * kind of the account and its sender code, and the rows of outside products, filtered by user
 * type. A product row is written in shorthand, and its price text is parsed again at each lookup
 * into bands with limits, an on-sale flag and a fee. The lists for display and the lookup of a
 * single product share that parser and the same permission check, so they agree on prices and on
 * who may buy. Several ids come from positions in the tables, so the order of entries matters.
 */
import { columns, type Reply } from '../operation.ts';
import { namedIn } from './french.ts';
import type { Purpose } from './ledger.ts';
import { type Kind, kinds, type Person, type UserType, userTypeOf } from './people.ts';

// Moving money between accounts of the platform

/**
 * The modules with their services, which are named by who sends to whom: S a customer, CD a child wallet, OS a
 * customer of another operator, NR somebody without an account, A an agent, M a merchant, O a branch point, B a
 * bank, EC an enterprise, T the holder of a token.
 */
const modules = {
  cashIn: ['1', 'Cash In', 'cash-in', 'A2S O2S B2S'],
  agentTransfer: ['2', 'Agent Transfer', 'agent-transfer', 'A2A'],
  withdrawal: ['3', 'Withdrawal', 'withdraw', 'A2B O2B B2B EC2B'],
  businessPayment: ['4', 'Enterprise Payment', 'business-payment', 'S2EC CD2EC A2EC M2EC'],
  walletTopup: ['5', 'Wallet Top Up', 'Load-in', 'A2O O2O B2O'],
  p2pTransfer: ['6', 'Money Transfer', 'send-money', 'S2S S2NR CD2S CD2CD CD2OS A2NR O2NR'],
  cashOut: ['7', 'Cash Out', 'cash-out', 'S2A CD2A'],
  merchantPayment: ['8', 'Merchant Payment', 'merchant-payment', 'S2M CD2M M2M'],
  merchantTransfer: ['9', 'Merchant Transfer', 'transfer', 'M2MT'],
  merchantSettlement: ['10', 'Settlement', 'to-bank', 'M2B'],
  branchTransfer: ['11', 'Branch Transfer', 'branch-transfer', 'O2OB'],
  e2ePayment: ['13', 'Payment to an Enterprise', 'a2a', 'EC2EC'],
  disbursement: ['14', 'Disbursement', 'salary', 'EC2S'],
  bankTransfer: ['15', 'Bank Transfer', 'bank-transfer', 'B2BB'],
  tokenRedeem: ['17', 'Redeem Token', 'redeem-token', 'A2T O2T'],
} as const;

/**
 * The literal types from "as const" let these names pass as keys of the modules; as plain strings
 * they would not fit the rows below.
 */
const forAgents = ['cashIn', 'agentTransfer', 'withdrawal', 'businessPayment', 'walletTopup'] as const;
const forAssistants = ['cashIn', 'withdrawal', 'tokenRedeem', 'p2pTransfer'] as const;
/**
 * A kind without a row fails to compile. A module listed here only shows up if one of its services
 * starts with the sender code of the account, and the order within a row is the order of the
 * resulting list.
 */
const modulesOf: { readonly [Name in Kind]: readonly (keyof typeof modules)[] } = {
  subscriber: ['cashOut', 'p2pTransfer', 'merchantPayment', 'businessPayment'],
  childWallet: ['cashOut', 'p2pTransfer', 'merchantPayment', 'businessPayment'],
  agentChanel: [...forAgents, 'tokenRedeem', 'p2pTransfer'],
  agent: [...forAgents, 'tokenRedeem', 'p2pTransfer'],
  cardAgent: [...forAgents, 'tokenRedeem', 'p2pTransfer'],
  agentChanelASR: [...forAssistants, 'businessPayment'],
  agentASR: [...forAssistants, 'businessPayment'],
  merchantTop: ['merchantPayment', 'merchantTransfer', 'merchantSettlement', 'businessPayment'],
  merchantTopLast: ['merchantPayment', 'merchantTransfer', 'merchantSettlement', 'businessPayment'],
  merchantChanel: ['merchantPayment', 'merchantSettlement', 'businessPayment'],
  merchant: ['merchantPayment', 'merchantSettlement'],
  merchantTerminal: ['merchantPayment'],
  cocChanel: [...forAssistants, 'branchTransfer', 'walletTopup'],
  coc: [...forAssistants, 'walletTopup'],
  cocChanelASR: forAssistants,
  cocASR: forAssistants,
  enterprise: ['withdrawal', 'e2ePayment', 'disbursement'],
  bankChanel: ['cashIn', 'withdrawal', 'walletTopup'],
  bank: ['cashIn', 'bankTransfer', 'withdrawal', 'walletTopup'],
  bankChanelASR: ['cashIn', 'withdrawal'],
  bankASR: ['cashIn', 'withdrawal'],
};

/** Who somebody is in the names of the services. Customers also see what they may grant to a child wallet. */
const senders: { readonly [Type in UserType]: readonly string[] } = {
  '1': ['A'],
  '2': ['S', 'CD'],
  '3': ['M'],
  '4': ['O'],
  '5': ['EC'],
  '6': ['B'],
};

/**
 * Flattens the modules of a kind into one entry per matching service. The place is counted before
 * filtering, so an id does not depend on who asks: an agent's A2NR is sixth in Money Transfer and
 * gets 606. Reordering the codes of a module would therefore change ids; new ones belong at the
 * end.
 */
const internalServices = ({ kind }: Person): Reply[] =>
  modulesOf[kind].flatMap((module) => {
    const [InternalModuleID, ModuleName, image, services] = modules[module];
    // A child wallet is matched on CD alone, so from Cash Out it gets CD2A as 702 but not S2A,
    // which is 701. The code before the "2" is compared whole, which keeps EC2B from counting as a
    // service of any shorter code.
    const mine = kind === 'childWallet' ? ['CD'] : senders[kinds[kind].userType];
    return services.split(' ').flatMap((service, place) =>
      mine.includes(service.split('2')[0] ?? '')
        ? {
            InternalModuleID,
            ModuleName,
            ServiceID: `${InternalModuleID}0${place + 1}`,
            ServiceName: ModuleName,
            ServiceCode: `S-${service}`,
            ServiceType: '0',
            ServiceImage: `ms-icon-${image}`,
            MinAmount: '1',
            MaxAmount: '5000',
          }
        : [],
    );
  });

type Module = (typeof modules)[keyof typeof modules];

/**
 * The ServiceID here is that of the module, such as 1, and not the longer id of a single service,
 * such as 101. The product code is the name in capitals without spaces: "Cash In" becomes CASHIN.
 */
const purposeOf = ([ServiceID, ProductName]: Module): Purpose => ({
  ServiceType: '0',
  ServiceID,
  ProductName,
  ProductCode: ProductName.toUpperCase().replaceAll(' ', ''),
});

/** A module as the journal names it. */
export const internalService = (name: keyof typeof modules): Purpose => purposeOf(modules[name]);

/** The module under which money goes from one wallet to another. */
export function serviceBetween(from: Person, to: Person): Purpose {
  // Only the first sender code of each side counts, so a child wallet is treated as S here. A
  // customer paying a merchant gives S2M and thus Merchant Payment; a pair that no module lists,
  // such as M2S, falls back to Money Transfer. Each code stands in one module only, so the order
  // of the search doesn't matter.
  const service = [from, to].map((side) => senders[userTypeOf(side)][0]).join('2');
  const module = Object.values(modules).find(([, , , services]) => services.split(' ').includes(service));
  return purposeOf(module ?? modules.p2pTransfer);
}

// What outside providers and shops sell

const field = (Key: string, Name: string, more: object = {}) => ({
  FieldType: 'String',
  Key,
  Name,
  Order: '1',
  ResponseDescription: `${Name} is not valid`,
  Validation: { MinLength: '3', MaxLength: '20', Required: 'Required', Show: 'Yes', IsEditable: 'Yes' },
  ...more,
});
/**
 * Merged into at most one entry of what a product asks for.
 */
const reference = { TxReference: 'Yes' };
const phone = {
  Phone: {
    Title: 'Phone Number',
    Pattern: '',
    Validation: { MinLength: '8', MaxLength: '12', Required: 'Required' },
    ResponseDescription: 'Enter a valid phone number',
  },
};
const email = {
  Email: {
    Title: 'E-mail',
    Pattern: '',
    Validation: {},
    ResponseDescription: 'Enter a valid e-mail address',
  },
};

/**
 * Spreads copies, so that the shared phone entry stays unmarked for the products that take their
 * reference from a field instead.
 */
const phoneReference = { NotificationInfo: { Phone: { ...phone.Phone, ...reference } } };
const meter = { FieldInfo: [field('MeterNumber', 'Meter Number', reference)], NotificationInfo: email };
const account = { FieldInfo: [field('AccountNumber', 'Account Number', reference)], NotificationInfo: phone };
/**
 * Replaces the default Validation as a whole, because the extra members of a field are spread over
 * it without merging. The length limits go along with the Required mark.
 */
const optional = { Validation: {} };
/**
 * Has one field of each type used here, all on a single product. Radio and Dropdown carry their
 * choices in Values, but MultiSelect has them in Validation.Content.
 */
const everyKind = {
  FieldInfo: [
    ...meter.FieldInfo,
    field('Flat', 'Flat Number', { FieldType: 'Number', ...optional }),
    field('Reading', 'Meter Reading', { FieldType: 'Decimal', ...optional }),
    field('BillDate', 'Date of the Bill', { FieldType: 'Date', ...optional }),
    field('ReadAt', 'Time of the Reading', {
      FieldType: 'DateTime',
      Validation: { AllowTime: 'hour_minute' },
    }),
    field('Use', 'Use', { FieldType: 'Radio', Values: { home: 'Home', trade: 'Business' }, ...optional }),
    field('Region', 'Region', {
      FieldType: 'Dropdown',
      Values: { north: 'North', south: 'South', other: 'Other' },
    }),
    field('Covers', 'The Payment Covers', {
      FieldType: 'MultiSelect',
      Validation: { Content: { power: 'Power', rent: 'Rent of the Meter', arrears: 'Arrears' } },
    }),
    field('Photo', 'Photo of the Meter', { FieldType: 'FileUpload' }),
  ],
  NotificationInfo: email,
};
/**
 * The account's own fields are listed again because FieldInfo replaces the spread one; without
 * them only the date would be asked for.
 */
const bankAccount = {
  ...account,
  FieldInfo: [...account.FieldInfo, field('ValueDate', 'Value Date', { FieldType: 'Date' })],
};
/**
 * Leaves out NotificationInfo, which each product using it adds for itself.
 */
const gift = { FieldInfo: [field('Recipient', 'Recipient', reference)] };
const remittance = {
  FieldInfo: [
    field('receiverfirstName', 'First Name of the Receiver'),
    field('receiverlastName', 'Last Name of the Receiver', reference),
    field('senderfirstName', 'First Name of the Sender', optional),
    field('senderlastName', 'Last Name of the Sender'),
  ],
  NotificationInfo: phone,
};
const country = field('Country', 'Country', {
  FieldType: 'Dropdown',
  Values: { SN: 'Senegal', ML: 'Mali' },
  ...reference,
});

type Service = readonly [id: string, name: string, moduleID: string, module: string, image: string];
const airtime: Service = ['1', 'Airtime', '1', 'Top Up', 'airtime'];
const internet: Service = ['2', 'Mobile Internet', '1', 'Top Up', 'internet'];
const electricity: Service = ['3', 'Electricity', '2', 'Bill Payment', 'electricity'];
const water: Service = ['4', 'Water', '2', 'Bill Payment', 'water'];
const codes: Service = ['5', 'Prepaid Codes', '3', 'PIN Sale', 'pin'];
const toBank: Service = ['9', 'To Bank', '4', 'Wallet', 'to-bank'];
const fromBank: Service = ['10', 'From Bank', '4', 'Wallet', 'from-bank'];
/**
 * Goods are told from other products by comparing with this very object, so a shop product has to
 * use this constant and not an equal copy.
 */
const shops: Service = ['12', 'Shop Vouchers', '100', 'Goods', 'goods-service'];

/**
 * "1-500" stands for any amount between the two, "5 10" for a choice of prices, and "(50)" for one that is not on sale
 * at the moment. A fee follows after "+".
 */
type Product = readonly [Service, seller: string, code: string, name: string, prices: string, asks: Asks];
/**
 * Ends up in the ProfileInfo of a listed product, where a MinorCurrency given here overrides the
 * default of 2. The lookup of a single product passes these members on without that default.
 */
type Asks = {
  readonly FieldInfo?: readonly { Key: string; Name: string }[];
  readonly NotificationInfo?: { readonly [Name in 'Phone' | 'Email']?: { Title: string } };
  readonly MinorCurrency?: string;
};
/**
 * The position of a row gives its ProductID, so a row put in between shifts the ids of all that
 * follow. Codes have to be unique, since lookups stop at the first match.
 */
const products: readonly Product[] = [
  [airtime, 'Zeltel', 'ZELTEL', 'Zeltel Airtime', '1-500', { ...phoneReference, MinorCurrency: '0' }],
  [airtime, 'Zeltel', 'ZELTELPLAN', 'Zeltel Talk Plans', '5 10 20 (50) +2%', phoneReference],
  [airtime, 'Orbia', 'ORBIA', 'Orbia Airtime', '1-200 +1.5%', phoneReference],
  [internet, 'Zeltel', 'ZELTELNET', 'Zeltel Internet', '3 8 15 +0.25', phoneReference],
  [electricity, 'Lumina', 'LUMINA', 'Lumina Electricity', '1-2000 +0.50', everyKind],
  [electricity, 'Senelec', 'SENELEC', 'Electricity Bill', '1-2000 +1%', meter],
  [electricity, 'Woyofal', 'WOYOFAL', 'Prepaid Meter', '1-500', meter],
  [electricity, 'Solara', 'SOLARA', 'Solar Home Plans', '15 30', meter],
  [water, 'SDE', 'SDE', 'Water Bill', '1-1000', meter],
  [codes, 'Gamora', 'GAMORA', 'Game Codes', '10 25 50', { NotificationInfo: { ...phone, ...email } }],
  [codes, 'Zeltel', 'ZELTELPIN', 'Zeltel Scratch Cards', '1 2 5 +1%', { NotificationInfo: phone }],
  [toBank, 'Harbour Bank', 'HARBOURIN', 'To a Bank Account', '5-5000 +0.75', bankAccount],
  [toBank, 'Harbour Bank', 'HARBOURPLAN', 'Savings Plans', '20 50 +1%', bankAccount],
  [toBank, 'APG', 'APG', 'Cash in Another Country', '5-1000', { FieldInfo: [country] }],
  [toBank, 'Baysim', 'BAYSIM', 'Baysim Account', '5-1000', account],
  [toBank, 'TagPay', 'TAGPAYOUT', 'TagPay Account', '5-1000', account],
  [toBank, 'PayCard', 'PAYCARDOUT', 'PayCard', '5-1000', account],
  [fromBank, 'Harbour Bank', 'HARBOUROUT', 'From a Bank Account', '5-5000 +0.75', bankAccount],
  [fromBank, 'Wari', 'WARI', 'Wari Transfer', '1-5000', remittance],
  [fromBank, 'TagPay', 'TAGPAYIN', 'TagPay Account', '5-1000', account],
  [fromBank, 'PayCard', 'PAYCARDPAY', 'PayCard', '5-1000', account],
  [shops, 'Groceries', 'GROCERIES', 'Groceries Voucher', '5-300', { ...gift, NotificationInfo: phone }],
  [shops, 'Books', 'BOOKS', 'Book Voucher', '3 10 20', { ...gift, NotificationInfo: email }],
  [shops, '', 'GIFT', 'Gift Voucher', '1-100', { NotificationInfo: phone }],
];

/**
 * Each extra product is a plan with one fixed price equal to its number: a count of 3 gives
 * ORBIANET1 to ORBIANET3 at 1, 2 and 3. Without a count there are none.
 */
const extraProducts = (count = 0): Product[] =>
  Array.from({ length: count }, (_, place) => [
    internet,
    'Orbia',
    `ORBIANET${place + 1}`,
    `Orbia Internet ${place + 1}`,
    `${place + 1}`,
    phoneReference,
  ]);

/** The modules that each kind of account may sell or use. */
const modulesSold: Readonly<Record<string, string>> = {
  '1': '1 2 3 4 100',
  '2': '1 2 3 4 100',
  '3': '1 2 100',
  '4': '1 2 3 4',
  '5': '',
  '6': '2',
};

/**
 * For "5 10 20 (50) +2%" this gives four plans, each with a fee of type 0 and value 2, the last
 * one marked as not on sale. For "1-2000 +0.50" it gives one band from 1 to 2000 with a fee of
 * type 1 and value 0.50.
 */
function denominations(prices: string) {
  const [amounts = '', fee] = prices.split('+');
  // Stays undefined when there is no "+", and the spread below then leaves the Fee member out
  // altogether.
  const Fee = fee && {
    SurchargeType: fee.endsWith('%') ? '0' : '1',
    SurchargeValue: fee.replace('%', ''),
  };
  // The space before "+" is still there after the split; untrimmed, it would add a band with empty
  // amounts.
  return amounts
    .trim()
    .split(' ')
    .map((amount) => {
      // A single price is its own maximum, so "5" runs from 5 to 5. The brackets go first, as they
      // would otherwise end up in the amounts.
      const [MinAmount = '', MaxAmount = MinAmount] = amount.replace(/[()]/g, '').split('-');
      const IsProductDenominationActive = amount.startsWith('(') ? '0' : '1';
      return { MinAmount, MaxAmount, IsProductDenominationActive, ...(Fee && { Fee }) };
    });
}

/**
 * Extras come last, so that they leave the ids of the fixed products as they are.
 */
const productsFor = ({ extraProducts: extra }: Person) => [...products, ...extraProducts(extra)];
/**
 * Compares whole ids, so that module 1 is not found in 100. An unknown or absent user type sells
 * nothing.
 */
export const sellsModule = (userType: string | undefined, moduleID: string): boolean =>
  (modulesSold[userType ?? ''] ?? '').split(' ').includes(moduleID);
const maySell = (person: Person, moduleID: string) => sellsModule(userTypeOf(person), moduleID);

/** A product that somebody may buy, with its bands or plans. */
export function findProduct(person: Person, ProductCode: string) {
  // An unknown code and a product that this person may not buy both give undefined, so a caller
  // can't tell them apart. The bands include those not on sale, which only their flag shows.
  const product = productsFor(person).find(([, , code]) => code === ProductCode);
  if (!product) return undefined;
  const [[serviceID, , moduleID], , , , prices, asks] = product;
  return maySell(person, moduleID)
    ? { serviceID, moduleID, bands: denominations(prices), ...asks }
    : undefined;
}

/**
 * Lists either the shop goods or everything else, never both. The place is taken before filtering,
 * so products left out leave gaps in the ids instead of renumbering the rest. A price text with a
 * "-" makes type 0, an open amount; fixed prices make type 1.
 */
const soldProducts = (person: Person, goods: boolean): Reply[] =>
  productsFor(person).flatMap(([service, seller, code, name, prices, asks], place) => {
    const [SystemServiceID, SystemServiceName, SystemModuleID, SystemModuleName, image] = service;
    if (!maySell(person, SystemModuleID) || goods !== (service === shops)) return [];
    return {
      ProductID: String(place + 1),
      ProductName: name,
      ProductCode: code,
      ProductType: prices.includes('-') ? '0' : '1',
      Description: name,
      ServiceOrder: SystemServiceID,
      SystemServiceID,
      SystemServiceName,
      SystemModuleID,
      SystemModuleName,
      ...(goods
        ? { CategoryID: seller.toUpperCase(), CategoryName: seller }
        : {
            ImageCode: '',
            OperatorID: seller.toUpperCase(),
            OperatorName: seller,
            ImageID: '',
            ImageType: '',
          }),
      ServiceIconWeb: `ms-icon-${image}`,
      ProfileInfo: { MinorCurrency: '2', ...asks },
      ProductDenominationList: denominations(prices),
    };
  });

/** A product as the journal names it. */
export function soldService(ProductCode: string): Purpose {
  // Searches the fixed products only. Any other code, ORBIANET3 for example, is recorded as Mobile
  // Internet with the code itself as its name, so the journal gets an entry in any case. The
  // ServiceType matches the catalogue's keys: 2 for shop goods, 1 for the rest.
  const product = products.find(([, , code]) => code === ProductCode);
  const [service, , , ProductName] = product ?? [internet, '', '', ProductCode];
  return { ServiceType: service === shops ? '2' : '1', ServiceID: service[0], ProductName, ProductCode };
}

/** What an account may use, by `ProductServiceType`. */
export const catalogue: Readonly<Record<string, (person: Person, language: string) => Reply>> = {
  '0': (person, language) => ({ ServiceList: columns(namedIn(language, internalServices(person))) }),
  '1': (person, language) => ({ ProductList: columns(namedIn(language, soldProducts(person, false))) }),
  '2': (person, language) => ({ ProductList: columns(namedIn(language, soldProducts(person, true))) }),
};
