import type { ReactNode } from 'react';

import { useMoves } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import type { Members } from '@/core/wire/replies';
import { retryOf } from '@/forms/lookups/useLookup';
import type { TextKey } from '@/strings';
import { type Check, passes } from '@/widgets/fields/formChecks';
import { SwipeList } from '@/widgets/lists/SwipeList';
import type { RowAction } from '@/widgets/lists/SwipeRow';
import { usePlatform } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';
import { useFetched } from '@/widgets/useFetched';

/** A list that the platform keeps. */
export interface ListKind<Item> {
  title: TextKey;
  empty: TextKey;
  request: Members;
  read: (reply: Members) => Item[];
  draw: (item: Item, index: number) => ReactNode;
  deletion: (item: Item) => Members;
  deletionChecks?: (item: Item) => Check[];
  refusal: 'text' | 'warning';
  /** The call on which an expired session is told like any refusal. */
  outlastsSession: 'load' | 'deletion';
}

interface Props<Item> {
  kind: ListKind<Item>;
  /** The buttons of a row that follow Delete. */
  actions?: (item: Item) => RowAction[];
  button?: TextKey;
  onButton?: () => void;
}

/** Loads a list, shows its rows with their buttons, and deletes a row after asking. */
export function ActionList<Item>({ kind, actions = () => [], button, onButton }: Props<Item>) {
  const { goHome } = useMoves();
  const list = useFetched(() => callPlatform(kind.request), kind.read, judging(kind, 'load'));
  const { change } = usePlatform();

  async function remove(item: Item) {
    if (!passes(kind.deletionChecks?.(item) ?? [])) return;
    await change(() => callPlatform(kind.deletion(item)), {
      ...judging(kind, 'deletion'),
      success: 'inList',
    });
  }

  return (
    // After a stored schedule nothing lies below the list.
    <Screen title={kind.title} scroll={false} onBack={goHome} button={button} onButton={onButton}>
      <SwipeList
        items={list.result}
        onRetry={retryOf(list)}
        draw={kind.draw}
        onDelete={remove}
        actions={actions}
        empty={kind.empty}
      />
    </Screen>
  );
}

const judging = <Item,>({ refusal, outlastsSession }: ListKind<Item>, call: typeof outlastsSession) =>
  ({ refusal, expiry: call === outlastsSession ? 'refusal' : undefined }) as const;
