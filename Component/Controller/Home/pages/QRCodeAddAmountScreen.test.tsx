import { render, screen } from '@testing-library/react-native';

import { QRCodeAddAmountScreen } from './QRCodeAddAmountScreen';
import { OpenScreenProvider } from '@/core/navigation';
import { press, type } from '@/tests/app';
import { startPhone } from '@/tests/platform';
import { SystemAlerts } from '@/widgets/dialogs/alerts';

const open = jest.fn();

async function ask(amount: string) {
  await startPhone();
  await render(
    <>
      <OpenScreenProvider routeKey="amount">
        {(moves) => <QRCodeAddAmountScreen {...moves} open={open} params={undefined} />}
      </OpenScreenProvider>
      <SystemAlerts />
    </>,
  );
  await type('Enter Amount', amount);
  await press('Generate QR Code');
}

test.each(['', '  ', '0.00', '.', '1,23,4'])('no code asks for "%s"', async (amount) => {
  await ask(amount);
  screen.getByText(amount.trim() === '' ? 'Enter Amount' : 'Enter Valid Amount');
  await press('OK');
  expect(open).not.toHaveBeenCalled();
});

test.each([
  ['12,5', '12.5'],
  ['1,234', '1234'],
])('a code for "%s" asks for %s', async (typed, amount) => {
  await ask(typed);
  expect(open).toHaveBeenCalledWith('GetMoneyGeneratedQRCode', { flagFrom: 'AddAmountQRCode', amount });
});
