import { getCurrentStage, stageIn } from './cardCalls';
import { TapView } from './TapView';
import { readTag, useTagSession, warnOf } from './useTagSession';
import { GetCurrentStageForNFCEnum, InternalTransactionMenuEnm } from '@/core/enums';
import { type ScreenProps, useIsCovered, useMoves } from '@/core/navigation';
import type { ParamsOf } from '@/core/routes';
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

/** Names a customer by their card, and opens a money screen for them. */
export function TapNFCForTransaction({ params }: ScreenProps<'TapNFCForTransaction'>) {
  const isCovered = useIsCovered();
  return (
    <Screen title={params.header} bar="beforeLogin" scroll={false}>
      {/* It reads one card. Whoever comes back from the money screen may tap another. */}
      {!isCovered && <CardReader {...params} />}
      <TapView text="tapNFCStrings.msg_tapNFCscreen_please_tap_card" />
    </Screen>
  );
}

function CardReader({ internalTransactionMenu }: ParamsOf<'TapNFCForTransaction'>) {
  const { open, leave } = useMoves();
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
  return null;
}
