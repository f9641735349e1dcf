import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { Option } from './OptionSheet';
import { useEntry } from './useEntry';
import { Icon } from '@/widgets/look/icons';
import { ReminderStyles as styles } from '@/widgets/look/sheets';

interface Props {
  options: readonly Option[];
  /** A list where several can be taken; one `id`, or the empty text, for a single choice. */
  chosen: readonly string[] | string;
  onPress: (id: string) => void;
  columns?: number;
  /** Whether each chip has a box to tick. A single choice has none. */
  hasBoxes?: boolean;
  /** What stands over the columns. */
  heads?: readonly string[];
}

/** Choices side by side, green when they are taken. What a press means is up to the owner. */
export function ChoiceChips({
  options,
  chosen,
  onPress,
  columns = 3,
  hasBoxes = typeof chosen !== 'string',
  heads,
}: Props) {
  const enter = useEntry(onPress);
  const isSingle = typeof chosen === 'string';
  // Rounded down, or the last chip of a line may not fit into it.
  const cell = [looks.cell, { width: `${Math.floor(10_000 / columns) / 100}%` as const }];
  const isNarrow = columns > 3;
  return (
    <View role={isSingle ? 'radiogroup' : 'group'} style={styles.OccuranceTypes}>
      {heads?.map((head) => (
        <View key={head} aria-hidden style={cell}>
          <Text style={[styles.TimeDigitHead, styles.FourColumnLabel]}>{head}</Text>
        </View>
      ))}
      {options.map(({ id, label }) => {
        const isChosen = isSingle ? chosen === id : chosen.includes(id);
        return (
          <View key={id} style={cell}>
            <Pressable
              role={isSingle ? 'radio' : 'checkbox'}
              aria-checked={isChosen}
              onPress={() => enter(id)}
              style={[
                styles.OccuranceTypesList,
                looks.chip,
                (isNarrow || !hasBoxes) && styles.FourColumn,
                isChosen && styles.ActiveBG,
              ]}
            >
              {hasBoxes && <Box isTicked={isChosen} />}
              <Text
                style={[
                  styles.OccuranceLabel,
                  !hasBoxes && looks.centred,
                  isNarrow && styles.FourColumnLabel,
                  isChosen && styles.ActiveText,
                ]}
              >
                {label}
              </Text>
            </Pressable>
          </View>
        );
      })}
    </View>
  );
}

const Box = ({ isTicked }: { isTicked: boolean }) => (
  <View style={[styles.customcheck, isTicked && styles.customcheckActive]}>
    <Icon name="ic_check_24px" size={13} style={[styles.CheckIcon, isTicked && styles.CheckIconActive]} />
  </View>
);

const looks = StyleSheet.create({
  cell: { padding: 2 },
  chip: { flexGrow: 1 },
  centred: { textAlign: 'center' },
});
