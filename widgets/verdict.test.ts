import { lookUp } from './platform';
import { callPlatform, operation } from '@/core/wire/calls';
import { signIn, startPhone } from '@/tests/platform';

test.each([
  ['301', 'Something went wrong, Please Try Again.'],
  ['000', ''],
])('a reply %s without a description says "%s"', async (code, words) => {
  const platform = await startPhone();
  await signIn(platform, platform.people.awa);
  platform.next('GetBalance', { code, description: ' ' });
  const reply = await lookUp(() => callPlatform(operation('GetBalance')));
  expect(reply).toMatchObject({ ResponseCode: code, ResponseDescription: words });
});
