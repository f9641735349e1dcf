import { render, screen } from '@testing-library/react-native';
import { StyleSheet, type TextStyle } from 'react-native';

import { PickField } from './PickField';
import { fontScale } from '@/widgets/look/sizes';

const field = { title: { text: 'Question' }, icon: 'CALENDAR', isOpen: false, onPress() {} } as const;
const styleOf = (text: string): TextStyle =>
  StyleSheet.flatten(screen.getByText(text, { includeHiddenElements: true }).props.style);

test('in letters twice as large, two lines of a title or of a choice stay within their field', async () => {
  expect(fontScale).toBe(2); // that of the tests' phone

  await render(<PickField {...field} value="" />);
  const { height } = StyleSheet.flatten(screen.root?.props.style);
  const title = styleOf('Question');
  expect(Number(title.bottom) + 2 * fontScale * Number(title.lineHeight)).toBeLessThanOrEqual(height);

  const long = 'What is the name of your favourite dish?';
  await screen.rerender(<PickField {...field} value={long} />);
  const choice = styleOf(long);
  expect(Number(choice.paddingTop) + 2 * fontScale * Number(choice.lineHeight)).toBeLessThanOrEqual(height);
});
