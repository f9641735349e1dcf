import { Pressable, Text, View } from 'react-native';

import type { Option } from './OptionSheet';
import { Icon } from '@/widgets/look/icons';
import { ReminderStyles as styles } from '@/widgets/look/sheets';

interface Props {
  options: readonly Option[];
  chosen: readonly string[];
  onPress: (id: string) => void;
  columns?: 3 | 4;
}

/** Choices side by side, each with a box that shows whether it is taken. What a press means is up to the owner. */
export const ChoiceChips = ({ options, chosen, onPress, columns = 3 }: Props) => (
  <View style={styles.OccuranceTypes}>
    {options.map(({ id, label }) => {
      const isChosen = chosen.includes(id);
      return (
        <Pressable
          key={id}
          role="checkbox"
          aria-checked={isChosen}
          onPress={() => onPress(id)}
          style={[
            styles.OccuranceTypesList,
            columns === 3 ? styles.threeColumn : styles.FourColumn,
            isChosen && styles.ActiveBG,
          ]}
        >
          <View style={[styles.customcheck, isChosen && styles.customcheckActive]}>
            <Icon
              name="ic_check_24px"
              size={13}
              style={[styles.CheckIcon, isChosen && styles.CheckIconActive]}
            />
          </View>
          <Text
            style={[
              styles.OccuranceLabel,
              columns === 4 && styles.FourColumnLabel,
              isChosen && styles.ActiveText,
            ]}
          >
            {label}
          </Text>
        </Pressable>
      );
    })}
  </View>
);
