import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, type View } from 'react-native';

import { System } from '@/core/config';
import type { Moves } from '@/core/navigation';
import { formatAmountWithSpaces } from '@/core/values/amounts';
import { strings, type TextKey } from '@/strings';
import { Button } from '@/widgets/Button';
import { Dialog } from '@/widgets/dialogs/Dialog';
import type { ConfirmationRow } from '@/widgets/receipts/ConfirmationRow';
import { ReceiptMessage, ShareButton } from '@/widgets/receipts/TransactionSuccessDialog';
import { TransactionSummary } from '@/widgets/receipts/TransactionSummary';

/** What a screen that draws one of the dialogs is told. Opened as a route, a dialog has `leave` in their place. */
export interface Answers extends Partial<Pick<Moves, 'leave'>> {
  handleOkPress?: () => void;
  handleClosePress?: () => void;
}

interface Props {
  title: TextKey;
  details: TextKey;
  rows: readonly ConfirmationRow[];
  answers: Answers;
  /** The button of a confirmation. */
  confirm?: TextKey;
  /** What only a result has. */
  result?: { badge: string; message: string; corner: ReactNode };
}

export const sumText = (amount = '') => System.currencyCode3Char + formatAmountWithSpaces(amount);

/** The frame of the dialogs that are told their values one by one. Once answered, it never shows again. */
export function TransferDialog({ title, details, rows, answers, confirm, result }: Props) {
  const { leave, handleOkPress = leave, handleClosePress = leave } = answers;
  const [isVisible, setVisible] = useState(true);
  const card = useRef<ComponentRef<typeof View>>(null);
  const hideAnd = (answer?: () => void) => () => {
    setVisible(false);
    answer?.();
  };
  return (
    isVisible && (
      <Dialog
        label={strings(title)}
        cardRef={card}
        corner={result?.corner}
        buttons={result && <ShareButton card={card} />}
        onClose={hideAnd(handleClosePress)}
      >
        <TransactionSummary
          title={strings(title)}
          details={strings(details)}
          hasLine
          rows={rows}
          badge={result?.badge}
        />
        {result && <ReceiptMessage>{result.message}</ReceiptMessage>}
        {confirm && <Button label={confirm} onPress={hideAnd(handleOkPress)} style={styles.confirm} />}
      </Dialog>
    )
  );
}

const styles = StyleSheet.create({
  confirm: { marginTop: 16 },
});
