import { test } from 'node:test';

import { type BrowserContextOptions, chromium } from 'playwright-core';

import { base } from '../builds/base.ts';
import type { Build } from '../builds/build';
import { loadKeys } from '../sandbox/keys.ts';
import { createPlatform } from '../sandbox/platform.ts';
import type { Person } from '../sandbox/world/people.ts';
import { buildText, localFolder } from '../scripts/build.ts';
import { asPhone, type Phone } from './phone.ts';
import { anyBuild, exportPage, findChromium } from './prepared.ts';
import { servePage } from './server.ts';

/* The production page in a real browser: phones of any builds, and one platform that they all talk to. */

export type App = Awaited<ReturnType<typeof startApp>>;

type BrowserOptions = {
  /** What every camera sees: an .mjpeg file, which is JPEG pictures in a row. It is read when a camera opens. */
  readonly camera?: string;
};
type AppOptions = BrowserOptions & {
  /** Without the simulated NFC reader, which takes an export of its own. */
  readonly isAsShipped?: boolean;
};
type PhoneOptions = BrowserContextOptions & {
  /** What differs from the sample build. */
  readonly changes?: Build;
};

/** A test with a browser and a platform of its own. An error that a page leaves uncaught fails it. */
export function walk(name: string, story: (app: App) => Promise<void>, options?: BrowserOptions) {
  void test(name, async (context) => {
    const app = await startApp(options);
    context.after(app.stop);
    await Promise.race([story(app), app.pageError]);
  });
}

export async function openBrowser({ camera }: BrowserOptions = {}) {
  const fakeCamera = [
    '--use-fake-ui-for-media-stream',
    '--use-fake-device-for-media-stream',
    `--use-file-for-fake-video-capture=${camera}`,
  ];
  const how = { ...(await findChromium()), args: camera ? fakeCamera : [] };
  // On a busy machine Chromium now and then crashes while it starts.
  return chromium.launch(how).catch(() => chromium.launch(how));
}

export async function startApp(options?: AppOptions) {
  const folder = await exportPage(options);
  const refusals: string[] = [];
  const platform = createPlatform({
    keys: loadKeys(localFolder),
    says: (line) => refusals.push(line),
  });
  const browser = await openBrowser(options);
  const servers: { stop: () => void }[] = [];
  let fail: (error: Error) => void;
  const pageError = new Promise<never>((_, reject) => (fail = reject));

  /** Serves a build. Whatever it would ask of the sandbox of `npm start`, it asks of this platform. */
  async function addressOf(build: string, changes?: Build) {
    const text = await buildText(build, changes);
    const rewrite = (script: string, address: string) =>
      script.replace(JSON.stringify(anyBuild), () => JSON.stringify(text.replaceAll(base.HOST, address)));
    const server = await servePage(folder, { platform, rewrite });
    servers.push(server);
    return server.address;
  }

  /** A phone that has never seen the app. */
  async function openPhone(build: string, { changes, ...screen }: PhoneOptions = {}): Promise<Phone> {
    const phone = await browser.newContext({
      viewport: { width: 360, height: 640 },
      hasTouch: true,
      ...screen,
    });
    phone.on('weberror', (thrown) => fail(thrown.error()));
    const page = await phone.newPage();
    await page.goto(await addressOf(build, changes));
    // The coloured ground of a card lets touches through, even to what it hides.
    await page.addStyleTag({ content: '[style*=gradient] { pointer-events: auto !important }' });
    return asPhone(page);
  }

  /** Enters the one-time password that a number has been sent by the time that it is asked for. */
  async function enterOtp(phone: Phone, number: string) {
    await otpField(phone).waitFor();
    await otpField(phone).fill(platform.otpOf(number));
    await phone.press(/Next|Suivant/);
  }

  /** Activates an account that has no secrets yet, up to the login. Its password is 246813 from then on. */
  async function activateNewcomer(phone: Phone, number: string) {
    const { press, type } = phone;
    await press('ACTIVATE');
    await type('Enter Registered Mobile Number', number);
    await press('Next');
    await enterOtp(phone, number);
    await answerQuestions(phone);
    for (const field of ['Enter Login Password', 'Enter Confirm Login Password']) await type(field, '246813');
    for (const field of ['Enter MPIN', 'Enter Confirm MPIN']) await type(field, '4826');
    await press('Next');
    await press('OK');
  }

  /** Makes a new phone that of a sample account who has set all secrets, up to the login. */
  async function activate(phone: Phone, person: Person) {
    await phone.page.getByRole('textbox').first().fill(person.phone);
    await sendSecret(phone, person);
    await phone.press(/YES|OUI/);
    await enterOtp(phone, person.phone);
    await phone.press('OK');
    await otpField(phone).waitFor({ state: 'detached' });
  }

  /** A phone on which a sample account has just logged in. */
  async function openHome(build: string, person: Person, screen?: PhoneOptions): Promise<Phone> {
    const phone = await openPhone(build, screen);
    await activate(phone, person);
    await logIn(phone, person);
    return phone;
  }

  return {
    platform,
    /** What the platform has refused so far, a line each. */
    refusals,
    addressOf,
    openPhone,
    enterOtp,
    activateNewcomer,
    activate,
    openHome,
    /** Fails with the first error that a page leaves uncaught. */
    pageError,
    stop: async () => {
      for (const server of servers) server.stop();
      await browser.close();
    },
  };
}

/** Logs in on a phone that remembers the number, in whichever language, and waits until the login has gone. */
export async function logIn(phone: Phone, person: Person) {
  await sendSecret(phone, person);
  await secretField(phone).waitFor({ state: 'detached' });
}

export async function answerQuestions({ choose, type, press }: Phone) {
  for (const [place, question] of ['favourite dish', 'first job'].entries()) {
    await choose(`Select Question Number ${place + 1}`, question);
    await type(`Answer of Question Number ${place + 1}`, 'blue');
  }
  await press('Next');
}

// Secrets say the same of themselves, but hide what is typed.
const otpField = ({ page }: Phone) => page.locator('[autocomplete=one-time-code]:not([type=password])');
const secretField = ({ page }: Phone) => page.locator('[type=password]').last();

async function sendSecret(phone: Phone, { password, mpin = '' }: Person) {
  await secretField(phone).fill(password ?? mpin);
  await phone.press(/LOGIN|CONNEXION/i);
}
