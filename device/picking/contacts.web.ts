/** Only browsers on phones have it. */
interface ContactPicker {
  select(properties: ['tel']): Promise<{ tel?: string[] }[]>;
}

const picker = () => (globalThis.navigator as { contacts?: ContactPicker } | undefined)?.contacts;

export const hasContactPicker = (): boolean => picker() !== undefined;

export const mayReadContacts = async (): Promise<boolean> => true;

export async function pickContactNumbers(): Promise<string[]> {
  const contacts = await picker()
    ?.select(['tel'])
    .catch(() => []);
  return contacts?.[0]?.tel ?? [];
}
