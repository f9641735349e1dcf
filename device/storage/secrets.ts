import * as SecureStore from 'expo-secure-store';

/** Keeps a value in the phone's encrypted store. Rejects when the store does. */
export const writeSecret = (key: string, value: string): Promise<void> =>
  SecureStore.setItemAsync(storeKey(key), value, {
    // An iPhone's backup would carry it to another phone.
    keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  });

export const readSecret = (key: string): Promise<string | null> => SecureStore.getItemAsync(storeKey(key));

export const removeSecret = (key: string): Promise<void> => SecureStore.deleteItemAsync(storeKey(key));

// The store takes letters, digits, ".", "-" and "_" only.
const storeKey = (key: string) => key.replaceAll(/[^\w.-]/g, '_');
