import { fireEvent, render, screen } from '@testing-library/react-native';
import { Pressable } from 'react-native';

import { withPreventDoubleClick } from './withPreventDoubleClick';

const Guarded = withPreventDoubleClick(Pressable);

test.each([
  ['a burst that goes on counts once', [0, 500, 1000, 1500], [0]],
  ['a pause of 700 ms ends a burst', [0, 500, 1000, 1700], [0, 1700]],
  ['a clock that was set back does not lock the button', [5000, 1000], [5000, 1000]],
])('%s', async (_, taps, passed) => {
  const pressed: number[] = [];
  const clock = jest.spyOn(Date, 'now');
  await render(<Guarded testID="button" onPress={() => pressed.push(Date.now())} />);
  for (const time of taps) {
    clock.mockReturnValue(time);
    await fireEvent.press(screen.getByTestId('button'));
  }
  clock.mockRestore();
  expect(pressed).toEqual(passed);
});
