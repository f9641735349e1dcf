import { readGeneralInfo } from '@/core/account/profile';
import { words } from '@/core/values/words';
import { getCommonResponse, isAccepted, jsonOf, type Reply, textsOf } from '@/core/wire/replies';

const members = words(`AccessID WalletAccountID AINNumber ProfileID WalletID ProfileName WalletUniqueID
  WalletUserID IsActive SubscriberID Balance KycStatus ClabeNumber SubscriberInfo SubscriberAccountInfo
  SystemModuleID AllowAccess`);

/** A customer whom a search has found. It is never stored. */
export type CustomerPersonalInfo = ReturnType<typeof getCustomerPersonalInfoResponse>;

export function getCustomerPersonalInfoResponse(reply: Reply) {
  const said = isAccepted(reply) ? reply : { GeneralInfo: '' };
  return {
    ...getCommonResponse(reply),
    ...textsOf(said, members),
    GeneralInfoResFinal: jsonOf(readGeneralInfo(said.GeneralInfo ?? '')[0]),
  };
}
