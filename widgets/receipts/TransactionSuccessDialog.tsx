import { type ComponentRef, useRef } from 'react';
import { Pressable, StyleSheet, Text, type View } from 'react-native';

import type { ConfirmationRow } from './ConfirmationRow';
import { saveImahePhotos, shareScreenshot } from './sharing';
import { badgeOf } from './statusRow';
import { TransactionSummary } from './TransactionSummary';
import { accessType, AccessTypeEnum } from '@/core/enums';
import { isAccepted, type Reply } from '@/core/wire/replies';
import type { Shown } from '@/device/sharing/capture';
import { strings, type TextKey } from '@/strings';
import { Dialog, RoundButton } from '@/widgets/dialogs/Dialog';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';

interface Props {
  rows: readonly ConfirmationRow[];
  /** The reply that the receipt is about. It gives the status its colour. */
  reply: Reply;
  message?: string;
  /** The codes that count as success, as for `statusRow`. */
  accept?: readonly string[];
  /** Offers to pay the same again regularly, if this payment went through. */
  onSchedule?: () => void;
  onClose: () => void;
  variant?: keyof typeof variants;
}

const variants = {
  transfer: {
    title: 'getMoneyString.lbl_getMoney_transaction_notification',
    details: 'getMoneyString.lbl_getMoney_transaction_details',
    hasLine: false,
  },
  loan: {
    title: 'MyLoanStrings.msg_Loan_Notification',
    details: 'MyLoanStrings.lbl_Loan_Details',
    hasLine: true,
  },
  repayment: {
    title: 'MyLoanStrings.msg_Repayment_Loan_Notification',
    details: 'MyLoanStrings.msg_Repayment_Loan_Details',
    hasLine: true,
  },
} as const;

/** The receipt of a payment, or of an attempt at one. It can be shared and saved as a picture. */
export function TransactionSuccessDialog({
  rows,
  reply,
  message,
  accept,
  onSchedule,
  onClose,
  variant = 'transfer',
}: Props) {
  const card = useRef<ComponentRef<typeof View>>(null);
  const { hasLine, ...texts } = variants[variant];
  const title = strings(texts.title);
  const maySchedule = isAccepted(reply, accept) && accessType() !== AccessTypeEnum.coc;
  return (
    <Dialog
      label={title}
      cardRef={card}
      corner={onSchedule && maySchedule && <ScheduleButton onPress={onSchedule} />}
      buttons={
        <>
          <ShareButton card={card} />
          <RoundButton
            icon="ic_file_download_24px"
            label="SendMoneyCodeDisplayScreenStrings.lbl_SendMoneyCodeDisplayScreenStrings_download"
            onPress={() => void saveImahePhotos(card)}
          />
        </>
      }
      onClose={onClose}
    >
      <TransactionSummary
        title={title}
        details={strings(texts.details)}
        hasLine={hasLine}
        rows={rows}
        badge={badgeOf(reply)}
      />
      {!!message && <ReceiptMessage>{message}</ReceiptMessage>}
    </Dialog>
  );
}

/** Broken between its groups of digits, an amount would read as two. */
const withWholeAmounts = (sentence: string) => sentence.replace(/(\d) (?=\d{3}\b)/g, '$1\u00a0');

export const ReceiptMessage = ({ children }: { children: string }) => (
  <Text style={styles.message}>{withWholeAmounts(children)}</Text>
);

export const ShareButton = ({ card }: { card: Shown }) => (
  <RoundButton
    icon="ic_share_24px"
    label="qrcodeStrings.lbl_qrscreen_share"
    onPress={() => void shareScreenshot(card)}
  />
);

export function ScheduleButton({
  text = 'getMoneyString.lbl_getMoney_schedule',
  onPress,
}: {
  text?: TextKey;
  onPress?: () => void;
}) {
  const label = strings(text);
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={!onPress}
      onPress={() => onPress?.()}
      style={styles.schedule}
    >
      <Icon name="CALENDAR" size={24} style={styles.scheduleIcon} />
      <Text style={styles.scheduleText}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  message: {
    marginTop: 12,
    padding: 10,
    borderTopWidth: 1,
    borderStyle: 'dotted',
    borderColor: AppColors.gray_color,
    fontSize: scaled(13),
    fontWeight: 'bold',
    textAlign: 'center',
    color: AppColors.dark_gray_color,
    backgroundColor: AppColors.Light_White,
  },
  schedule: { minWidth: 72, alignItems: 'center', padding: 12 },
  scheduleIcon: { color: AppColors.primary_color },
  scheduleText: { fontSize: scaled(11), color: AppColors.primary_color },
});
