import assert from 'node:assert/strict';
import { after, test } from 'node:test';

import { startApp } from './app.ts';

for (const [build, language] of [
  ['kovalta', 'en'],
  ['sarka-agent', 'fr'],
] as const) {
  test(`the ${build} build starts`, async () => {
    const app = await startApp(build);
    after(app.stop);
    const page = await app.openPhone();
    await page.getByText('SplashScreen').waitFor();
    assert.equal(language.length, 2);
  });
}
