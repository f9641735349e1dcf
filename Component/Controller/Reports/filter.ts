import { type Days, noDays, type Period, periods } from './periods';
import { getExternalProductMenu, getGoodSellProductMenu, getInternalProductMenu } from '@/core/data/database';
import { ProductServiceTypeEnum } from '@/core/enums';
import type { Members } from '@/core/wire/replies';
import { strings } from '@/strings';

/** An id alone says nothing: external service "1" and internal module "1" are different things. */
export interface ReportServiceOption {
  name: string;
  serviceID: string;
  serviceType: ProductServiceTypeEnum | '';
}

/** What the user has chosen to see of the history. */
export interface Filter {
  service: ReportServiceOption;
  direction?: 'In' | 'Out';
  period: Period;
  /** Of the custom range. They stay while another period is chosen. */
  days: Days;
}

const allServices = (): ReportServiceOption => ({
  name: strings('TransactionHistory.All'),
  serviceID: '',
  serviceType: '',
});

export const noFilter = (): Filter => ({
  service: allServices(),
  period: 'Last_5_Transaction',
  days: noDays,
});

const { external, internal, goodsnSells } = ProductServiceTypeEnum;

export const serviceOptions = (): ReportServiceOption[] => [
  allServices(),
  ...getExternalProductMenu().map((row) => option(row.sysSerName, row.systemSerID, external)),
  ...getInternalProductMenu().map((row) => option(row.ModuleName, row.ModuleID, internal)),
  ...getGoodSellProductMenu().map((row) => option(row.sysSerName, row.systemSerID, goodsnSells)),
];

const option = (name: string, serviceID: string, serviceType: ProductServiceTypeEnum) => ({
  name,
  serviceID,
  serviceType,
});

/** What the platform is asked for; nothing while a custom range lacks a day. */
export function conditionOf({ service, direction, period, days }: Filter): Members | undefined {
  const times = periods[period](new Date(), days);
  return (
    times && {
      ...(direction && { [direction]: '1' }),
      ...(service.serviceType && { ServiceID: service.serviceID, ServiceType: service.serviceType }),
      ...times,
    }
  );
}
