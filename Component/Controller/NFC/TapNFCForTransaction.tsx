import { getCurrentStage, stageIn } from './cardCalls';
import { TapView } from './TapView';
import { readTag, useTagSession, warnOf } from './useTagSession';
import { GetCurrentStageForNFCEnum, InternalTransactionMenuEnm } from '@/core/enums';
import type { ScreenProps } from '@/core/navigation';
import type { TextKey } from '@/strings';
import { usePlatform } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';

const moneyScreens = {
  [InternalTransactionMenuEnm.SendMoney]: 'SendMoneyDetailsScreen',
  [InternalTransactionMenuEnm.ReceiveMoney]: 'RequestMoneyDetailsScreen',
} as const;

declare module '@/core/routes' {
  interface RouteParams {
    TapNFCForTransaction: { internalTransactionMenu: keyof typeof moneyScreens; header: TextKey };
  }
}

/** Names a customer by their card, and opens a money screen for them. It reads one tag each time it is opened. */
export function TapNFCForTransaction({ params, open, leave }: ScreenProps<'TapNFCForTransaction'>) {
  const { header, internalTransactionMenu } = params;
  const { ask } = usePlatform();
  const refuse = (text: TextKey) => warnOf(text).then(leave);

  useTagSession('tapNFCStrings.msg_tapNFCscreen_nfc_not_enabled', async ({ withTag }) => {
    const tapped = await withTag(readTag);
    if (tapped.trouble) return leave();
    const { serialNumber, record } = tapped.result;
    if (record !== 'genuine') return refuse('tapNFCStrings.msg_tapNFCscreen_wrong_card_tapped');

    const asked = await ask(() => getCurrentStage(serialNumber), {
      refusal: 'leave',
      expiry: 'refusal',
      holds: true,
    });
    if (!asked) return;
    if (stageIn(asked) !== GetCurrentStageForNFCEnum.issued)
      return refuse('tapNFCStrings.msg_tapNFCscreen_nfc_tag_not_in_issued_stage');

    open(moneyScreens[internalTransactionMenu], {
      internalTransactionMenu,
      serialNumber,
      isFromNFC: true,
      go_back_key: 'TapNFCForTransaction',
    });
  });

  return (
    <Screen title={header} bar="beforeLogin" scroll={false}>
      <TapView text="tapNFCStrings.msg_tapNFCscreen_please_tap_card" />
    </Screen>
  );
}
