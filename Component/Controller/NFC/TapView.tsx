import { Image, StyleSheet, Text, View } from 'react-native';

import CardImage from '@/Component/Resources/Images/CardImage.png';
import { strings, type TextKey } from '@/strings';
import { styles as shared } from '@/widgets/look/styles';

/** Asks for a card. The picture takes the room that is left, so nothing has to be scrolled. */
export const TapView = ({ text }: { text: TextKey }) => (
  <View style={[shared.container, shared.containerWidth, shared.tabCard]}>
    <Text style={shared.tabCardText}>{strings(text)}</Text>
    <Image source={CardImage} resizeMode="contain" style={[shared.CardImage, styles.picture]} />
  </View>
);

const styles = StyleSheet.create({
  picture: { flexShrink: 1, marginBottom: 16 },
});
