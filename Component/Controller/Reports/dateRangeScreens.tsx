import { useState } from 'react';

import { type Card, childWalletCard, commissionCard, passbookCard, resellerCard } from './cards';
import { DayBoxes, type DayLabels, fromAndTo, startAndEnd } from './DayBoxes';
import { type Days, noDays, timesOf } from './periods';
import { ReportList } from './ReportList';
import {
  CommissionDetailEntity,
  CommissionSummaryEntity,
  PassbookReportEntity,
  type Row,
  TransactionReportEntity,
} from './rows';
import { type Report, usePager } from './usePager';
import type { ScreenProps } from '@/core/navigation';
import type { TextKey } from '@/strings';
import { Screen } from '@/widgets/Screen';

declare module '@/core/routes' {
  interface RouteParams {
    ChildWalletViewPassbook: { selectedChildWalletPhone: string };
  }
}

export const ViewPassbook = () => (
  <DateRangeScreen
    title="TransactionHistory.View_Passbook"
    report={{ code: '5', pageSize: 5, model: PassbookReportEntity }}
    cardOf={passbookCard}
  />
);

export const ChildWalletViewPassbook = ({ params }: ScreenProps<'ChildWalletViewPassbook'>) => (
  <DateRangeScreen
    title="ChildWalletStrings.lbl_ChildWalletStrings_report"
    labels={fromAndTo}
    report={{ code: '4', pageSize: 5, model: TransactionReportEntity }}
    phone={params.selectedChildWalletPhone}
    cardOf={childWalletCard}
  />
);

export const CommissionDetailReport = () => (
  <DateRangeScreen
    title="TransactionHistory.lbl_TransactionHistory_CommissionDetail"
    report={{ code: '14', pageSize: 10, model: CommissionDetailEntity }}
    cardOf={commissionCard}
  />
);

export const CommissionSummaryReport = () => (
  <DateRangeScreen
    title="TransactionHistory.lbl_TransactionHistory_CommissionSummary"
    report={{ code: '15', model: CommissionSummaryEntity }}
    cardOf={resellerCard}
  />
);

interface Props<Field extends string> {
  title: TextKey;
  labels?: DayLabels;
  report: Report<Field>;
  phone?: string;
  cardOf: (row: Row<NoInfer<Field>>) => Card;
}

/** A report over the days that the user picks. The end day asks for it. */
function DateRangeScreen<Field extends string>({
  title,
  labels = startAndEnd,
  report,
  phone,
  cardOf,
}: Props<Field>) {
  const pager = usePager(report);
  const [days, setDays] = useState(noDays);

  function pick(picked: Days) {
    setDays(picked);
    if (picked.endDate) pager.ask({ condition: timesOf(picked), phone });
    else pager.abandon();
  }

  return (
    <Screen title={title} top={<DayBoxes labels={labels} days={days} onChange={pick} />} scroll={false}>
      <ReportList pager={pager} cardOf={cardOf} />
    </Screen>
  );
}
