import { fetchWithin } from '../api-client/connection/fetchJson.ts';

const TIMEOUT_MS = 15_000;

/** For services outside the exchange: rejects when anything but a list comes, and leaves out what `read` can't use. */
export const fetchList = <Item>(url: string, read: (element: Record<string, unknown>) => Item | undefined) =>
  fetchWithin(url, TIMEOUT_MS, async (response) => {
    const body: unknown = response.ok ? await response.json() : undefined;
    if (!Array.isArray(body)) throw new Error(`No list, but an answer ${response.status}`);
    return body.flatMap((element) => (element && typeof element === 'object' && read(element)) || []);
  });
