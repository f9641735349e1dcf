import { useState } from 'react';

import { type Draft, saveDraft, type SavedWallet } from './draft';
import { ChildCards } from '@/Component/Controller/ChildWallet/ChildCards';
import { merchantCategories } from '@/Component/Controller/ChildWallet/children';
import { type Offer, serviceRows, writeServices } from '@/Component/Controller/ChildWallet/services';
import { type Concealed, reveal } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { type Lookups, useLookup, useLookups } from '@/forms/lookups/useLookup';
import { strings, type TextKey } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { Screen } from '@/widgets/Screen';
import { useOperation } from '@/widgets/useOperation';

/** What the wizard hands over. */
interface Review {
  draft: Draft;
  offer: Offer;
  lookups: Lookups;
  wallet?: SavedWallet;
  success: TextKey;
  onSaved: (wallet: SavedWallet) => void;
  /** Closes the wizard, and shows the list anew. */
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
  const run = useOperation();
  const [wallet, setWallet] = useState(review.wallet);
  const lookups = useLookups({ failure: 'silent' }, review.lookups);
  const categories = useLookup(lookups, merchantCategories).result ?? [];
  const serviceInfo = writeServices(draft.services, offer, categories);

  function onSaved(saved: SavedWallet) {
    setWallet(saved);
    review.onSaved(saved);
  }

  async function confirm() {
    const reply = await run(() => saveDraft(draft, serviceInfo, wallet, onSaved), {
      refusal: 'warning',
      lost: 'ChildWalletStrings.msg_wallet_unknown',
      onLost: backToList,
    });
    if (!reply) return;
    await tell(strings(success), 'success');
    backToList();
  }

  return (
    <Screen
      title="ChildWalletStrings.lbl_ChildWalletStrings_parent_child_wallet"
      button="globalStrings.btn_global_confirm"
      onButton={confirm}
    >
      <ChildCards
        form={draft.form}
        lookups={lookups}
        limits={draft.limits}
        services={serviceRows(serviceInfo, offer, categories)}
      />
    </Screen>
  );
}
