import { fireEvent, render, screen } from '@testing-library/react-native';

import { DateField } from './DateField';
import { OpenScreenProvider } from '@/core/navigation';
import { pickDate, press } from '@/tests/app';

async function drawField() {
  const onChange = jest.fn();
  const bounds = { earliest: new Date(2026, 2, 7, 15), latest: new Date(2026, 2, 9, 8) };
  const field = { title: { text: 'Due' }, mode: 'datetime', value: '2026-01-01', ...bounds } as const;
  await render(
    <OpenScreenProvider routeKey="form">
      {() => <DateField {...field} onChange={onChange} />}
    </OpenScreenProvider>,
  );
  return onChange;
}

test.each([
  ['2026-03-06 23:59', []],
  ['2026-03-07 00:00', [['2026-03-07 00:00:00']]],
  ['2026-03-09 23:59', [['2026-03-09 23:59:00']]],
  ['2026-03-10 00:00', []],
  ['2026-03', []],
])('between 7 and 9 March, %s is reported as %j', async (typed, reports) => {
  const onChange = await drawField();
  await pickDate('Due', typed);
  expect(onChange.mock.calls).toEqual(reports);
});

test('cancelling leaves a stored date alone, even one out of bounds', async () => {
  const onChange = await drawField();
  await fireEvent.press(screen.getByRole('combobox'));
  await press('Cancel');
  expect(onChange).not.toHaveBeenCalled();
});
