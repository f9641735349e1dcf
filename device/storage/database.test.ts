import { openDatabase } from './database';

let mockFailure: string | undefined;
const mockMove = jest.fn(() => (mockFailure = undefined));

jest.mock('./secrets', () => ({ readSecret: async () => 'key' }));
jest.mock('expo-file-system', () => ({ File: jest.fn(() => ({ move: mockMove })) }));
jest.mock('expo-sqlite', () => ({
  openDatabaseAsync: async () => ({
    execAsync: async () => {},
    closeAsync: async () => {},
    getFirstAsync: async () => (mockFailure ? Promise.reject(new Error(mockFailure)) : {}),
  }),
}));

test.each([
  ['file is not a database', true],
  ['database disk image is malformed', true],
  ['database or disk is full', false],
])('after "%s" a phone sets its file aside and starts: %s', async (failure, starts) => {
  mockFailure = failure;
  mockMove.mockClear();
  const hasStarted = await openDatabase('wallet.db').then(Boolean, () => false);
  expect([hasStarted, mockMove.mock.calls.length > 0]).toEqual([starts, starts]);
});
