import { useWalletForm, type WalletParams } from '@/Component/Controller/Transfers/walletForm';
import { conditionForSarka_ConfirmationChanges } from '@/core/config';
import { get_ActivationCode } from '@/core/data/database';
import { InternalTransactionMenuEnm } from '@/core/enums';
import { useMoves } from '@/core/navigation';
import { multiplyAmounts } from '@/core/values/amounts';
import { callPlatform, operation } from '@/core/wire/calls';
import { getsendmoneyInfoJSON } from '@/core/wire/operations';
import { getTransactionWalletDetailsResponse, isAccepted, type Members } from '@/core/wire/replies';
import { mpinChecks } from '@/forms/transaction/checks';
import { rewardRow, useRewardPoints } from '@/forms/transaction/rewardPoints';
import { amountRow, feeRows, paidToReceipt, referenceRow, type Row, row } from '@/forms/transaction/rows';
import { checkWallet } from '@/forms/transaction/walletCheck';
import { sendWords, type Words } from '@/forms/transaction/words';
import { isTextOf, strings } from '@/strings';
import type { Check } from '@/widgets/fields/formChecks';

/** What a form for somebody without a wallet adds to the transfer. */
interface Additions {
  /** For a blank number. */
  enterPhone?: Words['enterPhone'];
  checks?: Check[];
  /** They stand before the usual rows of the confirmation, and of the receipt. */
  confirmed?: Row[];
  receipted?: Row;
  /** They go out in place of the reference. */
  members?: Members;
}

const { SendMoneyReg, SendMoneyNonReg } = InternalTransactionMenuEnm;

const POINTS_PER_UNIT = 2;

/** The transfer behind the three forms of `SendMoneyDetailsScreen`. */
export function useSendMoney(params: WalletParams, words: Words = sendWords) {
  const { leavePast } = useMoves();
  const wallets = useWalletForm(params, words);
  const points = useRewardPoints();
  const { phone, amount, desc, mpin: MPin } = wallets.form;
  const { Phone, Amount } = wallets.members;
  const mode = params.internalTransactionMenu;
  const reference = mode !== SendMoneyNonReg && referenceRow(words.reference, desc);

  const schedule = () => ({
    JsonForTransactionData: operation(getsendmoneyInfoJSON.MethodName, {
      ActivationCode: get_ActivationCode(),
      Amount,
      TxReference: Phone,
      Phone,
      MPin,
    }),
    service: strings('sendmoneyStrings.lbl_sendmoneyscreen_header'),
    mobileNumber: Phone,
  });

  const submitDetails = ({
    enterPhone = mode === SendMoneyReg ? words.enterPhone : words.shortPhone,
    checks = [],
    confirmed = [],
    receipted = false,
    members = { Remark: desc },
  }: Additions = {}) =>
    wallets.start(async ({ check, ask, confirm, pay, receipt }) => {
      check([...wallets.checks({ enterPhone }), ...points.checks(), ...checks, ...mpinChecks(MPin, words)]);

      const wallet = getTransactionWalletDetailsResponse(
        await ask(() => checkWallet({ Phone, Amount, MPin })),
      );
      const hasNoWallet = isTextOf(wallet.walletType, 'sendmoneyStrings.lbl_sendmoneyscreen_nonregistered');
      check([
        [mode === SendMoneyReg && hasNoWallet, 'sendmoneyStrings.lbl_sendmoneyscreen_wallet_nonregistered'],
      ]);

      await confirm([
        ...confirmed,
        row(words.otherSide, wallet.name),
        row(walletTypeLabel(), wallet.walletType),
        !params.isFromNFC && row(words.phone, phone),
        reference,
        amountRow(words.amount, amount),
        ...feeRows(wallet, words),
      ]);

      const request = operation(getsendmoneyInfoJSON.MethodName, { Phone, Amount, MPin, ...members });
      const reply = await pay(() => callPlatform(request), { expiry: 'refusal' });
      const isPaid = isAccepted(reply);
      if (isPaid) points.settle(Number.parseInt(multiplyAmounts(amount, POINTS_PER_UNIT), 10));

      const paidTo = paidToReceipt(reply, { wallet, phone, amount, reference });
      const rows = [receipted, ...paidTo.rows, isPaid && rewardRow({ text: 'Reward Point Balance' })];
      if (await receipt(reply, { ...paidTo, rows, schedule: schedule() })) leavePast(params.go_back_key);
    });

  return { ...wallets, rewardFields: points.fields, submitDetails };
}

const walletTypeLabel = () =>
  conditionForSarka_ConfirmationChanges()
    ? 'sendmoneyStrings.lbl_sendmoneyscreen_receivertype'
    : 'sendmoneyStrings.lbl_sendmoneyscreen_wallet_Type';
