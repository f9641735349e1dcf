import { base } from '../builds/base.ts';
import type { Build } from '../builds/build';
import type { Keys } from './keys.ts';
import type { Pages, People, Person } from './world/people.ts';

/** A phone on which somebody has activated the app, by its activation code. */
export type Terminal = {
  phone: string;
  requestID: string;
  /** From the key exchange on. */
  keys?: readonly [encryptionKey: string, signKey: string];
  /** Empty until somebody logs in. */
  session: string;
  /** The security questions have been answered, so that the password may be reset. */
  answered: boolean;
};

export type OneTimePassword = {
  requestID: string;
  code: string;
  phone: string;
  /** Such as "activation". A password is good for no other. */
  purpose: string;
  confirmed: boolean;
};

/** Everything that the platform remembers. */
export type State = {
  people: People;
  /** The names under which `people` once had somebody, so that no restart brings a sample back. */
  departed: string[];
  terminals: Record<string, Terminal>;
  oneTimePasswords: OneTimePassword[];
  /** Uploaded documents in Base64, by their address. */
  documents: Record<string, string>;
  /** What the features keep for themselves, through `remembered`. */
  kept: Record<string, unknown>;
};

export type World = State & { sendSms: (phone: string, text: string) => void };

/** A feature's own state: plain JSON, which outlives a restart. Change what the result gives in place. */
export const remembered =
  <Kept extends object>(name: string, atFirst: () => Kept) =>
  (world: World): Kept =>
    // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- only this function writes under the name
    (world.kept[name] ??= atFirst()) as Kept;

/** Takes an item out of such a list. */
export function remove<Item>(list: Item[], item: Item | undefined) {
  const place = list.findIndex((one) => one === item);
  if (place >= 0) list.splice(place, 1);
}

export type Refusal = readonly [code: string, english: string, french?: string];

/** Those that any operation may need. A feature's own stand in its file. */
const refusals = {
  unknownOperation: ['901', 'The platform does not know this operation.'],
  wrongMembers: ['902', 'The request has not the members that the operation takes.'],
  notSealed: ['100', 'The request was not sealed with the keys of this phone.'],
  notActivated: ['105', 'This phone is not active any more.', "Ce téléphone n'est plus actif."],
  notLoggedIn: ['C03', 'Your session has expired. Please log in again.', 'Votre session a expiré.'],
  unknownPhone: ['201', 'There is no such account.', "Ce compte n'existe pas."],
  knownPhone: ['202', 'This number has an account already.', 'Ce numéro a déjà un compte.'],
  wrongOtp: ['203', 'The one-time password is wrong.', 'Le code à usage unique est incorrect.'],
  wrongPassword: ['204', 'The password is wrong.', 'Le mot de passe est incorrect.'],
  wrongMpin: ['205', 'The MPIN is wrong.', 'Le MPIN est incorrect.'],
  wrongAnswers: ['206', 'The answers are wrong.', 'Les réponses sont incorrectes.'],
  wrongSecrets: ['207', 'The request has to set the secrets that are missing, and no others.'],
  wrongLogin: ['209', 'The provider does not know this login.'],
} as const satisfies Record<string, Refusal>;

class Refused extends Error {
  readonly reason: Refusal;
  readonly detail: string;

  constructor(reason: Refusal, detail: string) {
    super(reason[1]);
    this.reason = reason;
    this.detail = detail;
  }
}

/** Refuses the request unless the condition holds. */
export function must(
  condition: unknown,
  reason: keyof typeof refusals | Refusal,
  detail = '',
): asserts condition {
  if (!condition) throw new Refused(typeof reason === 'string' ? refusals[reason] : reason, detail);
}

export type Reply = Record<string, unknown>;

/** The platform sends its tables column by column. Only columns that are named come without rows too. */
export const columns = (rows: readonly Reply[], names = Object.keys(rows[0] ?? {})): Reply =>
  Object.fromEntries(names.map((name) => [name, rows.map((row) => row[name])]));

/** The reply to what `work` does, or to its refusal, in the language of the request. */
export function judge(work: () => Reply | void, language?: unknown): Reply {
  try {
    return { ResponseCode: '000', ResponseDescription: 'Success', ...work() };
  } catch (error) {
    if (!(error instanceof Refused)) throw error;
    const [code, english, french = english] = error.reason;
    const text = language === 'fr' ? french : english;
    return { ResponseCode: code, ResponseDescription: [text, error.detail].join(' ').trim() };
  }
}

// What a member of a request may hold

export type Member<Value> = (value: unknown) => value is Value;
type Members = Readonly<Record<string, Member<unknown>>>;
type Request<Takes extends Members> = {
  readonly [Name in keyof Takes]: Takes[Name] extends Member<infer Value> ? Value : never;
};

export const matching =
  (pattern: RegExp) =>
  (value: unknown): value is string =>
    text(value) && pattern.test(value);
export const text = (value: unknown): value is string => typeof value === 'string';
export const filled = matching(/\S/);
export const digits = matching(/^\d+$/);
const coordinate = matching(/^-?\d+\.(\d|\d{4})$/);
export const number = (value: unknown): value is number => typeof value === 'number';
export const numeral = (value: unknown): value is string | number => digits(value) || number(value);
export const object = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
/** The pages of a filled form, by category. */
export const pages = (value: unknown): value is Pages => object(value) && Object.values(value).every(object);
export const absent = (value: unknown): value is undefined => value === undefined;
export const oneOf =
  <const Value>(...allowed: readonly Value[]): Member<Value> =>
  (value): value is Value =>
    allowed.some((one) => one === value);
export const optional =
  <Value>(member: Member<Value>): Member<Value | undefined> =>
  (value): value is Value | undefined =>
    value === undefined || member(value);

/** An object with these members and no others. */
export const shaped =
  <Takes extends Members>(takes: Takes): Member<Request<Takes>> =>
  (value): value is Request<Takes> =>
    object(value) && wrongMembers(value, takes).length === 0;

export const wrongMembers = (given: Reply, expected: Members) =>
  Object.keys({ ...expected, ...given }).filter((name) => !expected[name]?.(given[name]));

/** What every request carries. Those that don't repeat their method as `function` say so in their own row. */
const envelope: Members = {
  MethodName: text,
  function: text,
  AppVersionCode: text,
  RequestUniqueID: number,
  Mac: text,
  Latitude: coordinate,
  Longitude: coordinate,
  RequestLanguage: text,
  SessionID: optional(filled),
};
/** The key exchange's requests carry nothing that is common to the others. */
const bare: Members = { MethodName: text };

function expectMembers<Takes extends Members>(
  request: Reply,
  common: Members,
  takes: Takes,
): asserts request is Reply & Request<Takes> {
  const wrong = wrongMembers(request, { ...common, ...takes });
  if ((request.function ?? request.MethodName) !== request.MethodName) wrong.push('function');
  must(wrong.length === 0, 'wrongMembers', `Wrong: ${wrong.join(', ')}.`);
}

// The rows of the tables of operations: what a request takes, and what is done with it

export type Operation<Context> = (request: Reply, context: Context) => Reply | void;
/** Whose phone sent the request. */
export type Sender = { me: Person; terminal: Terminal; world: World };

const row =
  <Context>(common: Members) =>
  <Takes extends Members>(
    takes: Takes,
    run: (request: Request<Takes>, context: Context) => Reply | void,
  ): Operation<Context> =>
  (request, context) => {
    expectMembers(request, common, takes);
    return run(request, context);
  };

/** For the owner of an activated phone. */
export const operation = row<Sender>(envelope);
/** For anybody, also without an account. */
export const openOperation = row<{ world: World }>(envelope);
/** Of the key service. */
export const keyOperation = row<{ world: World }>(bare);
/** Of an outside provider, which answers only to the account that it gave the app. */
export const providerOperationFor =
  (id: string, password: string): typeof openOperation =>
  (takes, run) => {
    const answer = row<{ world: World }>({ LoginID: optional(text), LoginPassword: optional(text) })(
      takes,
      run,
    );
    return (request, context) => {
      must(request.LoginID === id && request.LoginPassword === password, 'wrongLogin');
      return answer(request, context);
    };
  };
export const providerOperation = providerOperationFor(base.LoginID, base.LoginPassword);

type Table<Context> = Readonly<Record<string, Operation<Context>>>;

export type Hint = readonly [what: string, details: string];

/** What a file that is named in `features.ts` may export. */
export type Feature = {
  /** Operations for phones without keys, for activated ones, and for those with a session, by `MethodName`. */
  readonly open?: Table<{ world: World }>;
  readonly activated?: Table<Sender>;
  readonly signedIn?: Table<Sender>;
  /** Those of outside providers, by the address, the context and the type of the request. */
  readonly providers?: Table<{ world: World }>;
  /** Runs once, when a platform first meets the feature. */
  readonly addSamples?: (world: World, keys: Keys) => void;
  /** What a developer needs to try the feature, if the build has it. `npm start` prints them. */
  readonly hints?: (world: World, build: Build) => readonly Hint[];
};

/** The row that a request names, and nothing that every object inherits. */
export const rowOf = <Row>(table: Readonly<Record<string, Row>>, name: string): Row | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined;
