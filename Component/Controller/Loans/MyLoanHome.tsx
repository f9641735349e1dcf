import { FlatList, StyleSheet, Text } from 'react-native';

import { CreditSummary } from './CreditSummary';
import { hasTerms } from './figures';
import { LoanRow } from './LoanRow';
import { checkCredit, CheckCreditResponse, loanHistory, LoanHistoryModel } from './provider';
import type { ScreenProps } from '@/core/navigation';
import { isAccepted, membersOf, type Reply } from '@/core/wire/replies';
import { retryOf } from '@/forms/lookups/useLookup';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { FetchedState } from '@/widgets/lists/EmptyState';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { Screen } from '@/widgets/Screen';
import { useFetched } from '@/widgets/useFetched';

/** What is left to borrow, and the loans that were taken. */
export function MyLoanHome({ open }: ScreenProps<'MyLoanHome'>) {
  const fetched = useFetched(askForCredit, readCredit, { refusal: 'titled' });
  const { result: credit } = fetched;

  async function requestLoan() {
    const known = credit && hasTerms(credit.terms) ? credit : await fetched.retry();
    if (!known) return;
    if (!hasTerms(known.terms)) return tell(strings('globalStrings.lbl_sorry_this_service_unavailable'));
    open('RequestLoan', {
      modelLoanCheckCreditHome: known.terms,
      totalLoanTakenCount: known.loans.length,
    });
  }

  return (
    <Screen
      title="MyLoanStrings.lbl_MyLoan"
      bar="beforeLogin"
      top={credit && <CreditSummary limit={credit.terms.maxAllowedAmount} loans={credit.loans} />}
      scroll={false}
      button="MyLoanStrings.lbl_Request_Loan"
      onButton={requestLoan}
    >
      {credit ? (
        <FlatList
          data={credit.loans}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item, index }) => (
            <LoanRow
              loan={item}
              number={index + 1}
              now={credit.now}
              onPress={() => open('MyLoanDetail', { modelMyLoanHistory: item, selectedLoanIndex: index + 1 })}
            />
          )}
          ListEmptyComponent={<Text style={styles.none}>{strings('MyLoanStrings.lbl_no_loans')}</Text>}
          contentContainerStyle={styles.list}
        />
      ) : (
        <FetchedState rows={undefined} text="MyLoanStrings.lbl_no_loans" onRetry={retryOf(fetched)} />
      )}
    </Screen>
  );
}

/** The terms and the loans as one reply, or the first refusal: alone, neither says what is left to borrow. */
async function askForCredit(): Promise<Reply> {
  const terms = await checkCredit();
  const history = isAccepted(terms) ? await loanHistory() : terms;
  return isAccepted(history) ? { ...history, terms } : history;
}

const readCredit = (reply: Reply) => ({
  terms: CheckCreditResponse(membersOf(reply.terms)),
  loans: LoanHistoryModel(reply).loans,
  now: new Date(),
});

const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  none: {
    marginVertical: 'auto',
    fontSize: scaled(15),
    textAlign: 'center',
    color: AppColors.text_gray_color,
  },
});
