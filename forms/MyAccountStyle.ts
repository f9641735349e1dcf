import { StyleSheet } from 'react-native';

import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';

/** The look of whatever shows an account: headings, rows of a label and a value, and the KYC badge. */
export const MyAccountStyle = StyleSheet.create({
  textLabelHead: {
    marginTop: 24,
    paddingBottom: 8,
    borderBottomWidth: 2,
    borderColor: AppColors.light_primary_color,
  },
  ProfileList: { gap: 2, paddingVertical: 9, borderBottomWidth: 1, borderColor: AppColors.Light_gray },
  /** The rows that tell more of the one above them. */
  OtherMenuList: { marginLeft: 16 },
  textLabel: { fontSize: scaled(12), color: AppColors.text_gray_color },
  textLabelGray: { fontSize: scaled(14), fontWeight: 'bold', color: AppColors.dark_gray_color },
  KYCStatus: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  FullText: {
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: scaled(12),
    fontWeight: 'bold',
    color: AppColors.white_color,
    backgroundColor: AppColors.success_color,
  },
});
