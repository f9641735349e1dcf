import { screen, waitFor } from '@testing-library/react-native';

import { FLAG_TO_ENCRYPT_NFC_DATA, FLAG_TO_ENCRYPT_QR } from '@/core/config';
import { EncryptedDataForQR_AND_NFCData } from '@/core/wire/bridge';
import { arriveAt, dismiss, fillIn, openHome, press, pressBackKey, skip, where } from '@/tests/app';
import { confirm, seeRow } from '@/tests/paying';
import { allowCamera, cameraState, showToCamera } from '@/tests/phone/camera';
import { fileNamed, pictureOf, willPick } from '@/tests/phone/pickers';
import { type Platform, startPhone } from '@/tests/platform';

let platform: Platform;
beforeEach(async () => {
  allowCamera(true);
  platform = await startPhone();
  await openHome(platform, platform.people.awa);
});

const codeOf = (Amount?: string) =>
  EncryptedDataForQR_AND_NFCData(
    { WalletID: '770000002', FirstName: 'Moussa', LastName: 'Ba', Amount },
    FLAG_TO_ENCRYPT_QR,
  );

async function openHub(side: string) {
  await press(side);
  await waitFor(() => expect(cameraState()).toBe('on'));
}

const locked = () =>
  ['Enter Number', 'Enter Amount'].filter((name) => !screen.getByLabelText(name).props.editable);

test('a code with an amount is paid as it stands', async () => {
  await openHub('Send');
  await showToCamera(codeOf('50'));
  await screen.findByText('Moussa Ba');
  expect(locked()).toEqual(['Enter Number', 'Enter Amount']);
  await fillIn({ MPIN: '1357' });
  await press('SUBMIT');
  await confirm();
  expect(platform.people.moussa.balance).toBe('150.00');
});

test('a code in a picture serves where the camera may not be used, and names whom to ask', async () => {
  allowCamera(false);
  await press('Receive');
  await screen.findByText(/camera is not available/);
  willPick(fileNamed('cat.png'));
  await press('Read a code from a picture');
  await dismiss(/No QR code was found/);

  willPick(pictureOf(codeOf(), 'code.png'));
  await press('Read a code from a picture');
  await screen.findByText('Moussa Ba');
  expect(locked()).toEqual(['Enter Number']);
  await fillIn({ 'Enter Amount': '5.', Reference: 'Tea', MPIN: '1357' });
  await press('SUBMIT');
  await seeRow('Receiving From', 'Moussa Ba');
  await press('CONFIRM');
  await screen.findByText(
    'Your request to Mobile Number 770000002 of 5.00 (USD) has been initiated. Thank You !!!',
  );
  await press('Close');
  await arriveAt('HomeScreen');
});

test.each(['-5', '1e3', '.'])('a scanned amount of "%s" is never sent', async (amount) => {
  await openHub('Send');
  await showToCamera(codeOf(amount));
  await fillIn({ MPIN: '1357' });
  await press('SUBMIT');
  await dismiss('Enter Valid Amount');
  expect(platform.received('GetTransacionWalletDetail')).toEqual([]);
});

test.each([
  ['Send', () => 'https://example.org'],
  ['Receive', () => EncryptedDataForQR_AND_NFCData('null', FLAG_TO_ENCRYPT_NFC_DATA)],
])(
  'under %s, a text that is no wallet is refused once, however long it stays in sight',
  async (side, text) => {
    await openHub(side);
    await showToCamera(text());
    skip(1600);
    await showToCamera(text());
    await dismiss('Invalid QR Code');
    expect(screen.queryByText('Invalid QR Code')).toBeNull();
    skip(1600);
    await showToCamera(codeOf());
    await screen.findByText('Moussa Ba');
  },
);

test('the camera and the torch are off while the hub is covered, and the way back is not barred', async () => {
  await openHub('Send');
  await press('Torch');
  expect(cameraState()).toBe('lit');
  await press('Send Using Code');
  await waitFor(() => expect(cameraState()).toBe('off'));
  await pressBackKey();
  await showToCamera(codeOf());
  expect([where(), cameraState()]).toEqual(['SendMoney', 'on']);
});
