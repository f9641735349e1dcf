import { AppUserType } from '@/core/account/session';
import { store } from '@/core/data/store';
import { accessType, AccessTypeEnum, type AppUserTypeEnum } from '@/core/enums';
import { SetSubChildServiceInfo } from '@/core/wire/operations';
import { membersOf } from '@/core/wire/replies';
import { PRIMARY, SECONDARY } from '@/core/wire/vocabulary';

/** Who is at the phone, as far as the menus ask. */
export interface Me {
  app: AccessTypeEnum;
  user: AppUserTypeEnum;
  isPrimary: boolean;
  hasChildWallets: boolean;
  hasNfc: boolean;
  /** The modules of outside services that a child wallet may use. Nothing limits the others. */
  allowed?: readonly string[];
}

export function whoAmI(login = store.getState().login): Me {
  const app = accessType();
  const isChildWallet = app === AccessTypeEnum.subscriber && login.account_type === SECONDARY;
  return {
    app,
    user: AppUserType,
    isPrimary: login.account_type === PRIMARY,
    hasChildWallets: login.childwallet === '1',
    hasNfc: login.isNFCsupport,
    allowed: isChildWallet ? modulesIn(login.serviceinfo) : undefined,
  };
}

const modulesIn = (serviceInfo: string) =>
  Object.keys(membersOf(membersOf(serviceInfo)[SetSubChildServiceInfo.Ext]));

/** For whom a row of a menu is. Whatever it leaves open is for everybody. */
export interface Audience {
  readonly apps?: readonly AccessTypeEnum[];
  readonly users?: readonly AppUserTypeEnum[];
  readonly when?: (me: Me) => boolean;
}

export const isFor = ({ apps, users, when }: Audience, me: Me): boolean =>
  (apps?.includes(me.app) ?? true) && (users?.includes(me.user) ?? true) && (when?.(me) ?? true);
