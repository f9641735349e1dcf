import { useState } from 'react';
import { View } from 'react-native';

import { historyCard } from './cards';
import { DayBoxes, type DayLabels } from './DayBoxes';
import { conditionOf, type Filter, noFilter } from './filter';
import { FilterBar } from './FilterBar';
import type { Days } from './periods';
import { Link, ReportList } from './ReportList';
import { TransactionReportEntity } from './rows';
import { TransactionHistoryStyle as styles } from './TransactionHistoryStyle';
import { usePager } from './usePager';
import { type ScreenProps, useOnOpen } from '@/core/navigation';
import { rewriteDate, SHOWN_DAY } from '@/core/values/dates';
import { Button } from '@/widgets/Button';
import { Screen } from '@/widgets/Screen';

declare module '@/core/routes' {
  interface RouteParams {
    /** Home shows the list alone, as the recent transactions. */
    TransactionHistory: { isHomeScreen: boolean } | undefined;
  }
}

const history = { code: '1', pageSize: 5, endsWithShortPage: true, model: TransactionReportEntity };

/** Where the user's money went, and where it came from. */
export function TransactionHistory({ params, open, goHome }: ScreenProps<'TransactionHistory'>) {
  const pager = usePager(history, { isAsking: true });
  const [filter, setFilter] = useState(noFilter);
  const [today] = useState(() => new Date());
  const isRecent = params?.isHomeScreen;

  useOnOpen(() => pager.ask({ condition: {} }));

  function choose(choice: Partial<Filter>) {
    const chosen = { ...filter, ...choice };
    setFilter(chosen);
    const condition = conditionOf(chosen);
    if (condition) pager.ask({ condition });
    else pager.clear();
  }

  function pick(days: Days) {
    if (days.endDate) return choose({ days });
    setFilter({ ...filter, days });
    pager.abandon();
  }

  const filters = (
    <>
      <FilterBar filter={filter} onChoice={choose} />
      {filter.period === 'Custom_Range' && (
        <DayBoxes labels={dayLabels} days={filter.days} onChange={pick} latest={today} show={showDay} />
      )}
    </>
  );
  const otherReports = (
    <View style={styles.footer}>
      <Link text="TransactionHistory.lbl_Email_Account_Statement" onPress={() => open('AccountStatement')} />
      <Button label="TransactionHistory.View_Passbook" onPress={() => open('ViewPassbook')} />
    </View>
  );
  return (
    <Screen
      title={isRecent ? 'HomeStrings.lbl_Recent_Transactions' : 'TransactionHistory.lbl_Title'}
      onBack={goHome}
      top={!isRecent && filters}
      footer={!isRecent && otherReports}
      scroll={false}
    >
      <ReportList pager={pager} cardOf={(row) => historyCard(row, filter.service)} />
    </Screen>
  );
}

const dayLabels: DayLabels = {
  startDate: 'TransactionHistory.lbl_From',
  endDate: 'TransactionHistory.lbl_To',
};
const showDay = (day: string, label: string) => `${label} ${rewriteDate(day, SHOWN_DAY)}`;
