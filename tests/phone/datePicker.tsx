import { TextInput } from 'react-native';

import { readDate, readTime } from '@/core/values/dates';
import type { DateInputProps } from '@/device/picking/datePickerTypes';

export const askForDate = undefined;

/** An input that takes any date, as a browser's does. */
export const DateInput = ({ mode, onChange }: DateInputProps) => (
  <TextInput
    testID="date-input"
    onChangeText={(text) => onChange((mode === 'time' ? readTime : readDate)(text))}
  />
);
