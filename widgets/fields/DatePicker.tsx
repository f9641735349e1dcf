import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, Text } from 'react-native';

import { PICKER } from './PickField';
import { printDebugLog } from '@/core/log';
import { addDays, DAY, readTime, startOfDay, TIME, writeDate } from '@/core/values/dates';
import { askForDate, DateInput } from '@/device/picking/datePicker';
import type { AskForDate, DateMode, DateWish } from '@/device/picking/datePickerTypes';
import { strings } from '@/strings';
import { Button, ButtonRow } from '@/widgets/Button';
import { Dialog } from '@/widgets/dialogs/Dialog';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { type Label, labelText } from '@/widgets/text';

interface Props {
  title: Label;
  mode?: DateMode;
  /** What it shows at first; without one, the present moment. */
  value?: Date;
  /** The first and the last day that can be picked, each with all its hours. */
  earliest?: Date;
  latest?: Date;
  /** Called with the confirmed date, or with nothing when the user cancels. */
  onClose: (date?: Date) => void;
}

/** Asks for a day, a time, or both. Its owner shows it by drawing it. */
export function DatePicker({ title, onClose, ...wanted }: Props) {
  const [wish] = useState(() => wishOf(wanted));
  useEffect(() => Keyboard.dismiss(), []);
  return askForDate ? (
    <SystemDialog ask={askForDate} wish={wish} onClose={onClose} />
  ) : (
    <OwnDialog title={title} wish={wish} onClose={onClose} />
  );
}

function wishOf({ mode = 'date', value = new Date(), ...days }: Omit<Props, 'title' | 'onClose'>): DateWish {
  // A time of day is no moment of today, which may lack an hour.
  if (mode === 'time') return { mode, start: readTime(writeDate(value, TIME)) ?? value };
  const latest = days.latest && new Date(startOfDay(addDays(days.latest, 1)).getTime() - 1);
  let earliest = days.earliest && startOfDay(days.earliest);
  // Bounds can come from the platform, and a phone's picker ends the app when they cross.
  if (earliest && latest && earliest > latest) earliest = startOfDay(latest);
  const start = new Date(earliest && value < earliest ? earliest : latest && value > latest ? latest : value);
  start.setSeconds(0, 0);
  return { mode, start, earliest, latest };
}

const isWithin = ({ earliest, latest }: DateWish, date: Date) =>
  !(earliest && date < earliest) && !(latest && date > latest);

type DialogProps = { wish: DateWish } & Pick<Props, 'onClose'>;

function SystemDialog({ ask, wish, onClose }: DialogProps & { ask: AskForDate }) {
  const close = useEffectEvent((date: Date | void) =>
    onClose(date && isWithin(wish, date) ? date : undefined),
  );
  useEffect(() => {
    let isShown = true;
    void ask(wish)
      .catch((error: unknown) => printDebugLog(`Date picker: ${String(error)}`))
      .then((date) => isShown && close(date));
    return () => void (isShown = false);
  }, [ask, wish]);
  return null;
}

const bounds = [
  ['earliest', 'globalStrings.lbl_earliest_day'],
  ['latest', 'globalStrings.lbl_latest_day'],
] as const;

function OwnDialog({ title, wish, onClose }: DialogProps & Pick<Props, 'title'>) {
  const [date, setDate] = useState<Date | undefined>(wish.start);
  const isOutside = date !== undefined && !isWithin(wish, date);
  const cancel = () => onClose();
  return (
    <Dialog id={PICKER} label={labelText(title)} onBack={cancel}>
      <Text style={styles.title}>{labelText(title)}</Text>
      <DateInput label={labelText(title)} {...wish} onChange={setDate} />
      {bounds.map(
        ([bound, text]) =>
          wish[bound] && (
            <Text key={bound} style={[styles.bound, isOutside && styles.broken]}>
              {strings(text, { day: writeDate(wish[bound], DAY) })}
            </Text>
          ),
      )}
      <ButtonRow>
        <Button label="globalStrings.lbl_global_Cancel" isSecondary onPress={cancel} />
        <Button
          label="globalStrings.lbl_global_ok"
          isDisabled={!date || isOutside}
          onPress={() => onClose(date)}
        />
      </ButtonRow>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 12, fontSize: scaled(15), fontWeight: 'bold', color: AppColors.primary_color },
  bound: { marginTop: 6, fontSize: scaled(12), color: AppColors.text_gray_color },
  broken: { color: AppColors.error_color },
});
