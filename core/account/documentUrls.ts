import { ImageStaticURL } from '@/core/config';
import { AccessTypeEnum } from '@/core/enums';
import { MD5 } from '@/core/wire/encoding';

const folders: { readonly [Type in AccessTypeEnum]?: string } = {
  [AccessTypeEnum.trustAccount]: '/',
  [AccessTypeEnum.reseller]: 'AgentDocs/',
  [AccessTypeEnum.subscriber]: 'SubscriberDocs/',
  [AccessTypeEnum.merchant]: 'MerchantDocs/',
  [AccessTypeEnum.coc]: 'MnobranchDocs/',
  [AccessTypeEnum.enterprise]: 'EnterpriseDocs/',
  [AccessTypeEnum.bank]: 'BankDocs/',
};

/** The folder of the documents that belong to a kind of account holder. */
export function accessImageUrl(type: AccessTypeEnum): string {
  const folder = folders[type];
  return folder === undefined ? AccessTypeEnum.none : ImageStaticURL + folder;
}

/** Where a document lies that somebody uploaded in a form. Fields outside any category count as category "0". */
export function createDocumetUrl(
  type: AccessTypeEnum,
  ownerID: string,
  categoryID: string,
  fieldKey: string,
  fileName: string,
): string {
  const name = MD5([ownerID, categoryID, fieldKey].join('_'));
  return `${accessImageUrl(type)}${name}_${encodeURIComponent(fileName)}`;
}
