import NfcManager from 'react-native-nfc-manager';

/** Whether this phone can read tags at all. */
export const isNfcSupported = (): Promise<boolean> => NfcManager.isSupported().catch(() => false);
