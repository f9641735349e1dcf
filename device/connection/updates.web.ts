/** A browser loads the newest app by itself. */
export const updateFromStore = async (): Promise<void> => {};
