const book = { isAllowed: true, picked: [] as string[] };

/** The numbers of the contact that the user picks next. Without any, the user cancels. */
export const willPickContact = (...numbers: string[]) => void (book.picked = numbers);
export const allowContacts = (isAllowed: boolean) => void (book.isAllowed = isAllowed);

export const hasContactPicker = () => true;
export const mayReadContacts = async () => book.isAllowed;
export const pickContactNumbers = async () => book.picked;
