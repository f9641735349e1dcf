import { Pressable, StyleSheet, Text, type TextStyle } from 'react-native';

import { strings, type TextKey } from '@/strings';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';

interface Props {
  text: TextKey;
  onPress: () => void;
  style?: TextStyle;
}

/** Words that lead somewhere, at the right end under a field. */
export const Link = ({ text, onPress, style = styles.link }: Props) => (
  <Pressable role="link" onPress={onPress} style={styles.touchArea}>
    <Text style={style}>{strings(text)}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  touchArea: { minWidth: 44, minHeight: 44, alignSelf: 'flex-end', justifyContent: 'center' },
  link: { fontSize: scaled(13), textAlign: 'right', color: AppColors.text_tint_color },
});
