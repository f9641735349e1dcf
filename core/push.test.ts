import { keepOneSignalToken } from './push';
import { keyValue } from '@/device/storage/keyValue';

test('the platform reaches a phone under the first name that the push service gave it', async () => {
  await keyValue.setItem('OneSignalToken', '');
  for (const id of [undefined, 'first', 'second']) await keepOneSignalToken(id);
  expect(await keyValue.getItem('OneSignalToken')).toBe('first');
});
