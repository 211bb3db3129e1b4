import { fetchJson } from '../../api-client/connection/fetchJson';

/** Without a limit, requests from a dead network would hold all connections that a device allows to a server. */
const TIMEOUT_MS = 5_000;

/** The response time of a server in whole ms, at least 1. Null if the exchange doesn't respond. */
export async function getLatency(host: string, isInsecure = false): Promise<number | null> {
  const start = performance.now();
  try {
    const url = `${isInsecure ? 'http' : 'https'}://${host}/api/v2/public/get_time`;
    const { body } = await fetchJson<{ result?: number }>(url, TIMEOUT_MS);
    return body.result ? Math.max(1, Math.round(performance.now() - start)) : null;
  } catch (error) {
    console.info(`${host} did not give the time:`, String(error));
    return null;
  }
}
