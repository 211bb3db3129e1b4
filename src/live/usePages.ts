import { type DependencyList, useMemo } from 'react';
import type { ZolvantClient } from '../api-client/client/ZolvantClient.ts';
import { claimReport } from '../errors/failureReports';
import type { LoadStatus } from '../store/LoadStatus';
import { logFailure } from './useLoaded';
import { useOwnedFields } from './useOwnedState';
import { useRetry } from './useRetry';

export type Page<Row, Cursor> = {
  rows: readonly Row[];
  /** Where the next page begins: an offset, a token … Missing at the end of the list. */
  next?: Cursor;
  /** The next page is the rest of this one: both are listed together. */
  isPartial?: boolean;
};

type State<Row, Cursor> = {
  rows: readonly Row[];
  /** As long as an empty list has more, it is not known yet or its load has failed. */
  hasMore: boolean;
  isLoading: boolean;
  /** Why the latest load failed. */
  error?: unknown;
  next?: Cursor;
  latestLoad?: object;
};

/** What one load asks for, and what of the list it takes the place of. */
type Part<Row, Cursor> = {
  /** Missing for the first page. */
  from?: Cursor;
  replaced?: readonly Row[];
  /** Adds only what is new, if the list goes on from there. */
  joins?: boolean;
};

type Options<Row> = {
  /** What a failure is reported as: "The trades were not loaded". */
  failure: string;
  /** Of the records with the same key, one is listed. */
  keyOf: (row: Row) => unknown;
  /** Without an order, the latest live records come first, and page follows page. */
  compare?: (a: Row, b: Row) => number;
  /** Of two copies of a record, the later one counts. Without it, a live one does, then the one that is listed. */
  updatedAt?: (row: Row) => number;
  /** A listed record that is reported again comes first, instead of keeping its place. */
  raisesReported?: boolean;
  /** After a page that has only what is listed, the next one follows at once: for cursors that always move on. */
  skipsRepeats?: boolean;
  /** The list is about the logged-in user: without one, nothing loads. */
  isPrivate?: boolean;
};

const EMPTY = { rows: [], hasMore: true, isLoading: false, error: undefined, next: undefined, latestLoad: undefined };

/**
 * A list that the exchange gives page by page and that live records join at any time. The caller says when it loads;
 * `useLastTrades` is an example.
 *
 * The list belongs to the client and the dependencies: it starts afresh when one of them changes, and late answers fall
 * away. A failed load keeps what there was, and is repeated as long as it fails.
 */
export function usePages<Row, Cursor>(
  loadPage: (client: ZolvantClient, cursor: Cursor | undefined) => Promise<Page<Row, Cursor>>,
  dependencies: DependencyList,
  { failure, keyOf, compare = () => 0, updatedAt = () => 0, raisesReported, skipsRepeats, isPrivate }: Options<Row>,
) {
  const [state, owned] = useOwnedFields<State<Row, Cursor>>(EMPTY, dependencies, isPrivate);
  const retryLater = useRetry();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what its list is about
  const actions = useMemo(() => {
    const { client, hasOwner, isShown, get, set } = owned;
    /** Live records were missed, and the first page has yet to bring them. */
    let isBehind = false;

    const unique = (rows: readonly Row[]): Row[] => {
      const keys = new Set<unknown>();
      return rows.filter((row) => !keys.has(keyOf(row)) && keys.add(keyOf(row)));
    };
    /** Of two equally old copies of a record, the one in `first` stays. */
    const merge = (first: readonly Row[], second: readonly Row[]): Row[] => {
      const byKey = new Map(first.map((row) => [keyOf(row), row]));
      const others = second.filter((row) => {
        const copy = byKey.get(keyOf(row));
        if (copy && updatedAt(row) > updatedAt(copy)) byKey.set(keyOf(row), row);
        return !copy;
      });
      return [...byKey.values(), ...others].sort(compare);
    };

    /** Puts first what isn't listed yet. */
    const addNew = (records: readonly Row[]) => {
      const listed = new Set(get().rows.map(keyOf));
      const added = unique(records).filter((row) => !listed.has(keyOf(row)));
      set({ rows: [...added, ...get().rows].sort(compare) });
    };

    const add = (records: readonly Row[]) => {
      const live = new Map(unique(records).map((row) => [keyOf(row), row]));
      const listed = get().rows.flatMap((row) => {
        const copy = live.get(keyOf(row));
        const isReplaced = copy !== undefined && updatedAt(copy) >= updatedAt(row);
        if (isReplaced && raisesReported) return [];
        live.delete(keyOf(row));
        return [isReplaced ? copy : row];
      });
      set({ rows: [...live.values(), ...listed].sort(compare) });
    };

    const load = async (getPart: () => Part<Row, Cursor>, failuresBefore = 0): Promise<boolean> => {
      if (!hasOwner) return true;
      const { from, replaced = [], joins } = getPart();
      const latestLoad = {};
      const isWanted = () => isShown() && get().latestLoad === latestLoad;
      set({ latestLoad, isLoading: true });

      const old = new Set(replaced);
      // Live records that came meanwhile stay, also when the rest is replaced
      const keptRows = () => get().rows.filter((row) => !old.has(row));
      const isRepeated = () => {
        const listed = new Set(keptRows().map(keyOf));
        return loaded.every((row) => listed.has(keyOf(row)));
      };

      const loaded: Row[] = [];
      let page: Page<Row, Cursor> | undefined;
      let error: unknown;
      try {
        do {
          const answer: Page<Row, Cursor> = await loadPage(client, page ? page.next : from);
          loaded.push(...answer.rows);
          page = answer;
        } while (isWanted() && (page.isPartial || (skipsRepeats && page.next !== undefined && isRepeated())));
      } catch (reason) {
        error = reason;
      }
      if (!isWanted()) return true;

      const findNews = (rows: readonly Row[]) => {
        const listed = new Map(rows.map((row) => [keyOf(row), row]));
        return loaded.filter((row) => {
          const copy = listed.get(keyOf(row));
          return !copy || updatedAt(row) > updatedAt(copy);
        });
      };
      if (page && joins && findNews(replaced).length < loaded.length) add(findNews(get().rows));
      else if (page) {
        set({ rows: merge(keptRows(), unique(loaded)), next: page.next, hasMore: page.next !== undefined });
      }
      if (page && from === undefined) isBehind = false;
      set({ isLoading: false, error });
      if (!error) return true;
      if (failuresBefore === 0) logFailure(failure, error);
      // Who reads of the first failure needn't hear of the others
      else void claimReport(error);
      const retry = () => void load(getPart, failuresBefore + 1);
      retryLater({ error, failuresBefore, isWanted, retry });
      return false;
    };

    const loadMore = async (): Promise<boolean> => {
      const { isLoading, hasMore } = get();
      if (isLoading || !hasMore) return true;
      // The latest load counts: a further page would end the attempts to catch up
      return isBehind ? catchUp() : load(() => ({ from: get().next }));
    };

    const catchUp = async (): Promise<boolean> => {
      const { rows, isLoading, error } = get();
      const isCutOff = rows.length > 0 && (isLoading || error !== undefined);
      isBehind = true;
      const isCaughtUp = await load(() => ({ replaced: get().rows, joins: true }));
      // The end of the list has asked for its next page, and won't do so again
      return isCaughtUp && isCutOff ? loadMore() : isCaughtUp;
    };

    return {
      /** Loads the next page, unless a load is under way or there is no more. Never rejects, like `refresh`. */
      loadMore,
      /** Loads the first page again; the rows stay until it has come. Resolves false after a failure. */
      refresh: () => load(() => ({ replaced: get().rows })),
      /**
       * Adds what is new on the first page, for a list that has missed live records. If all there is new, others may be
       * missing behind it, and the list starts afresh.
       */
      catchUp,
      /** Empties the list. */
      reset: () => set(EMPTY),
      /** Takes live records, the newest first. They take the place of older copies. */
      add,
      /** Takes live records of which the listed copy stays. */
      addNew,
      /** For what the app changed at the exchange itself, in the record with this key. */
      change: (key: unknown, changes: Partial<Row>) =>
        set({ rows: get().rows.map((row) => (keyOf(row) === key ? { ...row, ...changes } : row)) }),
    };
  }, [owned, retryLater]);

  return {
    // As in `useLoaded`
    get rows() {
      return state.rows;
    },
    get hasMore() {
      return state.hasMore && owned.hasOwner;
    },
    get isLoading() {
      return state.isLoading;
    },
    get error() {
      return state.error;
    },
    /** Of a list without rows: whether it is known to be empty. */
    get status(): LoadStatus {
      if (state.rows.length > 0) return 'loaded';
      if (state.error !== undefined) return 'failed';
      return state.hasMore && owned.hasOwner ? 'loading' : 'loaded';
    },
    ...actions,
  };
}
