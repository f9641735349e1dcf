import type { ChildServiceItem } from './services';
import { enterrisePayment, merchantPayment, P2Ptransfer } from '@/core/config';
import {
  getServiceMenuInfoForInternalChildWallet,
  getServiceMenuInfoForPinSell,
  getServiceMenuInfoForTopupBillpay,
} from '@/core/data/database';

/** What the parent's own catalogue has that a child can be granted. */
export function getServiceList(): ChildServiceItem[] {
  const external = [...getServiceMenuInfoForTopupBillpay(), ...getServiceMenuInfoForPinSell()];
  const internal = [...merchantPayment, ...enterrisePayment, ...P2Ptransfer].flatMap((code) =>
    getServiceMenuInfoForInternalChildWallet(code),
  );
  return [
    ...external.map(({ sysModuleName: title, sysModuleID: id }) => ({ title, side: 'Ext' as const, id })),
    ...internal.map(({ ModuleName: title, ServiceID: id, ServiceCode }) => ({
      title,
      side: 'Int' as const,
      id,
      paysMerchants: merchantPayment.includes(ServiceCode),
    })),
  ];
}
