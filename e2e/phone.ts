import type { Page } from 'playwright-core';

type Words = string | RegExp;

/** A button takes taps that follow each other within this time for one. */
const burst = 750;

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

  return {
    page,
    press,
    see,
    type: (field: Words, text: string) =>
      page.getByLabel(field, { exact: true }).filter({ visible: true }).last().fill(text),
    /** Picks an option from the list that a field opens. */
    choose: async (field: Words, option: Words) => {
      await page.getByRole('combobox', { name: field }).click();
      await page.getByRole('radio', { name: option }).click();
    },
    /** Confirms a day such as "2026-03-07", or a time such as "14:05", in the picker that a field opens. */
    pickDate: async (field: Words, text: string) => {
      await page.getByRole('combobox', { name: field }).click();
      await page.getByRole('dialog').locator('input').fill(text);
      await press('OK');
    },
    /** Reads an alert, and puts it away. */
    dismiss: async (message: Words) => {
      await see(message);
      await press('OK');
    },
  };
}
