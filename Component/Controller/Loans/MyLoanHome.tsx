import { useRef, useState } from 'react';
import { FlatList, StyleSheet, Text } from 'react-native';

import { CreditSummary } from './CreditSummary';
import { hasTerms } from './figures';
import { LoanRow } from './LoanRow';
import {
  checkCredit,
  type CheckCreditEntity,
  CheckCreditResponse,
  loanHistory,
  LoanHistoryModel,
  type LoanRecord,
  type LoanValue,
} from './provider';
import { useReturnData } from '@/core/handOver';
import { type ScreenProps, useOnOpen } from '@/core/navigation';
import { isAccepted, type Reply } from '@/core/wire/replies';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { Screen } from '@/widgets/Screen';
import { useOperation } from '@/widgets/useOperation';

/** What is left to borrow, and the loans that were taken. */
export function MyLoanHome({ open }: ScreenProps<'MyLoanHome'>) {
  const { terms, shown, load } = useCredit();
  const { limit = 0, loans = [] } = shown ?? {};
  const returnData = useReturnData(load);

  async function requestLoan() {
    const known = terms && hasTerms(terms) ? { terms, loans } : await load();
    if (!known) return;
    if (!hasTerms(known.terms)) return tell(strings('globalStrings.lbl_sorry_this_service_unavailable'));
    open('RequestLoan', {
      modelLoanCheckCreditHome: known.terms,
      totalLoanTakenCount: known.loans.length,
      returnData,
    });
  }

  return (
    <Screen
      title="MyLoanStrings.lbl_MyLoan"
      bar="beforeLogin"
      top={<CreditSummary limit={limit} loans={loans} />}
      scroll={false}
      button="MyLoanStrings.lbl_Request_Loan"
      onButton={requestLoan}
    >
      {shown && (
        <FlatList
          data={loans}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item, index }) => (
            <LoanRow
              loan={item}
              number={index + 1}
              now={shown.now}
              onPress={() =>
                open('MyLoanDetail', { modelMyLoanHistory: item, selectedLoanIndex: index + 1, returnData })
              }
            />
          )}
          ListEmptyComponent={<Text style={styles.none}>{strings('MyLoanStrings.lbl_no_loans')}</Text>}
          contentContainerStyle={styles.list}
        />
      )}
    </Screen>
  );
}

/** All of one load, or the shares would be those of no moment. */
interface Shown {
  limit: LoanValue;
  loans: readonly LoanRecord[];
  now: Date;
}

function useCredit() {
  const run = useOperation();
  const [terms, setTerms] = useState<CheckCreditEntity>();
  const [shown, setShown] = useState<Shown>();
  const loads = useRef(0);

  // The answers are taken here, so that they arrive even if the user has gone on without waiting.
  async function fetchCredit() {
    const number = ++loads.current;
    const isFresh = (reply: Reply) => number === loads.current && isAccepted(reply);
    // Whoever still saw the old debts after a payment, because this load has failed, would borrow or repay again.
    setTerms(undefined);
    setShown(undefined);
    const checked = await checkCredit();
    const credit = CheckCreditResponse(checked);
    if (!isFresh(checked)) return { ...checked, terms: credit, loans: [] };
    setTerms(credit);
    const history = await loanHistory();
    const { loans } = LoanHistoryModel(history);
    if (isFresh(history)) setShown({ limit: credit.maxAllowedAmount, loans, now: new Date() });
    return { ...history, terms: credit, loans };
  }
  const load = () => run(fetchCredit, { refusal: 'titled', restarts: true });

  useOnOpen(load);
  return { terms, shown, load };
}

const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  none: {
    marginVertical: 'auto',
    fontSize: scaled(15),
    textAlign: 'center',
    color: AppColors.text_gray_color,
  },
});
