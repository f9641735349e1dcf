import { useState } from 'react';

import { DatePicker } from './DatePicker';
import { PickField } from './PickField';
import { useEntry } from './useEntry';
import { DAY, DAY_AND_TIME, readDate, readTime, TIME, writeDate } from '@/core/values/dates';
import type { DateMode } from '@/device/picking/datePickerTypes';
import type { Label } from '@/widgets/text';

interface Props {
  title: Label;
  mode?: DateMode;
  /** Shown as it is; the empty text while there is none. */
  value: string;
  /** Called at every confirmation, of the same value too, with a text in the pattern of the mode. */
  onChange: (text: string) => void;
  earliest?: Date;
  latest?: Date;
  isDisabled?: boolean;
}

const modes = {
  date: { pattern: DAY, read: readDate, icon: 'CALENDAR' },
  datetime: { pattern: DAY_AND_TIME, read: readDate, icon: 'CALENDAR' },
  time: { pattern: TIME, read: readTime, icon: 'ic_keyboard_arrow_down_24px' },
} as const;

/** A field that one fills from a calendar or a clock. */
export function DateField({ title, mode = 'date', value, onChange, isDisabled, ...bounds }: Props) {
  const [isOpen, setOpen] = useState(false);
  const enter = useEntry(onChange);
  const { pattern, read, icon } = modes[mode];
  return (
    <>
      <PickField
        title={title}
        value={value}
        icon={icon}
        isOpen={isOpen}
        isDisabled={isDisabled}
        onPress={() => setOpen(true)}
      />
      {isOpen && (
        <DatePicker
          title={title}
          mode={mode}
          value={read(value)}
          {...bounds}
          onClose={(date) => {
            setOpen(false);
            if (date) enter(writeDate(date, pattern));
          }}
        />
      )}
    </>
  );
}
