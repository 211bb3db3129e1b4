/** One HTTP request with a JSON answer. Rejects when it isn't complete in time or isn't JSON. */
export async function fetchJson<Body>(
  url: string,
  timeoutMs: number,
  request?: RequestInit,
): Promise<{ status: number; body: Body }> {
  const abort = new AbortController();
  const timeout = setTimeout(() => abort.abort(), timeoutMs);
  try {
    const response = await fetch(url, { ...request, signal: abort.signal });
    return { status: response.status, body: await response.json() };
  } finally {
    clearTimeout(timeout);
  }
}
