import { screen } from '@testing-library/react-native';

import { update_ProfilePicture } from '@/core/data/database';
import { openHome, openRoute, press, type } from '@/tests/app';
import { edit } from '@/tests/forms';
import { fileNamed, willPick } from '@/tests/phone/pickers';
import { startPhone } from '@/tests/platform';

const pictures = () =>
  (screen.root?.queryAll(({ type: kind }) => kind === 'Image') ?? [])
    .map(({ props }) => props.source)
    .filter(({ uri }) => uri?.startsWith('data:'));

test('no key that is typed draws the pictures of the page anew, which may be large', async () => {
  const platform = await startPhone();
  await openHome(platform, platform.people.awa);
  update_ProfilePicture('AAAA');
  await openRoute('MyAccount');
  await edit();
  await press('Cancel ID Photo');
  willPick(fileNamed('new.png'));
  await press(/Gallery/);
  await screen.findByText('new.png');

  const before = pictures();
  await type('First Name', 'Eve');
  // That of the view below, that of the editor, and the document.
  expect(pictures().map((picture, index) => picture === before[index])).toEqual([true, true, true]);
});
