import type { Audience } from './audience';
import type { Destination } from './destinations';
import { buildValue, isOn } from '@/core/config';
import { AccessTypeEnum } from '@/core/enums';
import type { TextKey } from '@/strings';
import type { Glyph } from '@/widgets/look/icons';

/** What an entry does that leads to no screen of its own. */
export type SideMenuAction = 'showCommissions' | 'changeLanguage' | 'logOut';

export type SideMenuRow = Audience & { text: TextKey; icon: Glyph } & (
    | Destination
    | { does: SideMenuAction }
  );

const { reseller, subscriber, merchant } = AccessTypeEnum;

export const sideMenu: readonly SideMenuRow[] = [
  {
    text: 'sideMenuStrings.lbl_sideMenu_helpline_info',
    icon: 'wifi-calling',
    route: 'HelpLineInfoScreen',
  },
  {
    apps: [subscriber],
    when: ({ isPrimary, hasChildWallets }) => isOn('ChildWallet') && isPrimary && hasChildWallets,
    text: 'sideMenuStrings.lbl_sidemenu_childwallet',
    icon: 'ic_child_care_24px',
    route: 'ChildWalletScreen',
  },
  {
    apps: [reseller],
    when: () => buildValue('SARKA') !== '' && !isOn('SARKA'),
    text: 'globalStrings.lbl_commissions',
    icon: 'ic_payments_24px',
    does: 'showCommissions',
  },
  {
    apps: [reseller],
    when: () => isOn('SARKA'),
    text: 'sideMenuStrings.lbl_sidemenu_commission_detail_report',
    icon: 'ic_payments_24px',
    route: 'CommissionDetailReport',
  },
  {
    apps: [reseller],
    when: () => isOn('SARKA'),
    text: 'sideMenuStrings.lbl_sidemenu_commission_summary_report',
    icon: 'ic_show_chart_24px',
    route: 'CommissionSummaryReport',
  },
  {
    text: 'sideMenuStrings.lbl_sideMenu_language_screen',
    icon: 'ic_translate_24px',
    does: 'changeLanguage',
  },
  { text: 'TransactionHistory.lbl_Title', icon: 'ic_history_24px', route: 'TransactionHistory' },
  {
    text: 'sideMenuStrings.lbl_sideMenu_reset_mpin',
    icon: 'ic_lock_open_24px',
    route: 'ResetMPinOTPScreen',
  },
  {
    text: 'changeMPinStrings.lbl_changempinScreen_change_mpin',
    icon: 'ic_dialpad_24px',
    route: 'ChangeMPinScreen',
  },
  {
    when: () => isOn('LOGIN_PWD'),
    text: 'sideMenuStrings.lbl_sidemenu_changepassword',
    icon: 'ic_lock_24px',
    route: 'ChangePassword',
  },
  {
    when: () => isOn('SECURITY_QUESTION'),
    text: 'sideMenuStrings.lbl_sideMenu_reset_security_question',
    icon: 'ic_question_answer_24px',
    route: 'ReSetSecurityQuestions',
  },
  {
    apps: [reseller, merchant, subscriber],
    when: ({ app, isPrimary }) => app !== subscriber || (isOn('ChildWallet') && isPrimary),
    text: 'PocketScreenStrings.lbl_PocketScreen_header',
    icon: 'ic_savings_24px',
    route: 'PocketSet',
  },
  {
    apps: [reseller, merchant, subscriber],
    text: 'Reminder.lbl_Reminder_Reminders',
    icon: 'ic_notifications_24px',
    route: 'ReminderList',
  },
  {
    apps: [reseller, merchant, subscriber],
    text: 'Schedule.lbl_schedule_Heading',
    icon: 'ic_autorenew_24px',
    route: 'SchedulerList',
  },
  { text: 'sideMenuStrings.lbl_sideMenu_settings', icon: 'ic_settings_24px', route: 'SettingScreen' },
  { text: 'sideMenuStrings.lbl_sideMenu_logout', icon: 'ic_logout_24px', does: 'logOut' },
];
