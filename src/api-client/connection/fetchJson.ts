/** An HTTP request with a JSON answer. Rejects if the answer isn't complete in time, or isn't JSON. */
export const fetchJson = <Body>(url: string, timeoutMs: number, request?: RequestInit) =>
  fetchWithin(
    url,
    timeoutMs,
    async (response) => ({ status: response.status, body: (await response.json()) as Body }),
    request,
  );

/** An HTTP request. Rejects if `read` hasn't finished reading the response in time. */
export async function fetchWithin<Result>(
  url: string,
  timeoutMs: number,
  read: (response: Response) => Promise<Result>,
  request?: RequestInit,
): Promise<Result> {
  const abort = new AbortController();
  const timeout = setTimeout(() => abort.abort(), timeoutMs);
  try {
    return await read(await fetch(url, { ...request, signal: abort.signal }));
  } finally {
    clearTimeout(timeout);
  }
}
