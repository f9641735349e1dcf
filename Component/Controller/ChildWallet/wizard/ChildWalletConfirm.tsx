import { useState } from 'react';

import { type Draft, saveDraft, type SavedWallet } from './draft';
import { wizardTitle } from './modes';
import { ChildCards } from '@/Component/Controller/ChildWallet/ChildCards';
import { merchantCategories } from '@/Component/Controller/ChildWallet/children';
import { type Offer, serviceRows, writeServices } from '@/Component/Controller/ChildWallet/services';
import { type Concealed, reveal } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { cardsOf } from '@/forms/accounts/cards';
import { type Lookups, useLookup, useLookups } from '@/forms/lookups/useLookup';
import type { TextKey } from '@/strings';
import { useTapShield } from '@/widgets/dialogs/tapShield';
import { countChange, usePlatform } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';

/** What the wizard hands over. */
interface Review {
  draft: Draft;
  offer: Offer;
  lookups: Lookups;
  wallet?: SavedWallet;
  success: TextKey;
  onSaved: (wallet: SavedWallet) => void;
  /** Closes the wizard. */
  backToList: () => void;
}

declare module '@/core/routes' {
  interface RouteParams {
    ChildWalletConfirm: { review: Concealed<Review> };
  }
}

/** Shows what the wizard has collected, and saves it. */
export function ChildWalletConfirm({ params }: ScreenProps<'ChildWalletConfirm'>) {
  const review = reveal(params.review);
  const { draft, offer, success, backToList } = review;
  const { change } = usePlatform();
  const [wallet, setWallet] = useState(review.wallet);
  const lookups = useLookups({ failure: 'silent' }, review.lookups);
  const categories = useLookup(lookups, merchantCategories).result ?? [];
  const serviceInfo = writeServices(draft.services, offer, categories);
  // CONFIRM and the arrow lie where the wizard has SUBMIT and its own arrow.
  useTapShield();

  function onSaved(saved: SavedWallet) {
    countChange();
    setWallet(saved);
    review.onSaved(saved);
  }

  async function confirm() {
    const isSaved = await change(() => saveDraft(draft, serviceInfo, wallet, onSaved), {
      refusal: 'warning',
      success,
      lost: 'ChildWalletStrings.msg_wallet_unknown',
      onLost: backToList,
    });
    if (isSaved) backToList();
  }

  return (
    <Screen title={wizardTitle} button="globalStrings.btn_global_confirm" onButton={confirm}>
      <ChildCards
        sections={cardsOf(draft.form.fieldList)}
        form={draft.form}
        lookups={lookups}
        limits={draft.limits}
        services={serviceRows(serviceInfo, offer, categories)}
      />
    </Screen>
  );
}
