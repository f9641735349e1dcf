/*
 * Takes a phone from its first one-time password to a signed-in account, and looks after the
 * account's secrets on the way. A validated activation password puts a terminal into
 * `world.terminals`; a login then gives that terminal its session. Secrets live on the person,
 * while the session and the `answered` flag live on the terminal, so two phones of one account go
 * through these steps separately. Requests that need a one-time password come in pairs or more:
 * one sends it, and later ones confirm or spend it under the same purpose. The three exported
 * tables part the operations by what the phone must already have.
 */
import { randomUUID } from 'node:crypto';

import { placeInTree, register } from '../accounts/records.ts';
import {
  absent,
  digits,
  filled,
  must,
  object,
  oneOf,
  openOperation,
  operation,
  optional,
  pages,
  rowOf,
  text,
} from '../operation.ts';
import { catalogue } from '../world/catalogue.ts';
import { available } from '../world/ledger.ts';
import { confirmOtp, sendOtp, spendOtp } from '../world/oneTimePasswords.ts';
import { type Answers, findPerson, kinds, type UserType, userTypeOf } from '../world/people.ts';
import { profileOf } from '../world/profiles.ts';
import { findWallet } from '../world/wallets.ts';

/**
 * Accounts keep their answers under these numbers, and the replies look the texts up by them. A
 * number that an account already uses must therefore keep its question.
 */
const questions: Answers = {
  '1': 'What was the name of your first school?',
  '2': 'What was the name of your first pet?',
  '3': 'In which town were you born?',
  '4': 'What is your favourite dish?',
  '5': 'What was your first job?',
};

/** Two questions with their answers. */
const answers = (value: unknown): value is Answers =>
  object(value) &&
  Object.keys(value).length === 2 &&
  Object.entries(value).every(([question, answer]) => rowOf(questions, question) && filled(answer));
/**
 * Walks through `one` only, so the answers that were sent must come first. The check by `answers`
 * has made sure that there are two of them; an empty `one` would match anything. An account
 * without answers matches nothing, and the comparison is exact, capitals and spaces included.
 */
const sameAnswers = (one: Answers, other: Answers = {}) =>
  Object.entries(one).every(([question, answer]) => answer === other[question]);

/** "1" for a secret that is set, "0" for an empty one, nothing for one that the account does without. */
const isSet = (secret: string | Answers | undefined) =>
  secret === undefined ? undefined : String(Number(Object.keys(secret).length > 0));

const terminal = { TerminalType: digits, TerminalInfo: text };
const otp = { OTP: text, OTPRequestID: text };

// Self-registration

const form = { KycStatus: digits, GeneralInfo: pages, FileData: pages };
/**
 * What both kinds of self-registration send. Each adds its own pages and says where the account
 * belongs.
 */
const registration = {
  ...form,
  ...terminal,
  ...otp,
  UserType: digits,
  IsActive: digits,
  RefreshedToken: text,
};
/**
 * Nobody can name a parent here, so a merchant who registers alone may only ask for level 1.
 */
const tree = { TreeID: filled, TreeNodeLevel: oneOf('1'), TreeProfileID: filled };

/** For phones without keys. */
export const open = {
  GenerateActivationOTP: openOperation(
    { function: absent, Phone: digits, UserType: digits, ...terminal },
    ({ Phone, UserType }, { world }) => {
      const owner = findPerson(world, Phone);
      // An unknown number and a number of another user type get the same refusal, and neither is
      // sent a password.
      must(owner && userTypeOf(owner) === UserType, 'unknownPhone');
      return sendOtp(world, Phone, 'activation');
    },
  ),
  ValidateActivationOTP: openOperation(
    { function: absent, Phone: digits, UserType: digits, RefreshedToken: text, ...otp, ...terminal },
    (asked, { world }) => {
      const phone = confirmOtp(world, 'activation', asked);
      const owner = findPerson(world, phone);
      // The number that was confirmed must also be the one in the request. An account that is gone
      // by now is refused in the same way as a wrong password.
      must(owner && phone === asked.Phone, 'wrongOtp');
      const [ActivationCode, ActivationRequestID] = [randomUUID(), randomUUID()];
      // The activation code is the key of the terminal. It has no sealing keys until the key
      // exchange, and its empty session means that nobody has logged in yet.
      world.terminals[ActivationCode] = {
        phone,
        requestID: ActivationRequestID,
        session: '',
        answered: false,
      };
      // The three flags tell the app which secrets SetUserCredentialDetails will ask for. With a
      // password but an empty MPIN, LoginPinSet is "1" and MPinSet is "0". The SessionID given
      // here is not kept in the terminal, whose session stays empty until ValidateLoginPin.
      return {
        ActivationCode,
        ActivationRequestID,
        SessionID: randomUUID(),
        MPinSet: isSet(owner.mpin),
        LoginPinSet: isSet(owner.password),
        QuestionSet: isSet(owner.answers),
      };
    },
  ),
  GetSecurityQuestions: openOperation({ function: absent }, () => ({
    QuestionID: Object.keys(questions),
    Question: Object.values(questions),
  })),
  GenerateRegistrationOtp: openOperation(
    {
      ...form,
      Phone: digits,
      UserType: digits,
      ProfileID: optional(filled),
      SubscriberInfo: optional(pages),
      TreeID: optional(filled),
      TreeNodeLevel: optional(digits),
      TreeProfileID: optional(filled),
      MerchantAccountInfo: optional(pages),
    },
    ({ Phone }, { world }) => {
      must(!findPerson(world, Phone), 'knownPhone');
      return sendOtp(world, Phone, 'registration');
    },
  ),
  SubscriberRegistration: openOperation(
    { ...registration, ProfileID: filled, SubscriberInfo: pages },
    (asked, { world }) => {
      const phone = confirmOtp(world, 'registration', asked);
      // The account gets the number that was confirmed. A customer has a profile but no place in a
      // tree.
      register(world, phone, { userType: '2', profile: asked.ProfileID }, asked, asked.SubscriberInfo);
    },
  ),
  SelfRegistration: openOperation(
    { ...registration, ...tree, MerchantAccountInfo: pages },
    (asked, { world }) => {
      const phone = confirmOtp(world, 'registration', asked);
      register(world, phone, placeInTree('3', asked), asked, asked.MerchantAccountInfo);
    },
  ),
};

/** For activated phones, before a login too. */
export const activated = {
  SetUserCredentialDetails: operation(
    {
      LoginPin: optional(digits),
      MPin: optional(digits),
      OTPRequestID: filled,
      Questions: optional(answers),
    },
    ({ LoginPin, MPin, Questions, OTPRequestID }, { me, world }) => {
      // Both lists must keep the order password, MPIN, answers, because they are compared place by
      // place. A secret that the account does without is undefined and does not count as missing.
      // With an empty password, an empty MPIN and no need for answers, this gives true, true,
      // false, so the request must hold LoginPin and MPin but no Questions.
      const missing = [me.password, me.mpin, me.answers].map((secret) => isSet(secret) === '0');
      const sent = [LoginPin, MPin, Questions].map((secret) => secret !== undefined);
      must(String(missing) === String(sent), 'wrongSecrets');
      // Comes after the check of the secrets, so that a request with the wrong set is refused
      // before its one-time password is spent.
      spendOtp(world, 'activation', me.phone, OTPRequestID);
      // A secret that was not sent keeps its value.
      me.password = LoginPin ?? me.password;
      me.mpin = MPin ?? me.mpin;
      me.answers = Questions ?? me.answers;
    },
  ),
  ValidateLoginPin: operation(
    { LoginPin: optional(digits), MPin: optional(digits), RefreshedToken: text },
    ({ LoginPin, MPin }, { me, terminal: phone }) => {
      // Exactly one of the two must be there. Both together are refused like none at all, and each
      // check below lets the absent one pass.
      must((LoginPin === undefined) !== (MPin === undefined), 'wrongSecrets');
      must(LoginPin === undefined || LoginPin === me.password, 'wrongPassword');
      must(MPin === undefined || MPin === me.mpin, 'wrongMpin');
      // Each login replaces the terminal's earlier session.
      phone.session = randomUUID();
      return { SessionID: phone.session };
    },
  ),
  GeneratePinOTP: operation({}, (_, { me, world }) => sendOtp(world, me.phone, 'password')),
  ValidatePinOTP: operation(otp, (asked, { me, world }) => {
    // Must come before the questions are given out. An account without answers gets two empty
    // lists.
    confirmOtp(world, 'password', asked);
    const asking = Object.keys(me.answers ?? {});
    return { QuestionID: asking, QuestionName: asking.map((question) => questions[question]) };
  }),
  ValidateSecurityQuestion: operation({ Questions: answers }, ({ Questions }, { me, terminal: phone }) => {
    must(sameAnswers(Questions, me.answers), 'wrongAnswers');
    // Remembered for this phone only, until ResetLoginPin uses it up.
    phone.answered = true;
  }),
  ResetLoginPin: operation(
    { LoginPin: digits, OTPRequestID: filled },
    ({ LoginPin, OTPRequestID }, { me, terminal: phone, world }) => {
      must(phone.answered, 'wrongAnswers');
      spendOtp(world, 'password', me.phone, OTPRequestID);
      // One round of answers is good for one reset. If spending the one-time password fails, this
      // line is not reached and the questions need not be answered again.
      phone.answered = false;
      me.password = LoginPin;
    },
  ),
};

/**
 * Makes the operation that shows accounts of one user type. Without a Phone it shows the sender's
 * own, which is refused too if it is of another type.
 */
const profile = (userType: UserType) =>
  operation({ Phone: optional(text) }, ({ Phone }, { me, world }) => {
    const somebody = Phone === undefined ? me : findPerson(world, Phone);
    must(somebody && userTypeOf(somebody) === userType, 'unknownPhone');
    return profileOf(somebody, world);
  });

export const signedIn = {
  ChangeLoginPin: operation(
    { OldLoginPin: digits, LoginPin: digits },
    ({ OldLoginPin, LoginPin }, { me }) => {
      must(OldLoginPin === me.password, 'wrongPassword');
      me.password = LoginPin;
    },
  ),
  ChangeMPin: operation({ OldMPin: digits, MPin: digits }, ({ OldMPin, MPin }, { me }) => {
    // OldMPin holds at least one digit, so an account whose MPIN is empty or absent cannot pass
    // here.
    must(OldMPin === me.mpin, 'wrongMpin');
    me.mpin = MPin;
  }),
  // An agent who issues a card asks about the customer's MPIN.
  ValidateUserMPIN: operation({ MPin: text, Phone: filled }, ({ MPin, Phone }, { world }) => {
    const owner = findWallet(world, Phone);
    must(owner, 'unknownPhone');
    must(MPin === owner.mpin, 'wrongMpin');
  }),
  GenerateMPinOTP: operation({}, (_, { me, world }) => sendOtp(world, me.phone, 'mpin')),
  ValidateMPinOTP: operation(otp, (asked, { world }) => void confirmOtp(world, 'mpin', asked)),
  ResetMPin: operation({ MPin: digits, OTPRequestID: filled }, ({ MPin, OTPRequestID }, { me, world }) => {
    spendOtp(world, 'mpin', me.phone, OTPRequestID);
    me.mpin = MPin;
  }),
  AskSecurityQuestion: operation({}, (_, { me }) => {
    const asking = Object.keys(me.answers ?? {});
    return { QuestionID: asking, Question: asking.map((question) => questions[question]) };
  }),
  ResetSecurityQuestion: operation({ function: absent, Questions: answers }, ({ Questions }, { me }) => {
    // Replaces both questions together; none of the earlier answers stays.
    me.answers = Questions;
  }),

  GetProductDetails: operation(
    { ProductServiceType: text, RequestLanguage: text },
    ({ ProductServiceType, RequestLanguage }, { me }) => {
      // Goes through `rowOf`, so that a type such as "constructor" finds nothing instead of an
      // inherited function.
      const list = rowOf(catalogue, ProductServiceType);
      must(list, 'wrongMembers', 'Wrong: ProductServiceType.');
      return list(me, RequestLanguage);
    },
  ),
  GetBalance: operation({}, (_, { me }) => ({
    Balance: me.balance,
    AvaliableBalance: available(me),
    PocketBalance: me.pockets.map((pocket) => ({
      BalanceType: '2',
      ...pocket,
      WalletUniqueCode: `W${me.id}${pocket.PocketID}`,
    })),
  })),

  GetSubscriberPersonalInfo: profile('2'),
  GetResellerPersonalInfo: profile('1'),
  GetMerchantPersonalInfo: profile('3'),
  GetCocPersonalInfo: profile('4'),
  GetBankPersonalInfo: profile('6'),
  GetEnterprisePersonalInfo: profile('5'),

  GetNearBy: operation(
    {
      function: absent,
      Distance: digits,
      UserType: digits,
      WalletType: digits,
      Latitude: text,
      Longitude: text,
    },
    ({ Latitude, Longitude }, { world }) => {
      // Owners only: their assistants have another account type and are left out.
      const agents = Object.values(world.people).filter(
        ({ kind, accountType }) => kinds[kind].userType === '1' && accountType === 'P',
      );
      // A missing entry becomes an empty string, because the lists of the reply belong together by
      // position and must stay equally long.
      const all = (name: string) => agents.map(({ general }) => general[name] ?? '');
      // They stand around whoever asks, so that there is always something on the map.
      const around = (centre: string, side: (angle: number) => number) =>
        agents.map((_, place) => (Number(centre) + side(place) / 50).toFixed(4));
      // The agent's position serves as an angle in radians, and no one stands more than 0.02
      // degrees away on either axis. The first agent, at angle 0, keeps the latitude, as its sine
      // is 0, and stands 0.02 further in longitude, as its cosine is 1: from 12.5 and -8.0 to
      // "12.5000" and "-7.9800".
      return {
        LatitudeList: around(Latitude, Math.sin),
        LongitudeList: around(Longitude, Math.cos),
        Address1List: all('Address1'),
        Address2List: all('Address2'),
        FirstNameList: all('FirstName'),
        LastNameList: all('LastName'),
        MerchantCodeList: agents.map(({ id }) => id),
        PhoneList: all('Phone'),
        CityList: all('City'),
        AccountNameList: all('ResellerName'),
        CategoryNameList: agents.map(({ kind }) => kinds[kind].title),
      };
    },
  ),
};
