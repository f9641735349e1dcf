import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { MenuGroup, ServiceMenuItem } from './serviceMenuRows';
import { strings } from '@/strings';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { isWiderThan, ofWidth, scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';
import { labelText } from '@/widgets/text';

interface Props {
  groups: readonly MenuGroup[];
  onChoose: (item: ServiceMenuItem) => void;
}

/** What people can do here, with a picture and a name for each service. */
export const ServiceMenu = ({ groups, onChoose }: Props) =>
  groups.map(({ name, items }) => (
    <View key={name} style={styles.group}>
      <Text role="heading" style={styles.title}>
        {strings(name)}
      </Text>
      <View style={styles.items}>
        {items.map((item, place) => (
          <Pressable
            key={place}
            role="button"
            onPress={() => onChoose(item)}
            style={({ pressed }) => [styles.item, { width: tileWidth(items) }, pressed && shared.pressed]}
          >
            <View style={styles.disc}>
              <Icon font="services" name={item.icon} size={26} style={styles.icon} />
            </View>
            <Text numberOfLines={3} style={styles.name}>
              {labelText(item.name)}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  ));

/** Four tiles in a row, unless that would break a word: on the narrowest phones, or with one of many letters. */
const tileWidth = (items: MenuGroup['items']) =>
  isWiderThan(340) && !items.some(({ name }) => /\S{13}/.test(labelText(name))) ? '25%' : '33.3%';

const styles = StyleSheet.create({
  group: {
    marginTop: 12,
    paddingTop: 12,
    paddingBottom: 4,
    borderRadius: 12,
    backgroundColor: AppColors.white_color,
  },
  title: {
    marginHorizontal: 16,
    marginBottom: 8,
    fontSize: scaled(14),
    fontWeight: 'bold',
    color: AppColors.dark_gray_color,
  },
  items: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 4 },
  item: { alignItems: 'center', paddingHorizontal: 2, paddingVertical: 8 },
  disc: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: AppColors.primary_color,
  },
  icon: { color: AppColors.white_color },
  name: {
    marginTop: 6,
    // A high screen has larger letters, but no wider tiles.
    fontSize: Math.min(scaled(12), Math.max(11, ofWidth(3))),
    textAlign: 'center',
    color: AppColors.dark_gray_color,
  },
});
