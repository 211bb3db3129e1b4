import { fetchWithin } from '../api-client/connection/fetchJson';

const TIMEOUT_MS = 15_000;

type ListOptions<Item> = {
  limit: number;
  /** Returns undefined for unusable elements. */
  read: (element: Record<string, unknown>) => Item | undefined;
  idOf: (item: Item) => unknown;
};

/**
 * Loads a list from a service other than the exchange. Rejects if the answer is no list. Skips unusable and duplicate
 * items, and everything beyond the limit.
 */
export const fetchList = <Item>(url: string, { limit, read, idOf }: ListOptions<Item>): Promise<Item[]> =>
  fetchWithin(url, TIMEOUT_MS, async (response) => {
    const body: unknown = response.ok ? await response.json() : undefined;
    if (!Array.isArray(body)) throw new Error(`No list, but an answer ${response.status}`);
    const items = new Map<unknown, Item>();
    for (const element of body) {
      if (items.size === limit) break;
      const item = element && typeof element === 'object' && read(element);
      if (item && !items.has(idOf(item))) items.set(idOf(item), item);
    }
    return [...items.values()];
  });
