import assert from 'node:assert/strict';

import { walk } from './app.ts';

walk('what people type goes where they look, and takes the place of what they have selected', async (app) => {
  const { page, press, drag } = await app.openHome('kovalta', app.platform.people.awa);
  await press('Receive');
  await press('Request Money');
  const amount = page.getByRole('textbox', { name: 'Enter Amount' });
  const mpin = page.getByLabel('MPIN', { exact: true });
  const keys = page.keyboard;
  const holds = async (expected: readonly [amount: string, mpin: string]) =>
    assert.deepEqual([await amount.inputValue(), await mpin.inputValue()], expected);

  await amount.click();
  await keys.type('100');
  await amount.dblclick({ position: { x: 20, y: 8 } }); // on its title
  await keys.type('12');
  await mpin.click();
  await keys.type('13579');
  await holds(['12', '1357']);

  // After a refusal nobody counts the dots.
  await amount.click();
  await mpin.click();
  await keys.type('2468');
  await holds(['12', '2468']);
  await mpin.dblclick();
  await keys.type('13');
  await mpin.click({ position: { x: 3, y: 20 } });
  await keys.type('5');
  await holds(['12', '135']);
  const { x, y, height } = (await mpin.boundingBox()) ?? assert.fail();
  await drag(x + 100, x + 20, y + height - 14); // short of the first dot
  await keys.type('13');
  await holds(['12', '13']);
  await drag(x + 9, x - 9, y + height - 14); // from among them out of the field
  await keys.type('1');
  await drag(x + 9, x - 9, y + 8); // from the title
  await keys.type('3');

  // The toggle leads to a secret that isn't whole, and from no field to a whole one.
  await amount.click();
  await press('Show MPIN');
  await keys.type('57');
  await holds(['12', '1357']);
  await amount.click();
  await press('Hide MPIN');
  await keys.type('50');
  await holds(['1250', '1357']);

  await mpin.click();
  await press('Show MPIN');
  await press('Hide MPIN');
  await keys.type('1356');
  await holds(['1250', '1356']);

  // A mouse presses what is selected once more, too late for a double click.
  const pressAgain = async (field: typeof amount) => {
    await page.waitForTimeout(700);
    await field.click({ position: { x: 20, y: 8 } });
  };
  await amount.dblclick();
  await pressAgain(amount);
  await keys.type('0');
  await mpin.click();
  await pressAgain(mpin);
  await keys.type('2468');
  await holds(['12500', '2468']);
});
