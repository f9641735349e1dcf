/*
 * Draws one bold heading that a screen reader announces as such; a caller's `style` comes last in
 * the array, so it wins where both set the same property.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';

import { AppColors } from './look/palette';
import { scaled } from './look/sizes';
import { type Label, labelText } from './text';

/** Names the fields or the rows that stand below it. */
export const GroupTitle = ({ title, style }: { title: Label; style?: StyleProp<TextStyle> }) => (
  <Text role="heading" style={[styles.title, style]}>
    {labelText(title)}
  </Text>
);

const styles = StyleSheet.create({
  title: { fontSize: scaled(15), fontWeight: 'bold', color: AppColors.text_tint_color },
});
