import { type DependencyList, useMemo } from 'react';
import type { ZolvantClient } from '../api-client/client/ZolvantClient';
import { claimReport } from '../errors/failureReports';
import type { LoadStatus } from '../store/LoadStatus';
import { logFailure } from './useLoaded';
import { useOwnedFields } from './useOwnedState';
import { useRetry } from './useRetry';

export type Page<Row, Cursor> = {
  rows: readonly Row[];
  /**
   * Where the next page starts, such as an offset or a token. Missing at the end of the list; a page that names itself also
   * ends it.
   */
  next?: Cursor;
  /** The page is incomplete: the next one is loaded at once, and both are added together. */
  isPartial?: boolean;
};

type State<Row, Cursor> = {
  rows: readonly Row[];
  /** True for an empty list that hasn't loaded yet, or failed to. */
  hasMore: boolean;
  isLoading: boolean;
  /** Why the latest load failed. */
  error?: unknown;
  next?: Cursor;
  latestLoad?: object;
};

/** What a load asks for, and which listed rows it replaces. */
type Part<Row, Cursor> = {
  /** Missing for the first page. */
  from?: Cursor;
  replaced?: readonly Row[];
  /** Only adds what is new if the page overlaps with the list. */
  joins?: boolean;
};

type Options<Row> = {
  /** What a failure is reported as: "The trades were not loaded". */
  failure: string;
  /** Identifies a record: each key is listed once. */
  keyOf: (row: Row) => unknown;
  /** Sort order. By default, new live records come first and pages are appended. */
  compare?: (a: Row, b: Row) => number;
  /** Of two copies of a record, the one updated later is kept. Without it, a live record wins, then the listed one. */
  updatedAt?: (row: Row) => number;
  /** Moves a listed record to the top when a live update for it arrives. */
  raisesReported?: boolean;
  /** Skips pages that contain only listed records. Only for cursors that always advance. */
  skipsRepeats?: boolean;
  /** The list belongs to the logged-in user. Nothing loads while nobody is logged in. */
  isPrivate?: boolean;
};

const EMPTY = { rows: [], hasMore: true, isLoading: false, error: undefined, next: undefined, latestLoad: undefined };

/**
 * A list that loads in pages and takes live records at any time. The caller says when to load; see `useLastTrades` for
 * an example.
 *
 * The list belongs to the client and the dependencies: it is cleared when one of them changes, and late answers are
 * dropped. A failed load keeps the rows and is retried until it succeeds.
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
    /** Live records were missed, and the first page hasn't been reloaded since. */
    let isBehind = false;

    const unique = (rows: readonly Row[]): Row[] => {
      const keys = new Set<unknown>();
      return rows.filter((row) => !keys.has(keyOf(row)) && keys.add(keyOf(row)));
    };
    /** Joins two lists. Of two copies of a record with the same age, the one in `first` stays. */
    const merge = (first: readonly Row[], second: readonly Row[]): Row[] => {
      const byKey = new Map(first.map((row) => [keyOf(row), row]));
      const others = second.filter((row) => {
        const copy = byKey.get(keyOf(row));
        if (copy && updatedAt(row) > updatedAt(copy)) byKey.set(keyOf(row), row);
        return !copy;
      });
      return [...byKey.values(), ...others].sort(compare);
    };

    /** Adds the records that aren't listed yet, at the top. */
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
      // Live records that arrived during the load stay, even when the rest is replaced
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
          const cursor: Cursor | undefined = page ? page.next : from;
          const answer = await loadPage(client, cursor);
          loaded.push(...answer.rows);
          page = JSON.stringify(answer.next) === JSON.stringify(cursor) ? { rows: answer.rows } : answer;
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
      // The first failure has been reported; retries fail silently
      else void claimReport(error);
      const retry = () => void load(getPart, failuresBefore + 1);
      retryLater({ error, failuresBefore, isWanted, retry });
      return false;
    };

    const loadMore = async (): Promise<boolean> => {
      const { isLoading, hasMore } = get();
      if (isLoading || !hasMore) return true;
      // Only the latest load counts, so loading a further page would cancel the catch-up
      return isBehind ? catchUp() : load(() => ({ from: get().next }));
    };

    const catchUp = async (): Promise<boolean> => {
      const { rows, isLoading, error } = get();
      const isCutOff = rows.length > 0 && (isLoading || error !== undefined);
      isBehind = true;
      const isCaughtUp = await load(() => ({ replaced: get().rows, joins: true }));
      // The catch-up has cancelled a load of the next page, which the list won't request again by itself
      return isCaughtUp && isCutOff ? loadMore() : isCaughtUp;
    };

    return {
      /** Loads the next page, unless a load is in progress or the list is complete. Never rejects. */
      loadMore,
      /** Reloads the first page; the rows stay until it arrives. Never rejects; resolves false after a failure. */
      refresh: () => load(() => ({ replaced: get().rows })),
      /**
       * Adds what is new on the first page, after live records were missed. If all records there are new, more may be
       * missing below them, so the page replaces the whole list.
       */
      catchUp,
      /** Empties the list. */
      reset: () => set(EMPTY),
      /** Adds live records, newest first. They replace older copies. */
      add,
      /** Adds live records, but keeps the copies that are already listed. */
      addNew,
      /** Applies what the app has changed at the exchange to the record with this key. */
      change: (key: unknown, changes: Partial<Row>) =>
        set({ rows: get().rows.map((row) => (keyOf(row) === key ? { ...row, ...changes } : row)) }),
    };
  }, [owned, retryLater]);

  return {
    // Getters, as in `useLoaded`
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
    /** For a list without rows, "loaded" means that it is known to be empty. */
    get status(): LoadStatus {
      if (state.rows.length > 0) return 'loaded';
      if (state.error !== undefined) return 'failed';
      return state.hasMore && owned.hasOwner ? 'loading' : 'loaded';
    },
    ...actions,
  };
}
