import { StyleSheet } from 'react-native';

import { AppColors } from './palette';
import { isTallerThan, isWiderThan, ofHeight, ofWidth, scaled } from './sizes';

const isWide = isWiderThan(350);
const isTall = isTallerThan(700);

/** The width of the column in which forms and buttons stand. */
export const column = ofWidth(75.84);

/** The room between the header bar and a form. */
export const formTop = 8;

/** The shapes that recur on every screen. */
export const styles = StyleSheet.create({
  // The frame of a screen
  safeAreaContainer: { flex: 1 },
  container: { flex: 1, width: '100%' },
  // The bar with the main button stands below it, never over it.
  mainContainer: { flexGrow: 1, paddingBottom: 20 },
  containerWidth: { width: column, alignSelf: 'center' },
  form: { width: column, alignSelf: 'center', paddingTop: formTop },
  container_kycdetail: { marginHorizontal: 50 },
  BottomZero: { marginBottom: 0 },
  backgroundImage1: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  WebViewStyle: { alignSelf: 'center', marginTop: 10 },
  invisibleStyle: { display: 'none' },

  cardList: { gap: 10, padding: 16 },

  // Buttons
  pressed: { opacity: 0.6 },
  submitButton: {
    width: column,
    height: isWide ? 50 : 45,
    alignSelf: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: AppColors.button_color,
  },
  submitButtonText: {
    fontSize: scaled(isWide ? 13 : 15),
    fontWeight: 'bold',
    textAlign: 'center',
    textTransform: 'uppercase',
    color: AppColors.white_color,
  },
  submitButtonTwo: {
    borderWidth: 1,
    borderRadius: 4,
    borderColor: AppColors.primary_color,
    backgroundColor: AppColors.white_color,
  },
  submitButtonTextTwo: { fontWeight: 'normal', color: AppColors.primary_color },
  fixedButton: {
    width: '100%',
    height: 80,
    justifyContent: 'center',
    paddingVertical: isTall ? 25 : 10,
  },
  fixedButtonOtp: {
    width: '100%',
    height: 200,
    justifyContent: 'center',
    paddingVertical: isTall ? 25 : 10,
  },

  // Fields
  MaterialText: { width: column, alignSelf: 'center' },
  textboxwithIcon: { paddingRight: ofWidth(9.66), fontSize: scaled(14), color: AppColors.dark_gray_color },
  radiolabelFont: { fontSize: scaled(13), color: AppColors.gray_color },
  disabled: { opacity: 0.4 },

  // The link that asks for a new one-time password
  ResendOtp: { fontSize: 13, textAlign: 'center', color: AppColors.gray_color },
  ResendOtpDisable: { fontSize: 13, textAlign: 'center', color: 'rgba(0, 0, 0, 0.2)' },
  ResendOtpMsg: {
    marginHorizontal: 10,
    fontSize: 13,
    textAlign: 'center',
    color: AppColors.dark_gray_color,
  },

  // Header bars
  topbar: {
    width: '100%',
    minHeight: isWide ? 60 : 50,
    flexDirection: 'row',
    backgroundColor: AppColors.primary_color,
  },
  headerIcon: {
    fontSize: 20,
    lineHeight: isWide ? 60 : 50,
    textAlign: 'center',
    color: AppColors.white_color,
  },
  menuIcon: { position: 'absolute', top: 0, left: 0, zIndex: 1, width: 50, height: 50 },
  qrIconWidth: { position: 'absolute', top: 0, right: 0, flexDirection: 'row' },
  qrIcon: { width: 50, height: 50, lineHeight: 50, color: AppColors.white_color },
  profileIcon: { width: 40, height: 50, lineHeight: 50, color: AppColors.white_color },
  bellIcon: { width: 40, height: 50, lineHeight: 50, color: AppColors.white_color },
  headertitleText: { marginLeft: 50 },
  headerLogo: { height: 20, justifyContent: 'center', marginTop: isWide ? 21 : 16 },
  headerimageLogo: { width: 77, height: 14 },
  beforeloginHeadertitle: { flex: 1, marginHorizontal: 50 },
  beforeloginHeadertext: {
    width: '100%',
    fontSize: scaled(isWide ? 16 : 18),
    fontWeight: 'bold',
    lineHeight: isWide ? 55 : 50,
    textAlign: 'center',
    color: AppColors.white_color,
  },

  // The round button that closes a dialog
  dialogClose: {
    flexDirection: 'row',
    justifyContent: 'center',
    marginTop: ofHeight(2.8),
    marginBottom: 40,
  },
  dialogCloseBG: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: AppColors.white_color,
  },
  dialogCloseIcon: { fontSize: ofHeight(3), fontWeight: 'bold', color: AppColors.primary_color },

  // The panel that asks for a card
  tabCard: { alignItems: 'center' },
  tabCardText: {
    marginTop: ofHeight(7),
    fontSize: scaled(16),
    fontWeight: 'bold',
    textAlign: 'center',
    textTransform: 'uppercase',
    color: AppColors.text_gray_color,
  },
  CardImage: { width: '100%', height: ofHeight(67), marginTop: ofHeight(7) },

  tabUnderlineStyle: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 3,
    backgroundColor: AppColors.primary_color,
  },
  imageLogo: { width: ofWidth(33.33), height: ofHeight(3.66) },
});
