import { StyleSheet, Text } from 'react-native';

import type { InternalTransactionMenuEnm } from '@/core/enums';
import type { RouteName } from '@/core/routes';
import { amountChecks, phoneChecks } from '@/forms/transaction/checks';
import { AmountField, PhoneField } from '@/forms/transaction/fields';
import { useTransfer } from '@/forms/transaction/useTransfer';
import type { Words } from '@/forms/transaction/words';
import { useFields } from '@/widgets/fields/useFields';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import type { WalletQrPayload } from '@/widgets/qr/walletQr';

/** The route that a finished transfer closes together with its own screen. */
export interface GoBack {
  go_back_key?: RouteName;
}

export interface WalletQrScanParams extends WalletQrPayload, GoBack {
  isscan: boolean;
}

export interface NfcTransactionParams extends GoBack {
  internalTransactionMenu: InternalTransactionMenuEnm;
  serialNumber: string;
  isFromNFC: boolean;
}

interface TypingParams {
  /** The user has pressed what looks like the field for the number. */
  isTyped: boolean;
}

/** The other wallet is named by a scanned code, by a tapped card, or by what the user will type. */
export type WalletParams = Partial<WalletQrScanParams & NfcTransactionParams & TypingParams>;

/** What every transfer with another wallet begins with: whose it is, and how much. */
export function useWalletForm(params: WalletParams, words: Words) {
  const { WalletID = '', Amount, isscan, isFromNFC, serialNumber = '' } = params;
  const [form, set] = useFields({
    phone: WalletID,
    amount: Amount ?? '',
    desc: '',
    mpin: '',
  });
  const transfer = useTransfer({ emptyMpin: () => set.mpin('') });
  const isFixed = Amount !== undefined;
  const hasFixedPhone = isscan || isFixed;
  return {
    ...transfer,
    form,
    set,
    /** What every request about it begins with. A card stands for its holder's number. */
    members: { Phone: isFromNFC ? serialNumber : form.phone, Amount: form.amount },
    checks: (texts: Partial<Words> = {}) => [
      ...(isFromNFC ? [] : phoneChecks(form.phone, { ...words, ...texts }, hasFixedPhone)),
      ...amountChecks(form.amount, { ...words, ...texts }),
    ],
    fields: (
      <>
        {!isFromNFC && (
          <PhoneField
            title={words.enterPhone}
            value={form.phone}
            onChangeText={set.phone}
            isLocked={hasFixedPhone}
            autoFocus={params.isTyped}
          />
        )}
        {isscan && (
          <Text style={styles.owner}>{[params.FirstName, params.LastName].filter(Boolean).join(' ')}</Text>
        )}
        <AmountField
          title={words.enterAmount}
          value={form.amount}
          onChangeText={set.amount}
          isLocked={isFixed}
        />
      </>
    ),
  };
}

const styles = StyleSheet.create({
  owner: { marginTop: 8, fontSize: scaled(15), color: AppColors.dark_gray_color },
});
