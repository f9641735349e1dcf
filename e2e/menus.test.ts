import assert from 'node:assert/strict';
import { describe } from 'node:test';

import type { Locator } from 'playwright-core';

import type { People } from '../sandbox/world/people.ts';
import { walk } from './app.ts';
import type { Phone } from './phone.ts';

/** Who has the most to choose from in each sample build. The tag build has no menus. */
const users: Record<string, keyof People> = {
  kovalta: 'awa',
  'kovalta-agent': 'omar',
  'kovalta-merchant': 'aida',
  'kovalta-coc': 'astou',
  'kovalta-bank': 'sokhna',
  'pinemar-merchant': 'rama',
  quorel: 'awa',
  'quorel-merchant': 'rama',
  'sarka-agent': 'mariam',
  demo: 'awa',
};

void describe(
  'every entry of every menu opens, and leads back home',
  { concurrency: 5, timeout: 400_000 },
  () => {
    for (const [build, user] of Object.entries(users)) {
      walk(build, async (app) => {
        const person = app.platform.people[user] ?? assert.fail();
        const phone = await app.openHome(build, person, { reducedMotion: 'reduce' });
        const { menuButton, onHome, inSideMenu } = partsOf(phone);
        await menuButton.waitFor();
        await phone.page.evaluate(hurry);
        await inSideMenu.first().waitFor({ state: 'attached' });

        for (const entry of await onHome.all()) await visit(phone, [entry]);
        // The last one logs out.
        for (const entry of (await inSideMenu.all()).slice(0, -1)) await visit(phone, [menuButton, entry]);

        assert.deepEqual(app.refusals, []);
      });
    }
  },
);

function partsOf({ page }: Phone) {
  const menuButton = page.getByRole('button', { name: 'Menu', exact: true });
  const home = page.getByRole('main').filter({ has: menuButton });
  return {
    menuButton,
    onHome: home.locator('[role=button]:not([aria-label=Menu]), [role=link]'),
    inSideMenu: page.locator('nav [role=button]'),
    dialog: page.locator('[aria-modal=true]').last(),
    options: page.locator('#picker [role=button]:not([aria-label])'),
  };
}

/** Taps its way from home to a screen, and returns. Where a list of options opens, it follows each of them. */
async function visit(phone: Phone, taps: readonly Locator[]) {
  const { page } = phone;
  const { menuButton, dialog, options } = partsOf(phone);
  const names: string[] = [];
  for (const tap of taps) {
    names.push((await tap.getAttribute('aria-label')) ?? (await tap.innerText()));
    await tap.click();
    await settle(phone);
  }
  assert.equal(
    await page.getByText(/went wrong|pas fonctionné|erreur s est produite/).count(),
    0,
    names.join(' > '),
  );

  const further = await options.all();
  for (let presses = 0; (await dialog.count()) > 0 || !(await menuButton.isVisible()); presses++) {
    assert.ok(presses < 4, `No way back from ${names.join(' > ')}`);
    const close = dialog.getByRole('button', { name: /(OK|Close|Fermer)$/ });
    await ((await close.count()) > 0 ? close.click() : page.goBack());
    await settle(phone);
  }
  for (const option of further) await visit(phone, [...taps, option]);
}

/** Waits until what a tap has set off is over. */
const settle = ({ page }: Phone) => page.evaluate(() => window.untilIdle());

declare global {
  interface Window {
    untilIdle: () => Promise<void>;
  }
}

/**
 * Runs in the page. There are hundreds of taps, and the app pauses after each, before an alert or against a second tap.
 * So short timers and animations end at once, and the page tells when it has nothing left to do.
 */
function hurry() {
  const [later, send, now] = [setTimeout, fetch, Date.now];
  const turn = () => new Promise((done) => later(done));
  const waitingSigns = '[role=alert]:has(img), [role=progressbar]';
  let [open, skipped] = [0, 0];
  function follow<Result>(work: Promise<Result>) {
    open++;
    return work.finally(() => open--);
  }

  Date.now = () => now() + skipped;
  window.fetch = (...request) => follow(send(...request));
  window.setTimeout = ((run: TimerHandler, time = 0, ...words: unknown[]) => {
    const timer = later(run, time < 1000 ? 0 : time, ...words);
    if (time < 1000) void follow(turn());
    return timer;
  }) as typeof later;

  window.untilIdle = async () => {
    for (let quietFrames = 0; quietFrames < 3;) {
      await new Promise(requestAnimationFrame);
      const moving = document
        .getAnimations()
        .filter((one) => one.effect?.getTiming().iterations === 1 && one.playState === 'running');
      for (const animation of moving) animation.finish();
      const waits = [...document.querySelectorAll(waitingSigns)].some((sign) => sign.checkVisibility());
      quietFrames = open > 0 || moving.length > 0 || waits ? 0 : quietFrames + 1;
    }
    skipped += 1000;
  };
}
