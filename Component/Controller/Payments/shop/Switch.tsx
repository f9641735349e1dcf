/*
 * Draws two tabs next to each other under an optional title. It holds no state: the caller says
 * which half is chosen and changes that in onPress.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { TopupAirtimestyles as styles } from '@/widgets/look/sheets';
import { type Label, labelText } from '@/widgets/text';

interface Props {
  title?: Label;
  halves: readonly { label: Label; isChosen: boolean; onPress: () => void }[];
}

/** Two ways to pay, side by side. */
export const Switch = ({ title, halves }: Props) => (
  <View style={looks.frame}>
    {title && <Text style={styles.Smalllabel}>{labelText(title)}</Text>}
    <View role="tablist" style={styles.rechargeType}>
      {halves.map(({ label, isChosen, onPress }) => {
        // The one style serves twice: its background colours the whole half, and all of it dresses
        // the text.
        const look = isChosen ? styles.rechargeTypeTopup : styles.rechargeTypeTopupRight;
        return (
          <Pressable
            key={labelText(label)}
            role="tab"
            aria-selected={isChosen}
            onPress={onPress}
            style={[looks.half, { backgroundColor: look.backgroundColor }]}
          >
            <Text style={look}>{labelText(label)}</Text>
          </Pressable>
        );
      })}
    </View>
  </View>
);

/**
 * Two halves of 49% leave 2% of the row between them.
 */
const looks = StyleSheet.create({
  frame: { gap: 6, marginTop: 16, marginBottom: 4 },
  half: { width: '49%', justifyContent: 'center' },
});
