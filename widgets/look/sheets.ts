import { StyleSheet } from 'react-native';

import { AppColors } from './palette';
import { fontScale, isWiderThan, ofHeight, ofWidth, scaled } from './sizes';

const isWide = isWiderThan(400);

const disc = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

/** Choices that one ticks: grey, and green when chosen. */
const chips = {
  OccuranceTypesList: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 6,
    backgroundColor: AppColors.Light_gray,
  },
  ActiveBG: { backgroundColor: AppColors.success_color },
  customcheck: {
    width: 15,
    height: 15,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: AppColors.gray_color,
    backgroundColor: AppColors.white_color,
  },
  OccuranceLabel: {
    flexShrink: 1,
    fontSize: Math.min(ofWidth(3.4), scaled(13)),
    color: AppColors.dark_gray_color,
  },
  CheckIcon: { display: 'none', color: AppColors.success_color },
  CheckIconActive: { display: 'flex' },
} as const;

/** Cards of a list, with their title. */
const cards = {
  ScheduleType: { padding: 12, borderRadius: 4, backgroundColor: AppColors.Light_White1 },
  ScheduleTitle: { fontSize: scaled(16), fontWeight: 'bold', color: AppColors.primary_color },
} as const;

const forms = {
  ForgotPasswordInput: { width: ofWidth(75.84), alignSelf: 'center', marginTop: ofHeight(5.44) },
} as const;

export const ReminderStyles = StyleSheet.create({
  ...chips,
  ...cards,
  OccuranceTypes: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: 2,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: AppColors.Light_gray,
  },
  // Too narrow for a box beside a long word such as "Wednesday".
  FourColumn: {
    flexDirection: 'column',
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: 2,
    paddingVertical: 6,
  },
  FourColumnLabel: { fontSize: Math.min(ofWidth(3.1), scaled(13)) },
  customcheckActive: { borderColor: AppColors.white_color },
  ActiveText: { color: AppColors.white_color },
  TimeDigitHead: {
    paddingVertical: 6,
    textAlign: 'center',
    color: AppColors.white_color,
    backgroundColor: AppColors.Dark_Gray,
  },

  ScheduleDigit: {
    ...disc(20),
    fontSize: 12,
    lineHeight: 20,
    textAlign: 'center',
    overflow: 'hidden',
    color: AppColors.white_color,
    backgroundColor: AppColors.primary_color,
  },
  SchedulePointText: { fontSize: scaled(12), fontWeight: 'bold', color: AppColors.success_color },
  DeleteIcon: { color: AppColors.white_color },
  DeleteText: { fontSize: 13, fontWeight: 'bold', textAlign: 'center', color: AppColors.white_color },
  ScheduleTwoColumn: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  // A field this narrow would cut a day in larger letters.
  ScheduleInputFeildsSpaceHalf: { width: fontScale > 1.2 ? '100%' : '45%' },
  instruction: { marginTop: 4, fontSize: scaled(11), color: AppColors.text_gray_color },

  ReminderSetTop: { alignItems: 'center', marginTop: ofHeight(22) },
  ReminderSetBG: { width: ofWidth(80), height: ofHeight(25), alignItems: 'center', justifyContent: 'center' },
  NotificationIcon: { position: 'absolute', color: AppColors.primary_color },
  Noreminder: { marginTop: 12, fontSize: scaled(15), textAlign: 'center', color: AppColors.text_gray_color },
});

export const WithdrawPocketStyle = StyleSheet.create({
  ...cards,
  ScheduleTitle: { ...cards.ScheduleTitle, fontSize: scaled(isWide ? 16 : 18) },
  ProgressBarText: { fontSize: scaled(12), color: AppColors.text_gray_color },
  ProgressBarouter: {
    flex: 1,
    height: 11,
    justifyContent: 'center',
    paddingHorizontal: 2,
    borderWidth: 1,
    borderColor: AppColors.gray_color,
  },
  ProgressBarInner: { height: 4, backgroundColor: AppColors.success_color },
  Locked: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    borderRadius: 3,
    backgroundColor: AppColors.warning_color,
  },
  LockedText: { paddingVertical: 2, fontSize: 11, color: AppColors.white_color },
  swapArrow: { color: AppColors.text_gray_color },
});

const ring = (size: number, opacity: number) =>
  ({ ...disc(size), position: 'absolute', opacity, backgroundColor: AppColors.tab_active_color }) as const;

export const HomeScreenStyle = StyleSheet.create({
  mainContainer: { marginBottom: 45 },

  // The block that asks to tap, with its rings, and the strip that asks to swipe
  toptoswipeContainer: {
    height: ofHeight(40.76),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.primary_color,
  },
  tabButton4: ring(170, 0.05),
  tabButton: ring(140, 0.15),
  tabButton2: ring(110, 0.35),
  tabButton3: {
    ...disc(80),
    zIndex: 99,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: AppColors.tab_active_color,
    backgroundColor: AppColors.white_color,
  },
  TabActive: {
    width: ofWidth(90),
    height: ofHeight(12.22),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  TabActiveGradient: {
    ...StyleSheet.absoluteFill,
    opacity: 0.15,
    borderWidth: 5,
    borderColor: AppColors.tab_color,
  },
  leftarrowOpacity0: { opacity: 0 },
  leftarrowOpacity1: { opacity: 0.2 },
  leftarrowOpacity2: { opacity: 0.4 },
  leftarrowOpacity3: { opacity: 0.6 },
  leftarrowOpacity4: { opacity: 0.8 },

  homepageServicesbox: { height: 120 },

  // The button that stands on the upper edge of its row
  balanceButton: {
    width: 106,
    height: 28,
    marginTop: -14,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 14,
    borderColor: AppColors.white_color,
    backgroundColor: AppColors.primary_color,
  },

  fixHomefooter: {
    position: 'absolute',
    bottom: 0,
    zIndex: 99,
    width: '100%',
    flexDirection: 'row',
    backgroundColor: AppColors.white_color,
  },
  homefooterLinks: { width: '50%' },
});

export const ChangePasswordStyle = StyleSheet.create({
  ...forms,
  SetMpinText: {
    marginTop: 10,
    fontSize: scaled(12),
    textAlign: 'right',
    color: AppColors.primary_color,
  },
});

export const ForgotPasswordStyle = StyleSheet.create({
  ...forms,
  questionTitle: { marginTop: ofHeight(2.28), marginBottom: ofHeight(5.28) },
  questionTitletext: { fontSize: 16, textAlign: 'center', color: AppColors.dark_gray_color },
});

/** The hubs for sending and for getting money. */
export const SendMoneystyles = StyleSheet.create({
  // The title that stands on the scanner's upper edge, and the links below the scanner
  scanQRcodeText: {
    zIndex: 1,
    alignSelf: 'center',
    marginBottom: -13,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 13,
    borderColor: AppColors.gray_color,
    backgroundColor: AppColors.white_color,
  },
  scanQRcodeTextSize: { fontSize: 12, lineHeight: 24, fontWeight: 'bold', color: AppColors.dark_gray_color },
  links: { flexDirection: 'row', gap: 1, backgroundColor: AppColors.light_primary_color },
  link: {
    flex: 1,
    minHeight: 64,
    justifyContent: 'center',
    padding: 8,
    backgroundColor: AppColors.primary_color,
  },
  scanQRcodeTextSize1: {
    fontSize: scaled(isWide ? 12 : 16),
    fontWeight: 'bold',
    textAlign: 'center',
    color: AppColors.white_color,
  },

  // The line between two choices, with its word
  Oroption: { height: 44, marginVertical: 10, alignItems: 'center', justifyContent: 'center' },
  OroptionBorder: {
    position: 'absolute',
    width: '100%',
    height: 1,
    opacity: 0.1,
    backgroundColor: AppColors.gray_color,
  },
  OroptionCircle: {
    ...disc(36),
    overflow: 'hidden',
    fontSize: scaled(isWide ? 10 : 12),
    lineHeight: 36,
    textAlign: 'center',
    color: AppColors.dark_gray_color,
    backgroundColor: AppColors.Light_gray,
  },

  // The button that asks for a card
  NFCTagTouch: {
    minHeight: 44,
    marginVertical: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: AppColors.gray_color,
    backgroundColor: AppColors.Light_gray,
  },
  NFCTagBTNIcon: {
    width: 45,
    height: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.textbox_color,
  },
  NFCTagText: { flexShrink: 1, fontSize: scaled(13), color: AppColors.dark_gray_color },
  NFCTagGlyph: { color: AppColors.white_color, transform: [{ rotate: '40deg' }] },
});

/** Half of a switch between two kinds. */
const half = {
  paddingHorizontal: 4,
  paddingVertical: 12,
  fontSize: scaled(13),
  textAlign: 'center',
} as const;

export const TopupAirtimestyles = StyleSheet.create({
  containerForSpecial: { paddingHorizontal: ofWidth(7) },
  Smalllabel: { fontSize: scaled(12), color: AppColors.primary_color },

  rechargeType: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 2,
    backgroundColor: AppColors.Light_White,
  },
  rechargeTypeTopup: {
    ...half,
    color: AppColors.white_color,
    backgroundColor: AppColors.success_color,
  },
  rechargeTypeTopupRight: { ...half, color: '#9E9E9E', backgroundColor: AppColors.Light_gray },

  RechargeListType: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 25,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: AppColors.Light_gray,
  },
  PriceButton: {
    minWidth: 75,
    minHeight: 20,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.Light_gray,
  },
  PriceButtonText: { fontSize: scaled(12), fontWeight: 'bold', color: AppColors.primary_color },
});
