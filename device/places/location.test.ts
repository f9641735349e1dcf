import * as phone from './location';
import { currentPosition, mayLocate } from './location.web';

jest.mock('expo-location', () => {
  let answer: (permission: object) => void;
  return {
    getForegroundPermissionsAsync: async () => ({ granted: false }),
    // As on an iPhone, where the latest question takes the place of any that waits.
    requestForegroundPermissionsAsync: () =>
      new Promise((resolve) => {
        answer = resolve;
        setTimeout(() => answer({ granted: true }));
      }),
  };
});

test('a screen and its header may ask a phone at the same time', async () => {
  expect(await Promise.all([phone.mayLocate(), phone.mayLocate()])).toEqual([true, true]);
});

test('after a refusal only a page that is about the position makes the browser ask again', async () => {
  const getCurrentPosition = jest.fn((_found: PositionCallback, failed: PositionErrorCallback) =>
    failed({ code: 1, PERMISSION_DENIED: 1, message: 'Denied' } as GeolocationPositionError),
  );
  Object.assign(navigator, { geolocation: { getCurrentPosition } });

  for (const _ of ['the login', 'the next screen']) await expect(currentPosition()).rejects.toThrow('Denied');
  expect(getCurrentPosition).toHaveBeenCalledTimes(1);
  await mayLocate();
  await expect(currentPosition()).rejects.toThrow('Denied');
  expect(getCurrentPosition).toHaveBeenCalledTimes(2);
});
