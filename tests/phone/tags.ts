import { act, waitFor } from '@testing-library/react-native';

import { holdUp, reader, setCondition } from '@/simulatedReader/reader';

/* What a hand does with the simulated NFC reader. */

/** Holds a tag to the phone, as soon as a screen waits for one. */
export async function tap(...how: Parameters<typeof holdUp>) {
  await waitFor(() => expect(reader.waiting).toBeDefined());
  await act(() => holdUp(...how));
}

export const setReader = (condition: typeof reader.condition) => act(async () => setCondition(condition));

export const isReaderFree = () => !reader.waiting && !reader.connected;
