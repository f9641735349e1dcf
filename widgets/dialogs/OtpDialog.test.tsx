/*
 * Plays a payment that stops until its one-time password is given, and checks what the dialog
 * hands back. `Payment` asks through `useQuestion`, draws `OtpDialog` while the question is open
 * and adds the answer to `passwords`, which the tests read after pressing buttons and typing as a
 * user would.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { SystemAlerts } from './alerts';
import { OtpDialog } from './OtpDialog';
import { useQuestion } from './useQuestion';
import { OpenScreenProvider } from '@/core/navigation';
import { Button } from '@/widgets/Button';

const onResend = jest.fn();
/** What each payment got for a one-time password. */
let passwords: (string | undefined)[];

function Payment() {
  const [typeOtp, typing] = useQuestion<void, string>();
  // An entry is added only once the question is answered, so an empty list means that the payment
  // still waits.
  const pay = async () => void passwords.push(await typeOtp());
  return (
    <>
      <Button label={{ text: 'Pay' }} onPress={() => void pay()} />
      {typing && <OtpDialog onCode={typing.answer} onClose={typing.answer} onResend={onResend} />}
    </>
  );
}

beforeEach(async () => {
  jest.useFakeTimers();
  passwords = [];
  await render(
    <>
      <OpenScreenProvider routeKey="">{() => <Payment />}</OpenScreenProvider>
      <SystemAlerts />
    </>,
  );
  // Each test begins with the dialog open and one payment waiting.
  await press('Pay');
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Enter OTP'), text);

test.each([
  ['a short code', '123', '123'],
  ['a code pasted with blanks', ' 123 456\n', '123456'],
])('takes %s', async (_, text, password) => {
  await type(text);
  await press('Next');
  expect(passwords).toEqual([password]);
});

test('asks again when nothing but blanks was typed', async () => {
  await type('   ');
  await press('Next');
  await press('OK');
  expect(passwords).toEqual([]);
  screen.getByLabelText('Enter OTP');
});

test('the back arrow ends a payment that waits, and the next one can begin', async () => {
  await press('Back');
  // `onClose` is called without a value, so the waiting payment goes on with undefined instead of
  // hanging.
  expect(passwords).toEqual([undefined]);
  expect(screen.queryByLabelText('Enter OTP')).toBeNull();
  await act(() => jest.advanceTimersByTime(1000));
  await press('Pay');
  screen.getByLabelText('Enter OTP');
});

test('a new code can be asked for when the time is over, though the phone slept meanwhile', async () => {
  await act(() => jest.advanceTimersByTime(20_000));
  screen.getByText('40');
  await press('Resend OTP');
  expect(onResend).not.toHaveBeenCalled();
  // The clock jumps 40 seconds ahead while no timer fires, as on a phone that sleeps. The one tick
  // that follows takes the smaller of 39 and the clock's -1, and holds it at 0.
  jest.setSystemTime(Date.now() + 40_000);
  await act(() => jest.advanceTimersByTime(1000));
  screen.getByText('0');
  await press('Resend OTP');
  expect(onResend).toHaveBeenCalledTimes(1);
});
