import { render, screen, waitFor } from '@testing-library/react-native';

import { statusRow } from './statusRow';
import { TransactionSuccessDialog } from './TransactionSuccessDialog';
import { PAID, type Reply } from '@/core/wire/replies';
import * as layer from '@/device/window/layer';
import { press } from '@/tests/app';
import * as photos from '@/tests/phone/pictures';
import { allowPhotos, saved, shared } from '@/tests/phone/pictures';
import { SystemAlerts } from '@/widgets/dialogs/alerts';
import { AppColors } from '@/widgets/look/palette';

const replyOf = (ResponseCode: string, outcome: Reply['outcome'] = 'answered'): Reply => ({
  ResponseCode,
  ResponseDescription: '',
  outcome,
});
const onSchedule = jest.fn();
beforeEach(() => onSchedule.mockClear());

const showReceipt = (reply = replyOf('000'), accept?: readonly string[]) =>
  render(
    <>
      <TransactionSuccessDialog
        reply={reply}
        rows={[statusRow(reply, { accept }), { fieldName: 'Amount', fieldValue: '15.00' }]}
        message="You paid to Moussa"
        accept={accept}
        onSchedule={onSchedule}
        onClose={() => {}}
      />
      <SystemAlerts />
    </>,
  );

async function download() {
  await press('Download');
  await press('OK'); // however it went, the user is told
}

test.each([
  ['shared', () => press('Share'), shared],
  ['saved', download, saved],
])('a receipt is %s without its buttons', async (_, take, pictures) => {
  await showReceipt();
  await take();
  await press('Autopay');
  expect(onSchedule).toHaveBeenCalled();

  const [[name, picture] = []] = pictures;
  expect(name).toMatch(/^IMG_\d{14}\.png$/);
  await render(<>{picture}</>);
  for (const text of ['Transaction Notification', 'Amount', '15.00', 'You paid to Moussa']) {
    screen.getByText(text);
  }
  screen.getByRole('img', { name: 'Kovalta' });
  expect(screen.queryAllByRole('button')).toEqual([]);
});

test.each(['closed', 'failed'] as const)(
  'on an iPhone the receipt gives way to the sheet for sharing, until that has %s',
  async (end) => {
    jest.replaceProperty(layer, 'coversSystemSheets', true);
    let sheet: Record<typeof end, (why: undefined) => void> | undefined;
    jest
      .spyOn(photos, 'sharePicture')
      .mockReturnValue(new Promise((closed, failed) => (sheet = { closed, failed })));
    await showReceipt();
    await press('Share');
    await waitFor(() => expect(screen.queryByText('15.00')).toBeNull());
    sheet?.[end](undefined);
    await screen.findByText('15.00');
  },
);

test('without leave to save photos nothing is saved, or called saved', async () => {
  saved.clear();
  allowPhotos(false);
  await showReceipt();
  await press('Download');
  screen.getByText(/^You denied/);
  await press('OK');
  expect(screen.queryByText(/successfully/)).toBeNull();
  expect(saved.size).toBe(0);
});

test.each([
  ['a payment', replyOf('000'), undefined, 'Success', AppColors.success_color],
  ['a provider that takes its time', replyOf('099'), PAID, 'Success', AppColors.error_color],
  ['a transfer with that code', replyOf('099'), undefined, 'Fail', AppColors.error_color],
  ['a refusal', replyOf('117'), PAID, 'Fail', AppColors.error_color],
  ['a lost answer', replyOf('APPGENERAL999', 'unknown'), PAID, 'Pending', AppColors.pending_color],
])(
  'the receipt of %s says so, and offers Autopay only for a success',
  async (_, reply, accept, status, backgroundColor) => {
    await showReceipt(reply, accept);
    expect(screen.getByText(status)).toHaveStyle({ backgroundColor });
    expect(screen.queryByText('Autopay') !== null).toBe(status === 'Success');
  },
);
