import { screen } from '@testing-library/react-native';

import { choose, dismiss, fillIn, openHome, press, type } from '@/tests/app';
import { confirm } from '@/tests/paying';
import { startPhone } from '@/tests/platform';

test("an agent sends for a customer, whose kind of ID is shown by name and sent by the platform's number", async () => {
  const platform = await startPhone();
  await openHome(platform, platform.people.ibra);
  await press('Send');
  await press('Send to Non Register');
  await fillIn({
    'Receiver Phone': '779999999',
    'Enter Amount': '10',
    'Sender Name': 'Nafi Sy',
    'Sender Phone': '00221778888888',
    'Sender ID Number': 'A 123',
    MPIN: '1357',
  });
  await press('SUBMIT');
  await dismiss('Enter Valid Number');
  await type('Sender Phone', '778888888');
  await press('SUBMIT');
  await dismiss('Select Sender ID Type');

  await choose('Sender ID Type', 'Passport');
  await press('SUBMIT');
  await screen.findByText('Confirmation Notification');
  expect(screen.getAllByText('Passport')).toHaveLength(2);
  await confirm();
  const [request] = platform.received('SendMoney');
  expect(request).toMatchObject({ Phone: '779999999', SenderName: 'Nafi Sy', SenderIDType: '2', Service: 6 });
  expect(request).not.toHaveProperty('Remark');
});
