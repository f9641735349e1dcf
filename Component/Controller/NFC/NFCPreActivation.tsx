import { changeStage, getCurrentStage, stageIn } from './cardCalls';
import { messageFor } from './tagRecord';
import { TapView } from './TapView';
import { useTagSession, warnOf } from './useTagSession';
import { GetCurrentStageForNFCEnum } from '@/core/enums';
import type { ScreenProps } from '@/core/navigation';
import type { Tag } from '@/device/scanning/nfcTypes';
import { usePlatform } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';

const { available, activated } = GetCurrentStageForNFCEnum;

const words = {
  off: 'NFCPreactivationScreenStrings.msg_NFCPreactivationScreen_nfc_not_enabled',
  activatedAlready: 'NFCPreactivationScreenStrings.msg_NFCPreactivationScreen_nfc_tag_already_activated',
  notAvailable: 'NFCPreactivationScreenStrings.msg_NFCPreactivationScreen_nfc_tag_not_in_avaliable_stage',
  noRecord: 'NFCPreactivationScreenStrings.msg_NFCPreactivationScreen_card_not_activated',
  activated: 'NFCPreactivationScreenStrings.msg_NFCPreactivationScreen_card_activated_successfully',
} as const;

/** Activates one available tag after the other, until the agent logs out. */
export function NFCPreActivation({ reset }: ScreenProps<'NFCPreActivation'>) {
  const { ask, change } = usePlatform();
  const logOut = () => reset('LoginScreen');

  async function activate(tag: Tag) {
    const asked = await ask(() => getCurrentStage(tag.id), { refusal: 'warning', holds: true });
    if (!asked) return;
    const stage = stageIn(asked);
    if (stage !== available) return warnOf(stage === activated ? words.activatedAlready : words.notAvailable);

    const message = messageFor(tag.id);
    if (!message) return warnOf(words.noRecord);
    await tag.write(message);
    await change(() => changeStage(tag.id, activated), { refusal: 'warning', success: words.activated });
  }

  useTagSession(words.off, async ({ withTag, switchedOn }) => {
    for (;;) {
      const { trouble } = await withTag(activate);
      if (trouble === 'screenLeft' || trouble === 'noReader') return;
      if (trouble === 'switchedOff') await switchedOn();
    }
  });

  return (
    <Screen
      title="NFCPreactivationScreenStrings.lbl_NFCPreactivationScreen_heading"
      onBack={logOut}
      button="sideMenuStrings.lbl_sideMenu_logout"
      onButton={logOut}
      scroll={false}
    >
      <TapView text="NFCPreactivationScreenStrings.msg_NFCPreactivationScreen_please_tap_card" />
    </Screen>
  );
}
