import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { Option } from './OptionSheet';
import { useEntry } from './useEntry';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';
import { type Label, labelText } from '@/widgets/text';

interface Props {
  title?: Label;
  options: readonly Option[];
  /** The `id` of the chosen option. Any other text leaves them all unchosen. */
  value: string;
  onChange: (id: string) => void;
  isDisabled?: boolean;
  /** One below the other, where they would stand side by side. */
  isStacked?: boolean;
}

/** A few options that are all in view, of which one is chosen. */
export function RadioGroup({ title, options, value, onChange, isDisabled = false, isStacked }: Props) {
  const enter = useEntry(onChange);
  return (
    <View role="radiogroup" aria-label={title && labelText(title)}>
      {title && <Text style={[shared.radiolabelFont, styles.title]}>{labelText(title)}</Text>}
      <View style={[!isStacked && styles.options, isDisabled && shared.disabled]}>
        {options.map(({ id, label }) => (
          <Pressable
            key={id}
            role="radio"
            aria-checked={id === value}
            disabled={isDisabled}
            onPress={() => id !== value && enter(id)}
            style={styles.option}
          >
            <View style={[styles.ring, id === value && styles.chosenRing]}>
              {id === value && <View style={styles.dot} />}
            </View>
            <Text style={styles.label}>{label}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 12 },
  options: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20 },
  option: { maxWidth: '100%', minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  ring: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 10,
    borderColor: AppColors.gray_color,
  },
  chosenRing: { borderColor: AppColors.text_tint_color },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: AppColors.text_tint_color },
  label: { flexShrink: 1, fontSize: scaled(14), color: AppColors.dark_gray_color },
});
