import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { test } from 'node:test';

import kovaltaAgent from '../builds/kovalta-agent.ts';
import { recallPlatform, startServer } from '../sandbox/server.ts';
import { buildNames, buildText, pagePort, standInsIn } from '../scripts/build.ts';
import { root } from '../scripts/prepare.mjs';
import { walk } from './app.ts';
import { asPhone } from './phone.ts';

void test('no two builds share a port, and with it what the browser remembers', () => {
  assert.equal(new Set(buildNames().map(pagePort)).size, buildNames().length);
});

void test('a build whose key has another form is refused in a sentence', () => {
  const script =
    "import('./scripts/build.ts').then(({ buildText }) => buildText('demo', { SIGN_KEY: 'secret' }))";
  const { status, stderr } = spawnSync(process.execPath, ['-e', script], { cwd: root, encoding: 'utf8' });
  assert.equal(status, 1);
  assert.match(stderr, /SIGN_KEY in builds\/demo\.ts/);
});

void test('a build that names its own platform is told of all that it still has of the sandbox', async () => {
  const own = { HOST: 'https://platform.test', KEY_SERVICE_FINGERPRINT: 'its own' };
  const text = await buildText('kovalta', own);
  const values = Object.entries<string>(JSON.parse(text));
  const borrowed = values.filter(([, value]) => /localhost|sandbox|\.example/.test(value));
  const names = ['ENCRYPTION_KEY', 'SIGN_KEY', ...borrowed.map(([name]) => name)];
  assert.deepEqual(new Set(standInsIn(text)), new Set(names));
});

void test('the tokens that the first start prints are those of its sandbox', async (context) => {
  const folder = mkdtempSync(path.join(tmpdir(), 'sandbox-'));
  const { platform, stop } = await startServer({ port: 0, keyPort: 0, folder });
  context.after(() => stop().then(() => rmSync(folder, { recursive: true })));
  assert.equal(recallPlatform(folder).hints(kovaltaAgent), platform.hints(kovaltaAgent));
});

walk('builds start with their own logo and language', async (app) => {
  for (const [build, edition, button] of [
    ['kovalta', 'Kovalta', 'LOGIN'],
    ['sarka-agent', 'Sarka', 'CONNEXION'],
  ] as const) {
    const { page } = await app.openPhone(build);
    await page.getByLabel(edition).waitFor();
    await page.getByRole('button', { name: button }).waitFor();
    // A Back button passes over what no touch has added, and leaves the page. The Alt of Alt+Left is none.
    await page.keyboard.press('Alt');
    assert.equal(await page.evaluate(() => window.history.state), null);
  }
});

walk('a subscriber, and an agent without a password, are at home on one platform', async (app) => {
  const { awa, mariam } = app.platform.people;
  const [subscriber, agent] = await Promise.all([
    app.openHome('quorel', awa),
    app.openHome('sarka-agent', mariam),
  ]);
  await subscriber.see('Airtime');
  await agent.see('Crédit téléphonique');
  await agent.press('Menu');
  await agent.press('Rapport de synthèse des commissions');
  await agent.pickDate('Date de début', '2026-03-07');
});

walk('a page says that it loads, and over plain HTTP that it needs HTTPS', async (app) => {
  const { page, see } = await app.openPhone('kovalta');
  const address = page.url();
  const loading = page.getByText('Loading');
  // The script comes when the words have been seen.
  await page.route('**/*.js', (route) => loading.waitFor().then(() => route.continue()));
  await page.reload();
  await see('LOGIN');
  assert.equal(await loading.count(), 0);

  await page.route('http://wallet.example/**', async (route) => {
    const { pathname } = new URL(route.request().url());
    await route.fulfill({ response: await route.fetch({ url: new URL(pathname, address).href }) });
  });
  await page.goto('http://wallet.example');
  await see('needs HTTPS');
});

walk('a second tab waits for the first, whose database it would write over', async (app) => {
  const first = await app.openPhone('kovalta');
  await first.see('LOGIN');
  const second = asPhone(await first.page.context().newPage());
  await second.page.goto(first.page.url());
  await second.see('open in another tab');
  assert.equal(await second.page.getByText('Loading').count(), 0);
  await first.page.close();
  await second.see('LOGIN');

  // Safari shows a page that one comes back to as it was, but its lock has gone.
  await Promise.all([
    second.page.waitForEvent('load'),
    second.page.evaluate(() =>
      window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })),
    ),
  ]);
});
