import { after, test } from 'node:test';

import { startApp } from './app.ts';

for (const [build, edition, button] of [
  ['kovalta', 'Kovalta', 'LOGIN'],
  ['sarka-agent', 'Sarka', 'CONNEXION'],
] as const) {
  void test(`the ${build} build starts with its own logo and language`, async () => {
    const app = await startApp(build);
    after(() => app.stop());
    const page = await app.openPhone();
    await page.getByLabel(edition).waitFor();
    await page.getByRole('button', { name: button }).waitFor();
  });
}

void test('a second tab waits for the first, whose database it would write over', async () => {
  const app = await startApp('kovalta');
  after(() => app.stop());
  const first = await app.openPhone();
  await first.getByRole('button', { name: 'LOGIN' }).waitFor();
  const second = await first.context().newPage();
  await second.goto(app.address);
  await second.getByText('open in another tab').waitFor();
  await first.close();
  await second.getByRole('button', { name: 'LOGIN' }).waitFor();
});
