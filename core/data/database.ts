/*
 * Turns typed calls into SQL on one open database, which a module variable holds. The table
 * statements are built from the column lists in tables, and a small set of helpers reads, adds,
 * changes and removes rows. The exported functions are mostly these helpers bound to a table, a
 * filter and an order. Each row carries a key made from its owner's phone number, and the filters
 * compare that key. openStore must have resolved before the first read or write; a write takes
 * effect at once, but whenSaved tells when it is kept.
 */
import { type Column, type Row, type Table, tables, type Values } from './tables';
import { CurrentUserPhone } from '@/core/account/session';
import { buildValue, GoodSellModuleID } from '@/core/config';
import { ExternalSystemModuleEnum, ProductTypeEnum } from '@/core/enums';
import { multiplyAmounts, roundTwoDecimals } from '@/core/values/amounts';
import { EncryptData } from '@/core/wire/encoding';
import { openDatabase } from '@/device/storage/database';
import type { Database, Value } from '@/device/storage/databaseTypes';

/*
 * What the phone keeps about its users between two starts: keys, profile, catalogue and points of each phone
 * number, side by side. Unless it says otherwise, an operation is about the current user. Everything here is
 * synchronous, so a screen is drawn with its data at once.
 */
let database: Database;
/**
 * Compared with the number kept in the file; when they are equal, open creates nothing. A higher
 * number runs the CREATE statements again, but IF NOT EXISTS leaves an existing table as it is, so
 * a new column in an old table needs a statement of its own.
 */
const schemaVersion = 4;
const tableNames = Object.keys(tables) as Table[];

/**
 * Holds the opening under way or done, so that callers of whenStoreIsOpen share one. openStore
 * itself replaces it and opens again.
 */
let opening: Promise<void> | undefined;
/**
 * Once the database is set, the rest of open runs without a pause, so other code does not see it
 * between the opening and the creation of the tables.
 */
export const isStoreOpen = () => database !== undefined;

/** Opens the database. Nothing else here works before that. */
export const openStore = () =>
  (opening = open().catch((error) => {
    opening = undefined; // the next to ask tries again
    throw error;
  }));

/** The same, once for the whole app. */
export const whenStoreIsOpen = () => opening ?? openStore();

/** Resolves when all that was written will outlive a restart; rejects when the phone can't keep it. */
export const whenSaved = () => database.saved();

async function open() {
  database = await openDatabase(buildValue('DB_NAME'));
  // SQLite gives a new file the version 0, so a first start goes on to create the tables.
  if (getDBVersion() === schemaVersion) return;
  for (const name of tableNames) {
    // Points must stay numbers: a TEXT column would return 50 as "50", and change, which compares
    // strictly, would then write the same points again.
    const type = name === 'loyaltypoints' ? 'INTEGER' : 'TEXT';
    const columns = tables[name].map((column) => `, ${column} ${type} NOT NULL`).join('');
    // SQLite gives a new row an id above the highest in the table, so id order is the order of
    // storing. The reads that take the first or the last row depend on this. NOT NULL makes a null
    // value fail the statement.
    database.write(
      `CREATE TABLE IF NOT EXISTS ${name} (id INTEGER PRIMARY KEY, phone TEXT NOT NULL${columns})`,
    );
  }
  // Home shows a handful of services at once, out of what may be thousands of products.
  database.write(
    'CREATE INDEX IF NOT EXISTS services ON external_products (phone, systemSerID, sysModuleID)',
  );
  // Written last: if a statement before it throws, the old number stays and the next opening
  // repeats the work, which IF NOT EXISTS allows.
  database.write(`PRAGMA user_version = ${schemaVersion}`);
}

export const getDBVersion = () => database.read('PRAGMA user_version')[0]?.user_version;

// --- Rows ---------------------------------------------------------------------------------------

/** The key that marks the rows of a phone number. A text with a comma is such a key already. */
const keyOf = (phone: string) => (phone.includes(',') ? phone : EncryptData(phone));
/**
 * A function, not a constant, because the current user changes while the app runs. Rows are found
 * by comparing keys as text, so a number must give the same key each time.
 */
const mine = () => ({ phone: keyOf(CurrentUserPhone) });

type Filter<Name extends Table> = { [Key in Column<Name> | 'phone']?: string | readonly string[] };

/**
 * Builds a WHERE text and its values in the same order. With { sysModuleID: ["a", "b"], phone: "k"
 * } it gives "sysModuleID IN (?,?) AND phone IN (?)" and the values a, b, k. No filter at all
 * gives "1", which is true for each row. An empty list matches nothing, and an undefined value is
 * looked up as the empty text instead of being dropped.
 */
function condition(filter: Filter<Table>) {
  const parts = Object.entries(filter).map(([column, value]) => ({ column, values: [value ?? ''].flat() }));
  return {
    sql:
      parts.map(({ column, values }) => `${column} IN (${values.map(() => '?').join()})`).join(' AND ') ||
      '1',
    values: parts.flatMap(({ values }) => values),
  };
}

interface Order<Name extends Table> {
  /** Only the first stored row for each value of this column. */
  oneFor?: Column<Name>;
  /** Sorted as text, so "10" comes before "2". */
  by?: Column<Name>;
}

/**
 * With oneFor, the filter stands inside the subquery, so another user's row can't take the first
 * place in a group. If ids 3 and 5 share a value and 8 has its own, rows 3 and 8 are returned. The
 * filter's marks occur once in either form, so its values are passed once. Sorting by id last
 * keeps rows with equal values in the order of storing. Table and column names go into the text
 * itself, as a mark can stand only for a value; they must come from tables.
 */
function find<Name extends Table>(table: Name, filter: Filter<Name>, { oneFor, by }: Order<Name> = {}) {
  const { sql, values } = condition(filter);
  const rows = oneFor ? `id IN (SELECT min(id) FROM ${table} WHERE ${sql} GROUP BY ${oneFor})` : sql;
  const order = by ? `${by}, id` : 'id';
  return database.read(`SELECT * FROM ${table} WHERE ${rows} ORDER BY ${order}`, values) as Row<Name>[];
}

const has = <Name extends Table>(table: Name, filter: Filter<Name>) => {
  const { sql, values } = condition(filter);
  return database.read(`SELECT 1 FROM ${table} WHERE ${sql} LIMIT 1`, values).length > 0;
};

/**
 * Takes the columns from tables and not from the row, so the order of a row's members does not
 * matter and extra ones are ignored. It does not look for rows that the phone already has.
 */
function add<Name extends Table>(table: Name, phone: string, rows: readonly Values<Name>[]) {
  const columns: readonly Column<Name>[] = tables[table];
  const marks = columns.map(() => ', ?').join('');
  database.write(
    `INSERT INTO ${table} (phone, ${columns.join()}) VALUES (?${marks})`,
    rows.map((row) => [keyOf(phone), ...columns.map((column): Value => row[column])]),
  );
}

/** Changes a phone's first row. Members that are no columns are left out. */
function change<Name extends Table>(table: Name, values: Partial<Values<Name>>, phone = CurrentUserPhone) {
  // Tests whether the member is there, not its value: one that is given as undefined counts,
  // becomes null below and fails on NOT NULL.
  const columns = (tables[table] as readonly Column<Name>[]).filter((column) => column in values);
  // A phone without a row gives undefined, and the UPDATE then matches nothing: change does not
  // insert. When no column is left to set, the check below returns early, which also keeps an
  // empty SET list out of the SQL.
  const row = find<Table>(table, { phone: keyOf(phone) })[0] as Row<Name> | undefined;
  // Each write makes a browser seal the whole file anew, and most logins bring nothing new.
  if (columns.every((column) => row?.[column] === values[column])) return;
  database.write(
    `UPDATE ${table} SET ${columns.map((column) => `${column} = ?`).join()}
      WHERE id = (SELECT min(id) FROM ${table} WHERE phone = ?)`,
    [[...columns.map((column): Value => values[column] ?? null), keyOf(phone)]],
  );
}

/**
 * The default is worked out at each call, so a remover called without a number acts on whoever is
 * the current user at that moment.
 */
const remover =
  (table: Table) =>
  (phone = CurrentUserPhone) =>
    database.write(`DELETE FROM ${table} WHERE phone = ?`, [[keyOf(phone)]]);

/** Does all of the work, or none of it. */
function together(work: () => void) {
  // Stands before the try, so a BEGIN that fails is not followed by a ROLLBACK. SQLite has no
  // BEGIN within a BEGIN, so work must not call together again. It must also be synchronous, or
  // COMMIT would run before its writes.
  database.write('BEGIN');
  try {
    work();
    database.write('COMMIT');
  } catch (error) {
    database.write('ROLLBACK');
    throw error;
  }
}

/** Puts rows in the place of all that a phone has in a table. */
export function replaceRows<Name extends Table>(table: Name, phone: string, rows: readonly Values<Name>[]) {
  // The delete has to come first, since remover takes all rows of the phone, new ones included. If
  // a row can't be inserted, the rollback brings the old rows back and the error goes on to the
  // caller.
  together(() => {
    remover(table)(phone);
    add(table, phone, rows);
  });
}

// --- Keys and session ---------------------------------------------------------------------------

export const checkUserinfo = () => has('userinfo', {});
export const checkUserinfoPhoneNum = (phone: string) => has('userinfo', { phone: keyOf(phone) });
/** The keys and session of a phone, if it is activated. */
export const getUserInfo = (phone = CurrentUserPhone) => find('userinfo', { phone: keyOf(phone) })[0];
/**
 * This and the next three give the empty text when the phone has no row, so a caller can't tell
 * that from an empty column.
 */
export const get_ActivationCode = () => getUserInfo()?.activation_code ?? '';
export const get_SignKey = () => getUserInfo()?.sign_key ?? '';
export const get_EncryptinKey = () => getUserInfo()?.encryption_key ?? '';
export const get_SessionID = () => getUserInfo()?.sessionID ?? '';
/**
 * Adds a row even if the phone has one. getUserInfo reads the first, so a second would go
 * unnoticed until the first is removed.
 */
export const add_UserDetails = (phone: string, details: Values<'userinfo'>) =>
  add('userinfo', phone, [details]);
export const update_SessionID = (sessionID: string, phone: string) =>
  change('userinfo', { sessionID }, phone);
export const updateUserApplicationLanguage = (language: string) => change('userinfo', { language });
export const removeUserInfo = remover('userinfo');

// --- Profile ------------------------------------------------------------------------------------

export type Profile = Omit<Values<'personal_info'>, 'profile_pic'>;

export const checkPersonalInfo = (phone = CurrentUserPhone) => has('personal_info', { phone: keyOf(phone) });
export const get_PersonalInfo = () => find('personal_info', mine());
/**
 * Reads the profile again at each call, so the getters below follow a change of user or profile
 * without any refresh.
 */
const ofProfile = (column: Column<'personal_info'>) => () => get_PersonalInfo()[0]?.[column] ?? '';
export const get_GeneralInfo = ofProfile('GeneralInfo');
export const get_BranchInfo = ofProfile('BranchInfo');
export const get_SubscriberInfo = ofProfile('SubscriberInfo');
export const get_ResellerInfo = ofProfile('ResellerInfo');
export const get_MerchantInfo = ofProfile('MerchantInfo');
export const get_ProfilePicture = ofProfile('profile_pic');
export const get_UserId = ofProfile('SubscriberID');
export const add_PersonalInfo = (profile: Profile, profile_pic: string, phone: string) =>
  add('personal_info', phone, [{ ...profile, profile_pic }]);
/**
 * Profile has no picture member and change touches just the columns it is given, so the stored
 * picture outlives an update of the profile.
 */
export const update_PersonalInfo = (profile: Profile, phone = CurrentUserPhone) =>
  change('personal_info', profile, phone);
export const update_ProfilePicture = (profile_pic: string) => change('personal_info', { profile_pic });
export const removePersonalInfo = remover('personal_info');

// --- Catalogue ----------------------------------------------------------------------------------

export const checkInternalProducts = () => has('internal_products', mine());
export const checkExternalProducts = () => has('external_products', mine());
export const checkGoodSellProducts = () => has('goodsell_products', mine());
export const removeInternalsProducts = remover('internal_products');
export const removeExternalsProducts = remover('external_products');
export const removeGoodSellProducts = remover('goodsell_products');

/**
 * Appends a single row. A whole list belongs in replaceRows, which also clears the old rows and
 * undoes a half-done job.
 */
const adder =
  <Name extends Table>(table: Name) =>
  (row: Values<Name>, phone: string) =>
    add(table, phone, [row]);
export const add_InternalProducts = adder('internal_products');
export const add_ExternalProducts = adder('external_products');
export const add_GoodSellProducts = adder('goodsell_products');

// These three tell what any user of this phone has.
export const get_InternalProduct = () => find('internal_products', {});
export const get_Externalproduct = () => find('external_products', {});
export const getGoodSellproduct = () => find('goodsell_products', {});

/**
 * mine comes last in the spread, here and in the two below, so a filter can't replace the owner.
 */
const internal = (filter: Filter<'internal_products'> = {}, order?: Order<'internal_products'>) =>
  find('internal_products', { ...filter, ...mine() }, order);
const external = (filter: Filter<'external_products'> = {}, order?: Order<'external_products'>) =>
  find('external_products', { ...filter, ...mine() }, order);
const goods = (filter: Filter<'goodsell_products'> = {}, order?: Order<'goodsell_products'>) =>
  find('goodsell_products', { ...filter, ...mine() }, order);

/**
 * The first stored row of a service stands for it, and that row's serviceOrder decides its place.
 * Orders "2" and "10" put "10" first.
 */
const perService = { oneFor: 'systemSerID', by: 'serviceOrder' } as const;
const { topup, billpay, voucher } = ExternalSystemModuleEnum;
const { flexi, fix } = ProductTypeEnum;

export const getInternalProductMenu = () => internal({}, { oneFor: 'ModuleID', by: 'ModuleID' });
export const getInternalServices = (ServiceCode: string[]) => internal({ ServiceCode });
export const getExternalProductMenu = () => external({}, perService);
export const getGoodSellProductMenu = () => goods({}, { oneFor: 'sysModuleID', by: 'sysModuleID' });
/**
 * Both modules are searched together, so a service that occurs in both is listed once.
 */
export const getServiceMenuInfoForTopupBillpay = () =>
  external({ sysModuleID: [topup, billpay] }, perService);
export const getServiceMenuInfoForPinSell = () => external({ sysModuleID: voucher }, perService);
export const getModuleIDInfoForTopupBillpay = (sysModuleID: string) => external({ sysModuleID }, perService);
export const getModuleIDInfoForPinsell = getModuleIDInfoForTopupBillpay;
/**
 * The filter fixes the same column that perService groups by, so this and the next return one row
 * at most.
 */
export const getServiceMenuInfoForToInteroperability = () => external({ systemSerID: '9' }, perService);
export const getServiceMenuInfoForFromInteroperability = () => external({ systemSerID: '10' }, perService);
export const getServiceMenuInfoForGoodSell = () => goods({ sysModuleID: GoodSellModuleID }, perService);
export const getServiceMenuInfoForInternalChildWallet = (ServiceCode: string) => internal({ ServiceCode });
export const getServiceMenuInfoForInternalChildWalletByServiceID = (ServiceID: string) =>
  internal({ ServiceID });

/**
 * No sort column is given, so operators come in the order in which their first rows were stored.
 */
export const getOperators = (systemSerID: string) => external({ systemSerID }, { oneFor: 'OperatorID' });
export const getCategorys = (sysModuleID: string) => goods({ sysModuleID }, { oneFor: 'categoryID' });

/**
 * A product can have several rows, one for each denomination; this gives the first of each
 * product. getFixDenominationByProducts then lists all rows of one fixed product.
 */
const byOperator = (productType: string) => (systemSerID: string, OperatorID: string) =>
  external({ systemSerID, OperatorID, productType }, { oneFor: 'productID' });
export const getFlexiProductsByOperators = byOperator(flexi);
export const getFixProductsByOperators = byOperator(fix);

const byCategory = (productType: string) => (sysModuleID: string, categoryID: string) =>
  goods({ sysModuleID, categoryID, productType }, { oneFor: 'productID' });
export const getFlexiProductsByCategory = byCategory(flexi);
export const getFixProductsByCategory = byCategory(fix);

export const getFixDenominationByProducts = (systemSerID: string, OperatorID: string, productID: string) =>
  external({ systemSerID, OperatorID, productID, productType: fix });
export const getGoodsFixDenominationByProducts = (systemSerID: string, productID: string) =>
  goods({ systemSerID, productID, productType: fix });
/**
 * Returns the matching rows, not a single value, and does not narrow them by service or operator.
 * minVal is sorted as text.
 */
export const getMaxvalueofFixPro = (productID: string, productType: string) =>
  external({ productID, productType }, { by: 'minVal' });
export const getGoodsellMaxvalueofFixPro = (productID: string, productType: string) =>
  goods({ productID, productType }, { by: 'minVal' });

/** The fee of a payment: that of the last denomination whose band holds the amount. */
export function surchargeCalculation(
  amount: string,
  systemSerID: string,
  OperatorID: string,
  productID: string,
) {
  // The rows come in the order of storing, so the last that fits wins: for 50, two bands from 20
  // to 500 with fees 10 and 20 give 20. Both ends of a band belong to it. An amount that is no
  // number fits no band, and a rule whose fee is zero is passed over, so an earlier one can apply.
  const rule = external({ systemSerID, OperatorID, productID })
    .filter(
      ({ minVal, maxVal, SurchargeValue }) =>
        Number(amount) >= Number(minVal) && Number(amount) <= Number(maxVal) && Number(SurchargeValue) !== 0,
    )
    .at(-1);
  if (!rule) return roundTwoDecimals(0);
  // A percentage of 1.5 on 100 is 100 × 1.5 × 0.01, shown as "1.50". With other types the value
  // itself is the fee, whatever the amount.
  const isPercentage = rule.SurchargeType === '' || rule.SurchargeType === '0';
  return roundTwoDecimals(
    isPercentage ? multiplyAmounts(amount, rule.SurchargeValue, '0.01') : rule.SurchargeValue,
  );
}

// --- Points -------------------------------------------------------------------------------------

export const checkloyaltypointsinfo = () => has('loyaltypoints', {});
export const add_LoyaltyPoints = (phone: string, points: number) =>
  add('loyaltypoints', phone, [{ loyaltypoints: points }]);
/**
 * Changes an existing row only; add_LoyaltyPoints must have made one for the user before.
 */
export const update_LoyaltyPoints = (points: number) => change('loyaltypoints', { loyaltypoints: points });
export const getLoyaltyPoints = () => find('loyaltypoints', mine());

// --- Owners of old rows -------------------------------------------------------------------------

/** Rows once named their owner by the plain number. */
export function update_PhoneNumber(table: Table, phone: string) {
  if (phone.includes(',')) return;
  // Converts one row at a time, the oldest that still has the plain number. The converted row no
  // longer matches, so the next call with the same number reaches the next row.
  database.write(`UPDATE ${table} SET phone = ? WHERE id = (SELECT min(id) FROM ${table} WHERE phone = ?)`, [
    [keyOf(phone), phone],
  ]);
}

const ownersOf = (table: Table) => () => {
  // Gives one entry for each row, not for each number: three rows of one phone give three entries,
  // and so three updates that convert all three. The list is read in full before the first update
  // changes what it would match.
  const plain = database.read(`SELECT phone FROM ${table} WHERE phone NOT LIKE '%,%' ORDER BY id`);
  for (const { phone } of plain) update_PhoneNumber(table, String(phone));
};
export const update_Phone_USERINFO = ownersOf('userinfo');
export const update_Phone_PERSONALINFO = ownersOf('personal_info');
export const update_Phone_INTERNALPRODUCT = ownersOf('internal_products');
export const update_Phone_GOODSELLPRODUCT = ownersOf('goodsell_products');
export const update_Phone_EXTERNALPRODUCT = ownersOf('external_products');
export const update_Phone_LOYALTYPOINT = ownersOf('loyaltypoints');

/**
 * Until a row is converted, the reads for the current user miss it, for they look for the key. A
 * second run finds no plain numbers and changes nothing; one that broke off is taken up where it
 * stopped.
 */
export function Migrate_DB() {
  update_Phone_USERINFO();
  update_Phone_PERSONALINFO();
  update_Phone_INTERNALPRODUCT();
  update_Phone_GOODSELLPRODUCT();
  update_Phone_EXTERNALPRODUCT();
  update_Phone_LOYALTYPOINT();
}
