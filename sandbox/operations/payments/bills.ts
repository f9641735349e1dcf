/*
 * Plays both sides of bill payment: `BillPay` takes the money, and the provider operations answer
 * lookups and keep the numbers a user has saved. Both sides share the remembered `accounts`, so a
 * bill that has been paid is absent from the next lookup. For a prepaid meter the lookup has to
 * come first, because it writes the session that the payment must quote. What differs between the
 * codes stands in `billers`, and the operations read it from there.
 */
import { randomUUID } from 'node:crypto';

import {
  type Feature,
  filled,
  must,
  number,
  oneOf,
  operation,
  providerOperation,
  type Refusal,
  remembered,
  remove,
  type Reply,
  text,
  type World,
} from '../../operation.ts';
import { checkSale, membersIn, purchase, textIn, wrongAmount } from './sales.ts';

const noNumber: Refusal = ['510', 'This number is not known.', 'Ce numéro est inconnu.'];
const noBill: Refusal = ['511', 'This bill is not open.', "Cette facture n'est pas à payer."];
const noSession: Refusal = ['512', 'Look the meter up again.', 'Recherchez à nouveau le compteur.'];
const notSaved: Refusal = ['513', 'This entry is not saved.', "Cette entrée n'est pas enregistrée."];

const codes = ['ElecticityBillPay', 'WoyofalElectricityBillPay', 'WaterBillPay'] as const;
type Code = (typeof codes)[number];

type Bill = { id: string; amount: string; due: string };
/** A meter or a customer's reference. A prepaid meter is paid in the session of its latest lookup. */
type Account = { code: Code; number: string; name: string; bills: Bill[]; session?: string };

const bill = (id: string, amount: string, due: string): Bill => ({ id, amount, due });

/**
 * An empty list of bills means nothing to pay. The one bill of a prepaid meter is there because
 * `lookup` makes a row for each bill, and the session is made with that row. Paying such a meter
 * leaves this bill in place.
 */
const accounts = remembered('billers', (): Account[] => [
  {
    code: 'ElecticityBillPay',
    number: '11110001',
    name: 'Awa Diop',
    bills: [
      bill('E-101', '12.50', '2026-01-31'),
      bill('E-102', '30.00', '2026-02-28'),
      bill('E-103', '8.25', '2026-03-31'),
    ],
  },
  { code: 'ElecticityBillPay', number: '11110002', name: 'Moussa Ba', bills: [] },
  { code: 'WoyofalElectricityBillPay', number: '22220001', name: 'Awa Diop', bills: [bill('', '', '')] },
  { code: 'WoyofalElectricityBillPay', number: '22220002', name: 'Moussa Ba', bills: [] },
  {
    code: 'WaterBillPay',
    number: '33330001',
    name: 'Awa Diop',
    bills: [bill('W-201', '6.40', '2026-02-15'), bill('W-202', '9.00', '2026-04-15')],
  },
  { code: 'WaterBillPay', number: '33330002', name: 'Moussa Ba', bills: [] },
]);

/**
 * The code is part of the search, so a water reference given under an electricity code ends in
 * `noNumber`. Spaces around the number are dropped before it is compared.
 */
function accountOf(world: World, code: Code, given: unknown): Account {
  const account = accounts(world).find((one) => one.code === code && one.number === textIn(given).trim());
  must(account, noNumber);
  return account;
}

type Biller = {
  /** Its product in the catalogue. */
  sells: string;
  /** What its number is called in a lookup, in a payment and in a saved entry. */
  names: readonly [lookup: string, payment: string, saved: string];
  /** The member of a payment that names what was looked up. */
  pays: string;
  /**
   * Makes one row of a lookup's answer. It may also change the account, as the prepaid meter does.
   */
  describe: (account: Account, bill: Bill) => Reply;
};

const billers: Readonly<Record<Code, Biller>> = {
  ElecticityBillPay: {
    sells: 'SENELEC',
    names: ['MeterNumber', 'MeterNumber', 'police'],
    pays: 'NumFacture',
    describe: (account, { id, amount, due }) => ({
      police: account.number,
      client: account.name,
      numfacture: id,
      montant: amount,
      dateecheance: due,
      statuspayment: null,
    }),
  },
  WoyofalElectricityBillPay: {
    sells: 'WOYOFAL',
    names: ['MeterNumber', 'MeterNumber', 'compteur'],
    pays: 'SessionID',
    // Each row gets a new session, stored on the account in the same step, so a second lookup
    // makes the session of the first one useless.
    describe: (account) => ({
      METER_ID: account.number,
      CUSTOMER_NAME: account.name,
      METER_STATUS: 'Active',
      SESSION_ID: (account.session = randomUUID()),
    }),
  },
  WaterBillPay: {
    sells: 'SDE',
    names: ['ReferenceNumber', 'ReferenceClient', 'reference'],
    pays: 'ReferenceFacture',
    // The name is split at its space: "Awa Diop" gives "Awa" and "Diop". The amount leaves as a
    // number here, 6.4 for "6.40", while an electricity bill keeps its text.
    describe: (account, { id, amount, due }) => ({
      reference_client: account.number,
      prenom: account.name.split(' ')[0],
      nom: account.name.split(' ')[1],
      reference_facture: id,
      montant: Number(amount),
      date_echeance: due,
    }),
  },
};

export const signedIn = {
  BillPay: operation({ ...purchase, BillPayData: text }, (request, sender) => {
    // A wrong MPIN, product or amount is refused here, before the bill's data is read. The money
    // waits for `charge`, which leaves room for the checks on the account below.
    const { amount, charge } = checkSale(request, sender, { moduleID: '2' });
    const data = membersIn(request.BillPayData);
    // Both the product and the presence of the paying member decide: SENELEC with a `NumFacture`
    // is an electricity bill.
    const code = codes.find((one) => billers[one].sells === request.ProductCode && billers[one].pays in data);
    // A sale that fits no code touches no account. The meter number serves as its reference, and
    // without one `charge` puts the product code there.
    if (!code) return charge(textIn(data.MeterNumber));

    const { names, pays } = billers[code];
    const account = accountOf(sender.world, code, data[names[1]]);
    if (pays === 'SessionID') {
      // Before a lookup `account.session` is undefined, which no value out of a JSON text can
      // equal, so the payment is refused.
      must(data[pays] === account.session, noSession);
      const receipt = charge(account.number);
      // A session pays once. It is deleted after the charge, so that it still holds for another
      // try if `charge` throws.
      delete account.session;
      return receipt;
    }
    const paid = account.bills.find(({ id }) => id === data[pays]);
    must(paid, noBill);
    // Two texts are compared, so the amounts in `accounts` must be written the way `payable`
    // writes them. A bill is paid in full: 10 towards the 12.50 of E-101 is refused.
    must(paid.amount === amount, wrongAmount);
    const receipt = charge(account.number);
    // The bill goes after the charge, so a payment that throws leaves it open. Paying E-102 leaves
    // E-101 and E-103, in that order.
    account.bills = account.bills.filter((other) => other !== paid);
    return receipt;
  }),
};

// At the provider

const saved = remembered('savedMeters', () => ({
  lastID: 0,
  entries: [] as { id: number; code: Code; msisdn: string; alias: string; given: string }[],
}));

const asking = { OperatorRequestID: number, SystemModuleID: oneOf('2'), SystemServiceID: filled };
const ofUser = { ...asking, ProductCode: oneOf(...codes), MobileNumber: filled };

/**
 * The rows are JSON text within JSON text: a reader parses `ProviderResponse`, and then its
 * `Details` once more.
 */
const listed = (details: readonly Reply[]) => ({
  ProviderResponse: JSON.stringify({ Details: JSON.stringify(details) }),
});

/**
 * Builds the lookup for one code. `oneOf(code)` ties the request to it, so the water address does
 * not take an electricity code.
 */
const lookup = (code: Code) =>
  providerOperation(
    { ...asking, ProductCode: oneOf(code), BillPayData: text },
    ({ BillPayData }, { world }) => {
      // Without open bills the answer carries the description and an empty list. Otherwise `false`
      // is spread, which adds nothing.
      const { names, describe } = billers[code];
      const account = accountOf(world, code, membersIn(BillPayData)[names[0]]);
      return {
        ...(account.bills.length === 0 && { ResponseDescription: 'There is nothing to pay.' }),
        ...listed(account.bills.map((open) => describe(account, open))),
      };
    },
  );

export const providers = {
  '/vendorrest Bills GetElectricityBillList': lookup('ElecticityBillPay'),
  '/vendorrest Bills GetMeterList': lookup('WoyofalElectricityBillPay'),
  '/vendorrest Bills GetWaterBillList': lookup('WaterBillPay'),

  '/vendorrest Bills GetUserCollectionList': providerOperation(
    ofUser,
    ({ ProductCode, MobileNumber }, { world }) =>
      listed(
        saved(world)
          .entries.filter(({ code, msisdn }) => code === ProductCode && msisdn === MobileNumber)
          .map(({ id, msisdn, alias, given }) => ({
            id,
            msisdn,
            alias,
            [billers[ProductCode].names[2]]: given,
          })),
      ),
  ),

  '/vendorrest Bills AddtoUserCollection': providerOperation(
    { ...ofUser, BillPayData: text },
    ({ ProductCode: code, MobileNumber: msisdn, BillPayData }, { world }) => {
      const data = membersIn(BillPayData);
      // Going through `accountOf` refuses an unknown number before anything is saved, and keeps
      // the number as the account writes it, without the spaces of the request.
      const given = accountOf(world, code, data[billers[code].names[0]]).number;
      // `lastID` grows and is not lowered by a deletion, so an id is not given out twice. Saving
      // the same number again makes a second entry.
      saved(world).entries.push({
        id: ++saved(world).lastID,
        code,
        msisdn,
        alias: textIn(data.Alias),
        given,
      });
    },
  ),

  '/vendorrest Bills DeleteUserCollectionList': providerOperation(
    { ...ofUser, BillPayData: text },
    ({ MobileNumber, BillPayData }, { world }) => {
      const { entries } = saved(world);
      const { IDNumber } = membersIn(BillPayData);
      // The id is compared as text, so "3" finds entry 3 and a JSON number 3 does not. The phone
      // number must match too, which keeps a user to their own entries.
      const entry = entries.find(({ id, msisdn }) => String(id) === IDNumber && msisdn === MobileNumber);
      must(entry, notSaved);
      remove(entries, entry);
    },
  ),
};

/**
 * Reads the accounts as they are now, so the words change once the last bill is paid. At the start
 * the first row is SENELEC with "11110001 has something to pay, 11110002 has nothing to pay".
 * Without the build setting the list is empty.
 */
export const hints: Feature['hints'] = (world, build) =>
  (build.QUOREL === 'true' ? codes : []).map((code) => {
    const numbers = accounts(world)
      .filter((account) => account.code === code)
      .map((account) => `${account.number} has ${account.bills.length > 0 ? 'something' : 'nothing'} to pay`);
    return [billers[code].sells, numbers.join(', ')];
  });
