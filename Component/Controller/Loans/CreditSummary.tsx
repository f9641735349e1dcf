import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { sharesOf } from './figures';
import type { LoanRecord, LoanValue } from './provider';
import { System } from '@/core/config';
import { strings } from '@/strings';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';

const rows = [
  ['total', 'MyLoanStrings.lbl_Total_Amount', AppColors.dark_gray_color],
  ['used', 'MyLoanStrings.lbl_Used_Amount', AppColors.red_color],
  ['available', 'MyLoanStrings.lbl_Available_Amount', AppColors.green_color],
] as const;

/** The used and the available credit, as a ring and in figures. */
export function CreditSummary({ limit, loans }: { limit: LoanValue; loans: readonly LoanRecord[] }) {
  const { percents, ...amounts } = sharesOf(limit, loans);
  return (
    <View style={styles.band}>
      {percents && <Doughnut usedShare={Number(percents.used) / 100} />}
      <View style={styles.box}>
        {rows.map(([name, label, color]) => (
          <View key={name} accessible style={styles.row}>
            <Text style={styles.label}>{`${strings(label)}( ${System.currencyCode3Char})`}</Text>
            <Text style={[styles.value, { color }]}>
              {percents ? `${amounts[name]} (${percents[name]} %)` : amounts[name]}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const SIZE = 120;
const HOLE = 0.45 * SIZE;
const ring = { cx: SIZE / 2, cy: SIZE / 2, r: (SIZE + HOLE) / 4, strokeWidth: (SIZE - HOLE) / 2 };
const around = 2 * Math.PI * ring.r;

/** Strokes, since an arc of 360° draws nothing. The red one lies over the end of the green one. */
const Doughnut = ({ usedShare }: { usedShare: number }) => (
  <View aria-hidden testID="doughnut" style={styles.doughnut}>
    <Svg width={SIZE} height={SIZE}>
      <Circle {...ring} fill={AppColors.white_color} stroke={AppColors.green_color} />
      {usedShare > 0 && (
        <Circle
          {...ring}
          fill="none"
          stroke={AppColors.red_color}
          strokeDasharray={[usedShare * around, around]}
        />
      )}
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  // A stroke runs clockwise from the right. Turned and mirrored, it ends at the top.
  doughnut: { transform: [{ scaleX: -1 }, { rotate: '-90deg' }] },
  box: {
    flex: 1,
    gap: 6,
    padding: 10,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: AppColors.light_gray_color,
    backgroundColor: AppColors.white_color,
  },
  // Beside the ring, a phone has no room for both on one line.
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  label: { fontSize: scaled(12), color: AppColors.text_gray_color },
  value: { flexGrow: 1, fontSize: scaled(13), fontWeight: 'bold', textAlign: 'right' },
});
