import type { ReactNode } from 'react';

import { type ReturnData, useReturnData } from '@/core/handOver';
import { useMoves } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import type { Members } from '@/core/wire/replies';
import type { TextKey } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { type Check, passes } from '@/widgets/fields/formChecks';
import { SwipeList } from '@/widgets/lists/SwipeList';
import type { RowAction } from '@/widgets/lists/SwipeRow';
import { Screen } from '@/widgets/Screen';
import { useFetched } from '@/widgets/useFetched';
import { useOperation } from '@/widgets/useOperation';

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

/** The platform's words for a change that has succeeded, from a screen that hasn't shown them. */
export type Change = string | void;

interface Props<Item> {
  kind: ListKind<Item>;
  /** The buttons of a row that follow Delete. A screen that changes the list says so through `returnData`. */
  actions?: (item: Item, returnData: ReturnData<Change>) => RowAction[];
  button?: TextKey;
  onButton?: (returnData: ReturnData<Change>) => void;
}

/** Loads a list, shows its rows with their buttons, and deletes a row after asking. */
export function ActionList<Item>({ kind, actions, button, onButton }: Props<Item>) {
  const { goHome } = useMoves();
  const [items, load] = useFetched(() => callPlatform(kind.request), kind.read, judging(kind, 'load'));
  const returnData = useReturnData(reload);
  const run = useOperation();

  async function reload(success: Change) {
    const hasWords = success !== undefined;
    // They wait for the list, and nobody may read them over another screen.
    const isShown = await load({ holds: hasWords });
    // A warning over the old rows would pass for the answer to the change, and it would be made again.
    if (!isShown && hasWords) await tell(success, 'success');
  }

  async function remove(item: Item) {
    if (!passes(kind.deletionChecks?.(item) ?? [])) return;
    if (await run(() => callPlatform(kind.deletion(item)), judging(kind, 'deletion'))) await load();
  }

  return (
    // After a stored schedule nothing lies below the list.
    <Screen
      title={kind.title}
      scroll={false}
      onBack={goHome}
      button={button}
      onButton={() => onButton?.(returnData)}
    >
      <SwipeList
        items={items}
        draw={kind.draw}
        onDelete={remove}
        actions={(item) => actions?.(item, returnData) ?? []}
        empty={kind.empty}
      />
    </Screen>
  );
}

const judging = <Item,>({ refusal, outlastsSession }: ListKind<Item>, call: typeof outlastsSession) =>
  ({ refusal, expiry: call === outlastsSession ? 'refusal' : undefined }) as const;
