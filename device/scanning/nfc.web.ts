import type { Tag } from './nfcTypes';

/* A browser has no reader. */

export const isNfcSupported = async (): Promise<boolean> => false;
export const isNfcOn = async (): Promise<boolean> => false;
export const onNfcSwitch = (_report: (isOn: boolean) => void) => () => {};
export const waitForTag = async (): Promise<Tag | undefined> => undefined;
export const releaseReader = () => {};
