import { FlatList, Pressable, Text, View } from 'react-native';

import type { Card, Line } from './cards';
import type { Row } from './rows';
import { TransactionHistoryStyle as styles } from './TransactionHistoryStyle';
import type { Pager } from './usePager';
import { strings, type TextKey } from '@/strings';
import { FetchedState } from '@/widgets/lists/EmptyState';
import { Icon } from '@/widgets/look/icons';

interface Props<Field extends string> {
  pager: Pager<Field>;
  cardOf: (row: Row<Field>) => Card;
}

/** The rows of a report, and the link that asks for more. */
export const ReportList = <Field extends string>({ pager, cardOf }: Props<Field>) => (
  <FlatList
    role="list"
    tabIndex={0}
    data={pager.rows}
    renderItem={({ item }) => <ReportCard {...cardOf(item)} />}
    ListEmptyComponent={
      <View role="listitem">
        <FetchedState
          rows={pager.isEmpty ? pager.rows : undefined}
          text="TransactionHistory.lbl_no_Transaction"
          onRetry={pager.onRetry}
        />
      </View>
    }
    ListFooterComponent={
      // A new link for each page: a browser would give the old one its focus back, and scroll past the new rows.
      pager.hasMore ? (
        <View key={pager.rows.length} role="listitem">
          <Link text="TransactionHistory.Load_More" onPress={pager.loadMore} />
        </View>
      ) : undefined
    }
  />
);

export const Link = ({ text, onPress }: { text: TextKey; onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} style={styles.link}>
    <Text style={styles.linkText}>{strings(text)}</Text>
  </Pressable>
);

/** The amount shares only the first line, so that the others have the whole width of a small phone. */
const ReportCard = ({ badge, lines: [first = [''], ...others], amount }: Card) => (
  <View accessible role="listitem" style={styles.card}>
    {badge && <Badge {...badge} />}
    <View style={styles.lines}>
      <View style={styles.firstLine}>
        <View style={[styles.besideAmount, first[1] !== undefined && styles.numberBesideAmount]}>
          <CardLine line={first} />
        </View>
        {amount && <Amount {...amount} />}
      </View>
      {others.map((line) => (
        <CardLine key={line[0]} line={line} />
      ))}
    </View>
  </View>
);

const Badge = ({ dateMonth, dateYear, Time }: NonNullable<Card['badge']>) => (
  <View style={styles.badge}>
    <Text style={styles.dateMonth}>{dateMonth}</Text>
    <Text style={styles.dateYear}>{dateYear}</Text>
    <Text style={styles.time}>{Time}</Text>
  </View>
);

const CardLine = ({ line: [label, value] }: { line: Line }) => (
  <Text style={[styles.label, value === undefined && styles.product]}>
    {label}
    {value !== undefined && <Text style={styles.value}> {value}</Text>}
  </Text>
);

const signs = {
  debit: { icon: 'ic_remove_circle_outline_24px', name: 'TransactionHistory.lbl_TransactionHistory_Debit' },
  credit: { icon: 'ic_add_circle_outline_24px', name: 'TransactionHistory.lbl_TransactionHistory_Credit' },
} as const;

function Amount({ text, isDebit }: NonNullable<Card['amount']>) {
  const sign = isDebit ? 'debit' : 'credit';
  return (
    <View role="img" aria-label={`${strings(signs[sign].name)} ${text}`} style={styles.amount}>
      <Icon name={signs[sign].icon} size={16} style={styles[sign]} />
      <Text style={[styles.amountText, styles[sign]]}>{text}</Text>
    </View>
  );
}
