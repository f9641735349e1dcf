import type { Destination } from './destinations';
import { getCategorys, getOperators } from '@/core/data/database';
import type { Row } from '@/core/data/tables';
import { ExternalSystemModuleEnum } from '@/core/enums';
import { strings } from '@/strings';

/** What the menu needs of a row of the external or the goods catalogue. */
export type StoredService = Pick<
  Row<'external_products'>,
  'systemSerID' | 'sysSerName' | 'sysModuleID' | 'ServiceImage'
>;

const named = ({ systemSerID, sysSerName }: StoredService) => ({
  serviceID: systemSerID,
  serviceName: sysSerName,
});

export function soldByOperators(service: StoredService) {
  const operators = getOperators(service.systemSerID);
  return {
    ...named(service),
    arrOperatorsID: operators.map(({ OperatorID }) => OperatorID),
    arrOperatorsName: operators.map(({ OperatorName }) => OperatorName),
  };
}

function soldByCategory(service: StoredService) {
  const categories = getCategorys(service.sysModuleID);
  return {
    ...named(service),
    moduelID: service.sysModuleID,
    arrCategoryID: categories.map(({ categoryID }) => categoryID),
    arrCategoryrName: categories.map(({ categoryID, categoryName }) =>
      categoryID ? categoryName : strings('globalStrings.lbl_all'),
    ),
  };
}

const { topup, billpay, voucher } = ExternalSystemModuleEnum;

/** The screen that sells a service. */
export function shopOf(service: StoredService): Destination {
  switch (service.sysModuleID) {
    case topup:
      return { route: 'Topup', params: soldByOperators(service) };
    case billpay:
      return { route: 'BillPay', params: { ...soldByOperators(service), ModuleID: service.sysModuleID } };
    case voucher:
      return { route: 'PinSell', params: soldByOperators(service) };
    default:
      return { route: 'GoodSell', params: soldByCategory(service) };
  }
}
