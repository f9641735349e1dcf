import { useState } from 'react';

import type { Row, RowModel } from './rows';
import { callPlatform } from '@/core/wire/calls';
import { getReport as wire } from '@/core/wire/operations';
import { isAccepted, type Members } from '@/core/wire/replies';
import { METHODNAME } from '@/core/wire/vocabulary';
import { usePlatform } from '@/widgets/platform';

export interface Report<Field extends string> {
  code: string;
  /** Without one the platform decides. */
  pageSize?: number;
  /** Whether a later page that isn't full is the last. Otherwise only an empty one is. */
  endsWithShortPage?: boolean;
  model: RowModel<Field>;
}

/** What is asked of a report, on whichever page. */
interface Query {
  condition: Members;
  /** Of the child wallet. */
  phone?: string;
}

interface List<Field extends string> {
  /** What the rows answer; nothing while the user has yet to say it. */
  query?: Query;
  rows: readonly Row<Field>[];
  hasMore?: boolean;
  /** Never after a failure: whoever looks for a payment and reads "none" pays again. */
  isEmpty?: boolean;
  /** Not even the first page could be loaded. */
  hasFailed?: boolean;
}

/** The list of whoever has yet to say what to show. */
const nothing = { rows: [], isEmpty: true };

export type Pager<Field extends string> = ReturnType<typeof usePager<Field>>;

/** The rows of a report, page by page. `isAsking` says that the screen has a query from the start. */
export function usePager<Field extends string>(report: Report<Field>, { isAsking = false } = {}) {
  const { ask } = usePlatform();
  const [list, setList] = useState<List<Field>>({ rows: [], isEmpty: !isAsking });

  async function nextPage(query: Query, before: List<Field>) {
    let after: List<Field> = before.rows.length === 0 ? { ...before, hasFailed: true } : before;
    try {
      const reply = await callPlatform(makeRequestJSONGetReport(report, query, before.rows.length));
      if (isAccepted(reply)) after = continued(before, report.model.parseGetReport(reply));
      return reply;
    } finally {
      // A page continues the list that it was asked for, and no other that the user has chosen meanwhile.
      setList((shown) => (shown === before ? after : shown));
    }
  }

  function continued({ query, rows: held }: List<Field>, page: readonly Row<Field>[]): List<Field> {
    const rows = [...held, ...page];
    const isShort = report.endsWithShortPage && held.length > 0 && page.length !== report.pageSize;
    return { query, rows, hasMore: page.length > 0 && !isShort, isEmpty: rows.length === 0 };
  }

  function firstPage(query: Query) {
    const fresh = { query, rows: [] };
    setList(fresh);
    return nextPage(query, fresh);
  }

  const { query, hasFailed, ...shown } = list;
  return {
    ...shown,
    ask: (asked: Query) => void ask(() => firstPage(asked)),
    loadMore: () => void ask(async () => query && nextPage(query, list)),
    onRetry: hasFailed && query ? () => void ask(() => firstPage(query)) : undefined,
    /** Empties the list until the next query. */
    clear: () => setList(nothing),
    /** For whoever begins to choose anew: a first page that has failed, or is on its way, would answer the old choice. */
    abandon: () => setList((held) => (held.rows.length === 0 ? nothing : held)),
  };
}

const makeRequestJSONGetReport = (
  { code, pageSize }: Report<string>,
  { condition, phone }: Query,
  held: number,
) => ({
  [METHODNAME]: wire.MethodName,
  [wire.ReportCode]: code,
  [wire.Phone]: phone,
  [wire.Condition]: {
    ...(pageSize && { [wire.RecordCount]: String(pageSize), [wire.StartPosition]: '0' }),
    ...condition,
    // A number, though the first page's is a text.
    ...(held > 0 && { [wire.StartPosition]: held }),
  },
});
