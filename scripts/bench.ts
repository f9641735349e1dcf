/** How fast the production build is for a person with a cheap phone. Prints medians of several runs. */
import { globSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';

import type { Browser, Page } from 'playwright-core';

import { openBrowser, startApp } from '../e2e/app.ts';
import { asPhone, type Phone } from '../e2e/phone.ts';
import { exportPage } from '../e2e/prepared.ts';
import { servePage } from '../e2e/server.ts';
import { sealings } from './benchSealing.ts';
import { buildText } from './build.ts';
import { root, runQuietly } from './prepare.mjs';

const runs = 7;
/** A cheap phone, beside the machine that measures. */
const slowdown = 4;

async function repeat<Result>(measure: () => Result | Promise<Result>): Promise<Result[]> {
  const results: Result[] = [];
  for (let count = 0; count < runs; count++) results.push(await measure());
  return results;
}

const median = <Result>(results: Result[], figure: (result: Result) => number) =>
  results.map(figure).sort((a, b) => a - b)[Math.floor(results.length / 2)] ?? NaN;

async function openSlowPhone(browser: Browser, address: string): Promise<Page> {
  const phone = await browser.newContext({ viewport: { width: 360, height: 640 }, hasTouch: true });
  const page = await phone.newPage();
  const tools = await phone.newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.goto(address, { waitUntil: 'commit' });
  return page;
}

/** Milliseconds from the opening of a page until its login can be seen and used. */
async function timeUntilLogin(browser: Browser, address: string): Promise<number> {
  const page = await openSlowPhone(browser, address);
  const time = await seen(page, 'LOGIN');
  await page.context().close();
  return time;
}

/** When a text is first drawn, by the clock of the page. */
const seen = (page: Page, text: string) =>
  page.evaluate(
    (wanted) =>
      new Promise<number>((resolve) => {
        const look = () =>
          document.body?.innerText.includes(wanted)
            ? requestAnimationFrame((time) => resolve(time))
            : requestAnimationFrame(look);
        look();
      }),
    text,
  );

/** Logs in. Gives the time from the tap to the dashboard, and from the last answer to the dashboard. */
async function logIn(page: Page, secret: string) {
  await page.getByLabel('Password', { exact: true }).fill(secret);
  const start = await page.evaluate(() => performance.now());
  await page.getByRole('button', { name: 'LOGIN' }).click();
  const end = await seen(page, 'CHECK BALANCE');
  const answered = await page.evaluate(() =>
    Math.max(
      ...performance
        .getEntriesByType('resource')
        .filter(({ name }) => name.endsWith('/securerest')) // and none of the dashboard's own pictures
        .map((entry) => (entry as PerformanceResourceTiming).responseEnd),
    ),
  );
  return { login: end - start, drawing: end - answered };
}

/** Sends money. Gives the time from the tap on CONFIRM to the receipt, less the time on the wire. */
async function timeUntilReceipt({ page, press, type }: Phone, phone: string, mpin: string) {
  await press('Send');
  await press('Enter Number');
  await type('Enter Number', phone);
  await type('Enter Amount', '1');
  await type('MPIN', mpin);
  await press('SUBMIT');
  await seen(page, 'CONFIRM');
  await page.evaluate(() => {
    performance.clearResourceTimings();
    addEventListener('click', ({ timeStamp }) => performance.mark('tap', { startTime: timeStamp }), {
      capture: true,
      once: true,
    });
  });
  const [end] = await Promise.all([seen(page, 'Transaction ID'), press('CONFIRM')]);
  const { tap, wire } = await page.evaluate(() => ({
    tap: performance.getEntriesByName('tap').at(-1)?.startTime ?? NaN,
    wire: performance.getEntriesByType('resource').find(({ name }) => name.endsWith('/securerest'))?.duration,
  }));
  await press('Close');
  return end - tap - (wire ?? NaN);
}

const kilobytes = (bytes: number) => `${Math.round(bytes / 1024)} kB`;
const milliseconds = (time: number) => `${Math.round(time)} ms`;
const report = (what: string, value: string) => console.log(`${what.padEnd(72)} ${value.padStart(10)}`);

const asShipped = { isAsShipped: true };
const app = await startApp(asShipped);
const address = await app.addressOf('kovalta');
const browser = await openBrowser();

const bareFolder = path.join(root, 'dist', 'bare-login');
runQuietly('expo', ['export', '-p', 'web', '--output-dir', bareFolder, 'scripts/bareLogin']);
const bare = await servePage(bareFolder);
runQuietly('expo', ['export', '-p', 'android', '--output-dir', 'dist/android'], {
  EXPO_PUBLIC_BUILD: await buildText(),
});

console.log(`\nMedians of ${runs} runs, in Chromium at a ${slowdown}th of this machine's speed`);
// By turns, so that whatever else the machine does slows both alike.
const starts = await repeat(async () => ({
  least: await timeUntilLogin(browser, bare.address),
  login: await timeUntilLogin(browser, address),
}));
report('A bare navigator with a login form', milliseconds(median(starts, ({ least }) => least)));
report(
  'From opening the app to a login that can be used',
  milliseconds(median(starts, ({ login }) => login)),
);
report('  times the bare one (goal: 1.8)', median(starts, ({ least, login }) => login / least).toFixed(2));

for (const [catalogue, person] of [
  ['an ordinary catalogue', app.platform.people.awa],
  ['a catalogue of 5,000 rows', app.platform.people.kine],
] as const) {
  if (!person) throw new Error('The sandbox lacks a sample account');
  const page = await openSlowPhone(browser, address);
  await app.activate(asPhone(page), person);
  const logins = await repeat(async () => {
    await page.reload();
    return logIn(page, person.password ?? '');
  });
  report(
    `From the tap on LOGIN to the dashboard, with ${catalogue}`,
    milliseconds(median(logins, ({ login }) => login)),
  );
  report(
    '  from the last answer to the dashboard (goal: 200 ms)',
    milliseconds(median(logins, ({ drawing }) => drawing)),
  );
  await page.context().close();
}

const { awa, moussa } = app.platform.people;
const sender = asPhone(await openSlowPhone(browser, address));
await app.activate(sender, moussa);
await logIn(sender.page, moussa.password ?? '');
const transfers = await repeat(() => timeUntilReceipt(sender, awa.phone, moussa.mpin ?? ''));
report(
  'From the tap on CONFIRM to the receipt, less the wire (goal: 100 ms)',
  milliseconds(median(transfers, (time) => time)),
);
await sender.page.context().close();

for (const [bundle, files] of [
  [
    'The script that the web page starts with',
    path.join(await exportPage(asShipped), '_expo/static/js/web/entry-*.js'),
  ],
  ['The Android bundle', path.join(root, 'dist/android/_expo/static/js/android/*.hbc')],
] as const) {
  const content = globSync(files).map((file) => readFileSync(file));
  report(bundle, kilobytes(content.reduce((sum, file) => sum + file.length, 0)));
  report('  compressed', kilobytes(content.reduce((sum, file) => sum + gzipSync(file).length, 0)));
}

console.log("\nIn Node, at this machine's full speed");
for (const [what, work] of [
  ['Sealing a document of 4 MB', sealings.app],
  ["  with Node's own cipher", sealings.node],
] as const) {
  const times = await repeat(() => {
    const start = performance.now();
    work();
    return performance.now() - start;
  });
  report(what, milliseconds(median(times, (time) => time)));
}

await browser.close();
bare.stop();
await app.stop();
