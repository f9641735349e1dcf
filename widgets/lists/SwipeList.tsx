import { type ReactNode, useState } from 'react';
import { ScrollView } from 'react-native';

import { FetchedState } from './EmptyState';
import { type RowAction, SwipeRow } from './SwipeRow';
import { strings } from '@/strings';
import { useQuestion } from '@/widgets/dialogs/useQuestion';
import { YesNoDialog } from '@/widgets/dialogs/YesNoDialog';
import { AppColors } from '@/widgets/look/palette';
import { styles } from '@/widgets/look/styles';
import type { Label } from '@/widgets/text';

interface Props<Item> {
  /** Nothing until they have been loaded: only a list that is known to be empty says so. */
  items: readonly Item[] | undefined;
  onRetry?: () => void;
  draw: (item: Item, index: number) => ReactNode;
  /** Called once the user has pressed Delete, and said yes. */
  onDelete: (item: Item) => unknown;
  /** The buttons that follow Delete. */
  actions: (item: Item) => readonly RowAction[];
  empty: Label;
}

/** Cards with buttons behind them, of which one is open at a time. It scrolls by itself. */
export function SwipeList<Item>({ items, onRetry, draw, onDelete, actions, empty }: Props<Item>) {
  // A place means nothing in another list, so a reload closes the row.
  const [open, setOpen] = useState<{ items: typeof items; index: number }>();
  const openIndex = open?.items === items ? open?.index : undefined;
  const [ask, question] = useQuestion<void, boolean>();

  const deleteAction = (item: Item): RowAction => ({
    label: 'globalStrings.btn_delete',
    icon: 'ic_delete_24px',
    color: AppColors.error_color,
    onPress: () => void ask().then((isSure) => isSure && onDelete(item)),
  });

  return (
    <>
      <ScrollView contentContainerStyle={styles.cardList}>
        <FetchedState rows={items} text={empty} onRetry={onRetry} />
        {items?.map((item, index) => (
          <SwipeRow
            key={index}
            actions={[deleteAction(item), ...actions(item)]}
            isOpen={index === openIndex}
            onChange={(isOpen) => setOpen(isOpen ? { items, index } : undefined)}
          >
            {draw(item, index)}
          </SwipeRow>
        ))}
      </ScrollView>
      {question && (
        <YesNoDialog title={strings('Reminder.msg_sure_want_to_delete')} onAnswer={question.answer} />
      )}
    </>
  );
}
