/** Would ask the phone's app store for an update and install it at once. Nothing installed here can do that yet. */
export const updateFromStore = async (): Promise<void> => {};
