import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { EmptyState } from './EmptyState';
import { type RowAction, SwipeRow } from './SwipeRow';
import type { Label } from './text';

interface Props<Item> {
  /** Nothing until they have been loaded: only a list that is known to be empty says so. */
  items: readonly Item[] | undefined;
  draw: (item: Item, index: number) => ReactNode;
  actions: (item: Item) => readonly RowAction[];
  empty: Label;
}

/** Cards with buttons behind them, of which one is open at a time. It scrolls by itself. */
export function SwipeList<Item>({ items, draw, actions, empty }: Props<Item>) {
  // A place means nothing in another list, so a reload closes the row.
  const [open, setOpen] = useState<{ items: typeof items; index: number }>();
  const openIndex = open?.items === items ? open?.index : undefined;
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {items?.length === 0 && <EmptyState text={empty} />}
      {items?.map((item, index) => (
        <SwipeRow
          key={index}
          actions={actions(item)}
          isOpen={index === openIndex}
          onChange={(isOpen) => setOpen(isOpen ? { items, index } : undefined)}
        >
          {draw(item, index)}
        </SwipeRow>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10, padding: 16 },
});
