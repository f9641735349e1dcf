import { StyleSheet } from 'react-native';

import { AppColors } from '@/widgets/look/palette';
import { ofWidth, scaled } from '@/widgets/look/sizes';

const touchable = { minHeight: 44, alignItems: 'center', justifyContent: 'center' } as const;
// Sarka's gradient is no ground to read on.
const paper = { borderColor: AppColors.light_gray_color, backgroundColor: AppColors.white_color };
const onBadge = { textAlign: 'center', color: AppColors.white_color } as const;

/** The look of all reports. */
export const TransactionHistoryStyle = StyleSheet.create({
  // The bars of filters and of days
  bar: {
    ...paper,
    flexDirection: 'row',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderBottomWidth: 1,
  },
  // A high screen has larger letters, but no wider bar.
  barText: { fontSize: Math.min(scaled(12), Math.max(11, ofWidth(3.3))), color: AppColors.dark_gray_color },
  box: {
    ...touchable,
    flexDirection: 'row',
    paddingLeft: 8,
    paddingRight: 2,
    borderRadius: 4,
    backgroundColor: AppColors.light_primary_color,
  },
  half: { flex: 1 },
  service: { flexGrow: 1, flexShrink: 1, minWidth: ofWidth(20) },
  // The name of a service can be of any length, and is the one to give way.
  period: { flexGrow: 1, flexShrink: 1, minWidth: ofWidth(30) },
  boxText: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
  arrow: { color: AppColors.primary_color },
  direction: { ...touchable, minWidth: 44 },

  // A row
  card: { ...paper, flexDirection: 'row', gap: 10, padding: 12, borderBottomWidth: 1 },
  badge: {
    alignSelf: 'flex-start',
    minWidth: scaled(66),
    paddingTop: 6,
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: AppColors.primary_color,
  },
  dateMonth: { ...onBadge, fontSize: scaled(14), fontWeight: 'bold' },
  dateYear: { ...onBadge, marginBottom: 6, fontSize: scaled(12) },
  time: {
    padding: 4,
    fontSize: scaled(11),
    textAlign: 'center',
    color: AppColors.dark_primary_color,
    backgroundColor: AppColors.light_primary_color,
  },
  lines: { flex: 1, gap: 2 },
  // A large amount takes a line of its own, before it squeezes the words beside it.
  firstLine: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 8 },
  besideAmount: { flexGrow: 1, flexBasis: scaled(100) },
  // Room for a transaction's number in one piece.
  numberBesideAmount: { flexBasis: scaled(140) },
  label: { fontSize: scaled(13), color: AppColors.text_gray_color },
  product: { fontWeight: 'bold' },
  value: { color: AppColors.textbox_color },
  amount: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 4 },
  amountText: { fontSize: scaled(14), fontWeight: 'bold' },
  debit: { color: AppColors.error_color },
  credit: { color: AppColors.success_color },

  // Under the rows
  link: { ...touchable, ...paper },
  linkText: { fontSize: scaled(14), textAlign: 'center', color: AppColors.primary_color },
  footer: { ...paper, paddingBottom: 12, borderTopWidth: 1 },

  // The statement
  emailBadge: {
    width: 88,
    height: 88,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 24,
    borderRadius: 44,
    backgroundColor: AppColors.primary_color,
  },
  atSign: { ...onBadge, fontSize: 48 },
});
