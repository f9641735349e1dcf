import assert from 'node:assert/strict';

import type { Locator, Page } from 'playwright-core';

import { idCard } from '../sandbox/accounts/sampleFiles.ts';

type Words = string | RegExp;

/** A button takes taps that follow each other within this time for one. */
const burst = 750;

/** Where the middle of something lies, once it can be reached. */
export async function middleOf(thing: Locator) {
  await thing.hover();
  const { x, y, width, height } = (await thing.boundingBox()) ?? assert.fail('It has gone.');
  return { x: x + width / 2, y: y + height / 2 };
}

export type Phone = ReturnType<typeof asPhone>;

/** What a user does with a page. Of two things with one name, the one that lies on top is meant. */
export function asPhone(page: Page) {
  const shown = (role: Parameters<Page['getByRole']>[0], name: Words) =>
    page.getByRole(role, { name, exact: true });
  const pressedAt = new Map<string, number>();

  /** Taps a button, or a link. */
  async function press(name: Words) {
    await page.waitForTimeout(Math.max(0, (pressedAt.get(String(name)) ?? 0) + burst - Date.now()));
    await shown('button', name).or(shown('link', name)).last().click();
    pressedAt.set(String(name), Date.now());
  }

  /** Waits for a text, which may be a part of a longer one. */
  const see = (text: Words) => page.getByText(text).filter({ visible: true }).last().waitFor();

  const type = (field: Words, text: string) =>
    page.getByLabel(field, { exact: true }).filter({ visible: true }).last().fill(text);

  return {
    page,
    press,
    see,
    type,
    /** Picks an option from the list that a field opens. */
    choose: async (field: Words, option: Words) => {
      await page.getByRole('combobox', { name: field }).click();
      await page.getByRole('radio', { name: option }).click();
    },
    /** Confirms a day such as "2026-03-07", or a time such as "14:05", in the picker that a field opens. */
    pickDate: async (field: Words, text: string) => {
      await page.getByRole('combobox', { name: field }).click();
      const input = page.getByRole('dialog').locator('input');
      await input.click({ trial: true }); // it is there for a finger too
      await input.fill(text);
      await press('OK');
    },
    /** Reads an alert, and puts it away. */
    dismiss: async (message: Words) => {
      await see(message);
      await press('OK');
    },
    /** Sends a filled payment with the MPIN of the sample accounts, confirms it, and waits for what is to be said. */
    pay: async (outcome: Words = 'Success', button = 'SUBMIT') => {
      await type('MPIN', '1357');
      await press(button);
      await press('CONFIRM');
      await see(outcome);
    },
    /** Gives a form the picture of an identity card from the gallery, under this name. */
    attach: async (name: string) => {
      const [picker] = await Promise.all([page.waitForEvent('filechooser'), press(/Gallery/)]);
      const mimeType = name.endsWith('.jpg') ? 'image/jpeg' : 'image/png';
      await picker.setFiles({ name, mimeType, buffer: Buffer.from(idCard(), 'base64') });
      await see(name);
    },
    /** Touches a place with a fingertip. A browser looks around it for what is meant. */
    touch: async (x: number, y: number) => {
      const finger = await page.context().newCDPSession(page);
      const touchPoints = [{ x, y, radiusX: 10, radiusY: 10 }];
      await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
      await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    },
    /** Draws a finger sideways. */
    swipe: async (from: number, to: number, y: number) => {
      const finger = await page.context().newCDPSession(page);
      for (const [step, touch] of (
        ['touchStart', 'touchMove', 'touchMove', 'touchMove'] as const
      ).entries()) {
        const touchPoints = [{ x: from + ((to - from) * step) / 3, y }];
        await finger.send('Input.dispatchTouchEvent', { type: touch, touchPoints });
      }
      await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    },
    /** The same with the mouse. */
    drag: async (from: number, to: number, y: number) => {
      await page.mouse.move(from, y);
      await page.mouse.down();
      await page.mouse.move(to, y, { steps: 8 });
      await page.mouse.up();
    },
    /** Lets time stand still for steps that have to follow each other at once. A busy machine would miss the moment. */
    atOnce: async (steps: () => Promise<void>) => {
      await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 60_000);
      await steps();
      await page.clock.resume();
    },
  };
}
