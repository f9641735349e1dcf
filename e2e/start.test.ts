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
