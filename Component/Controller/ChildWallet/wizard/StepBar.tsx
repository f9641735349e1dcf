import { StyleSheet, Text, View } from 'react-native';

import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';

const names = ['Personal', 'Threshold', 'Services'];

const looks = {
  completed: { ground: AppColors.CheckBox_Color, color: AppColors.white_color },
  active: { ground: AppColors.primary_color, color: AppColors.white_color },
  inactive: { ground: AppColors.Light_White, color: AppColors.dark_gray_color },
};

/** Shows how far the wizard has come. Each step points into the next. */
export const StepBar = ({ current }: { current: number }) => (
  <View style={styles.bar}>
    {names.map((name, place) => {
      const { ground, color } =
        looks[place < current ? 'completed' : place === current ? 'active' : 'inactive'];
      return (
        <View key={name} style={[styles.segment, { zIndex: names.length - place, backgroundColor: ground }]}>
          {place < names.length - 1 && <View style={[styles.point, { backgroundColor: ground }]} />}
          <Text numberOfLines={1} style={[styles.name, { color }]}>
            {name}
          </Text>
        </View>
      );
    })}
  </View>
);

const HEIGHT = 30;
/** A square on its corner, as high as the bar. */
const POINT = Math.ceil(HEIGHT / Math.SQRT2) + 2;

const styles = StyleSheet.create({
  bar: {
    height: HEIGHT,
    flexDirection: 'row',
    marginHorizontal: 16,
    marginVertical: 12,
    borderRadius: HEIGHT / 2,
    overflow: 'hidden',
  },
  segment: { flex: 1, justifyContent: 'center' },
  point: {
    position: 'absolute',
    top: (HEIGHT - POINT) / 2,
    right: -POINT / 2,
    width: POINT,
    height: POINT,
    borderTopWidth: 2,
    borderRightWidth: 2,
    borderColor: AppColors.white_color,
    transform: [{ rotate: '45deg' }],
  },
  name: { paddingLeft: 10, fontSize: scaled(12), fontWeight: 'bold', textAlign: 'center' },
});
