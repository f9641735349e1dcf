import { currentPosition, mayLocate } from './location.web';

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
