import { WALLET_TYPE_AGENT, WALLET_TYPE_BANK, WALLET_TYPE_COC, WALLET_TYPE_SUBSCRIBER } from '@/core/config';
import type { RouteName } from '@/core/routes';
import { getCountryList, getMapCodeList, getStateList } from '@/core/wire/operations';
import type { LookupRules } from '@/forms/lookups/useLookup';
import type { TextKey } from '@/strings';
import type { WalletQrPayload } from '@/widgets/qr/walletQr';

export const wizardTitle = 'ChildWalletStrings.lbl_ChildWalletStrings_parent_child_wallet';

/** In what creating a child wallet differs from editing one. */
interface Mode {
  /** The screen that the list has opened. */
  openedByList: RouteName;
  offersParentPhone: boolean;
  /** Whose QR code gives a merchant number. */
  accepts: (wallet: WalletQrPayload) => boolean;
  lookups: LookupRules;
  success: TextKey;
}

const noMerchants = [WALLET_TYPE_SUBSCRIBER, WALLET_TYPE_AGENT, WALLET_TYPE_COC, WALLET_TYPE_BANK];
const places = { [getStateList.MethodName]: 'warning', [getMapCodeList.MethodName]: 'warning' } as const;

export const modes = {
  creation: {
    openedByList: 'ChildWalletCreation',
    offersParentPhone: true,
    accepts: ({ WalletID, UserType = '' }) => Boolean(WalletID) && !noMerchants.includes(UserType),
    lookups: {
      failure: 'silent',
      except: places,
      countryLabel: 'ChildWalletStrings.lbl_Country',
      stateLabel: 'ChildWalletStrings.lbl_State',
    },
    success: 'ChildWalletStrings.msg_ChildWalletStrings_created_succesfully',
  },
  edit: {
    openedByList: 'ChildWalletDetailView',
    offersParentPhone: false,
    accepts: ({ WalletID }) => Boolean(WalletID),
    lookups: {
      failure: 'silent',
      except: { ...places, [getCountryList.MethodName]: 'warning' },
      countryLabel: 'CustomerOnboardingScreenStrings.lbl_Country',
      stateLabel: 'CustomerOnboardingScreenStrings.lbl_State',
    },
    success: 'ChildWalletStrings.msg_ChildWalletStrings_updated_succesfully',
  },
} satisfies Record<string, Mode>;
