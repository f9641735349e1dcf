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
import { sum } from '../../world/amounts.ts';
import { sellsModule } from '../../world/catalogue.ts';
import { randomDigits } from '../../world/digits.ts';
import { payable } from '../../world/ledger.ts';
import { checkSale, membersIn, purchase, textIn, wrongAmount } from './sales.ts';

const noTransfer: Refusal = [
  '530',
  'No transfer waits under this code.',
  'Aucun transfert ne correspond à ce code.',
];
const noCountry: Refusal = ['531', 'This country is not served.', "Ce pays n'est pas desservi."];

const countries = [
  { name: 'Ghana', countryIsoCode: 'GH' },
  { name: 'Mali', countryIsoCode: 'ML' },
  { name: 'Senegal', countryIsoCode: 'SN' },
];

const waiting = remembered('wariTransfers', () => [{ waricode: '123456789', amount: 40.5 }]);

/** What a provider has given out, and wants to see again in the transfer. It holds for one amount, once. */
type Grant = { ProductCode: string; holder: string; amount: string; proof: Reply };
const grants = remembered('providerGrants', (): Grant[] => []);

/** It takes the place of an earlier one for the same holder. */
function grant(world: World, given: Grant) {
  const earlier = grants(world).find(
    ({ ProductCode, holder }) => ProductCode === given.ProductCode && holder === given.holder,
  );
  remove(grants(world), earlier);
  grants(world).push(given);
}

const withPassword = {
  Baysim: ['BAYSIM'],
  TagPay: ['TAGPAYOUT', 'TAGPAYIN'],
  PayCardV4: ['PAYCARDOUT', 'PAYCARDPAY'],
} as const;
const needGrant: readonly string[] = ['WARI', ...Object.values(withPassword).flat()];

const transfer = (serviceID: string, direction: 'charge' | 'credit') =>
  operation({ ...purchase, WalletData: text, TopupValue: text }, (request, sender) => {
    const { ProductCode } = request;
    const { world } = sender;
    const sale = checkSale(request, sender, { serviceID });
    const data = membersIn(request.WalletData);
    must(request.TopupValue === request.Amount, wrongAmount);
    must(
      ProductCode !== 'APG' || countries.some(({ countryIsoCode }) => countryIsoCode === data.Country),
      noCountry,
    );

    const shown = grants(world).find(
      (one) =>
        one.ProductCode === ProductCode &&
        Object.entries(one.proof).every(([name, value]) => data[name] === value),
    );
    must(shown ?? !needGrant.includes(ProductCode), ProductCode === 'WARI' ? noTransfer : 'wrongOtp');
    must(!shown || shown.amount === sale.amount, wrongAmount);

    const receipt = sale[direction](textIn(data.AccountNumber));
    remove(grants(world), shown);
    remove(
      waiting(world),
      waiting(world).find(({ waricode }) => waricode === shown?.proof.waricode),
    );
    return receipt;
  });

export const signedIn = { Send: transfer('9', 'charge'), Receive: transfer('10', 'credit') };

// At the providers

const service = { SystemModuleID: oneOf('8'), SystemServiceID: oneOf('64'), WalletData: text };
const asking = {
  ...service,
  OperatorRequestID: number,
  Amount: text,
  Email: text,
  ANI: text,
  TopupValue: text,
};

/** Sends a password to the phone of the transfer. `issue` says what the transfer must show, and what is answered. */
const passwordCall = (
  provider: keyof typeof withPassword,
  digits: number,
  issue: (password: string, id: string) => { proof: Reply; reply?: Reply },
) =>
  providerOperation(
    { ...asking, ProductCode: oneOf(...withPassword[provider]), ANI: filled },
    ({ ProductCode, Amount, ANI }, { world }) => {
      const password = randomDigits(digits);
      const { proof, reply } = issue(password, randomDigits(9));
      grant(world, { ProductCode, holder: ANI, amount: payable(Amount), proof });
      world.sendSms(ANI, `Your ${provider} password is ${password}`);
      return reply;
    },
  );

export const providers = {
  '/bank-codes Afripay getListCountry': providerOperation(service, () => ({
    ResponseDescription: { message: 'Success', country: countries },
  })),

  '/bank-codes Wari findTransaction': providerOperation(
    { ...asking, ProductCode: oneOf('WARI') },
    ({ ProductCode, WalletData }, { world }) => {
      const found = waiting(world).find(({ waricode }) => waricode === membersIn(WalletData).waricode);
      must(found, noTransfer);
      const { waricode, amount } = found;
      const AuditNo = randomDigits(9);
      const ids = { transactionId: randomDigits(9), requestId: Number(randomDigits(9)) };
      const proof = { waricode, AuditNo, ...ids };
      grant(world, { ProductCode, holder: waricode, amount: sum(String(amount)), proof });
      const answer = {
        receiver: { firstName: 'Awa', lastName: 'Diop' },
        sender: { firstName: null, lastName: 'Camara' },
        amountInfos: { destinationAmount: amount },
        transactionStatus: 'PENDING',
        ...ids,
      };
      return { AuditNo, ProviderResponse: JSON.stringify(answer) };
    },
  ),

  '/bank-otp Baysim debitAccount': passwordCall('Baysim', 6, (Pin, id) => ({
    proof: { Pin, Ido: `C${id}`, TrackId: `A${id}` },
    reply: { ConfirmationCode: `C${id}`, AuditNo: `A${id}` },
  })),
  '/bank-otp TagPay generateOtp': passwordCall('TagPay', 6, (OTP) => ({ proof: { OTP } })),
  '/bank-otp PayCardV4 generateOtp': passwordCall('PayCardV4', 8, (OTP, OTRID) => ({
    proof: { OTRID, OTP },
    reply: { ProviderResponse: JSON.stringify({ onetime_request_id: OTRID }) },
  })),
};

export const hints: Feature['hints'] = (world, { Kovalta_Roadmap, SARKA, AccessType }) =>
  [Kovalta_Roadmap, SARKA].includes('true') && sellsModule(AccessType, '4')
    ? waiting(world).map(({ waricode, amount }) => [
        'Wari code',
        `${waricode} over ${sum(String(amount))}, under From Bank`,
      ])
    : [];
