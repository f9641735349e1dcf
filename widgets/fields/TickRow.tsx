import { Pressable, StyleSheet, Text, View } from 'react-native';

import { useEntry } from './useEntry';
import { isOn } from '@/core/config';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { type Label, labelText } from '@/widgets/text';

interface Props {
  /** Left out where the link is all there is to read. */
  label?: Label;
  isTicked: boolean;
  onChange: (isTicked: boolean) => void;
  /** A grey bar that turns green when it is ticked. */
  isFilled?: boolean;
  isBold?: boolean;
  /** The last words of the label, which lead somewhere. Without `onPress` they are plain words. */
  link?: { label: Label; onPress?: () => void };
}

/** A box to tick, with its label. A press anywhere in the row counts, but on a link. */
export function TickRow({ label = { text: '' }, isTicked, onChange, isFilled = false, isBold, link }: Props) {
  const enter = useEntry(onChange);
  const isGreen = isFilled && isTicked;
  const isWordless = link?.onPress && labelText(label) === '';
  const whole = link ? `${labelText(label)} ${labelText(link.label)}`.trim() : labelText(label);
  return (
    <View style={[styles.row, isFilled && styles.filledRow, isGreen && styles.greenRow]}>
      <Pressable
        role="checkbox"
        aria-label={whole}
        aria-checked={isTicked}
        onPress={() => enter(!isTicked)}
        style={[styles.part, !link?.onPress && styles.rest, isWordless && styles.wordless]}
      >
        <View style={[styles.box, isGreen && styles.greenBox]}>
          {isTicked && <Icon name="ic_check_24px" size={16} style={[styles.tick, isGreen && styles.white]} />}
        </View>
        <Text style={[styles.label, isBold && styles.bold, isGreen && styles.white]}>
          {link?.onPress ? labelText(label) : whole}
        </Text>
      </Pressable>
      {/* Beside the box and not in it, where a screen reader would never find it. */}
      {link?.onPress && (
        <Pressable role="link" onPress={link.onPress} style={[styles.part, styles.rest]}>
          <Text style={[styles.label, styles.link, isGreen && styles.white]}>{labelText(link.label)}</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  filledRow: { paddingHorizontal: 10, backgroundColor: isOn('SARKA') ? 'transparent' : AppColors.Light_gray },
  greenRow: { backgroundColor: AppColors.success_color },
  part: { minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  rest: { flex: 1 },
  // A finger needs more room than the box, and finds it over the first letters of the link.
  wordless: { zIndex: 1, marginRight: -18 },
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 3,
    borderColor: AppColors.gray_color,
    backgroundColor: AppColors.white_color,
  },
  greenBox: { borderColor: AppColors.white_color, backgroundColor: AppColors.success_color },
  tick: { color: AppColors.success_color },
  label: { flexShrink: 1, fontSize: scaled(13), color: AppColors.dark_gray_color },
  bold: { fontWeight: 'bold' },
  link: { textDecorationLine: 'underline', color: AppColors.text_tint_color },
  white: { color: AppColors.white_color },
});
