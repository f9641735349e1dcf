import { StyleSheet } from 'react-native';

import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';

/** What the forms of a loan and of a repayment share. */
export const MyLoanStyle = StyleSheet.create({
  heading: {
    marginTop: 16,
    marginBottom: 6,
    fontSize: scaled(13),
    fontWeight: 'bold',
    color: AppColors.text_tint_color,
  },
});
