const TRIES = 3;
const TIMEOUT_MS = 5000;

/** `connectTime` in ms, with decimals; null if no attempt succeeded. */
export type ServerMeasurement = { url: string; connectTime: number | null };
type Measured = ServerMeasurement & { connectTime: number };
export type ServerComparison = { bestResult: Measured; results: Measured[] };

/** Returns the time until a WebSocket opens in ms, or null if it doesn't. */
export function connectOnce(url: string, timeoutMs = TIMEOUT_MS): Promise<number | null> {
  return new Promise((resolve) => {
    const start = performance.now();
    let socket: WebSocket | undefined;
    const settle = (time: number | null) => {
      clearTimeout(timer);
      resolve(time);
      if (!socket) return;
      socket.onopen = socket.onerror = socket.onclose = null;
      try {
        socket.close();
      } catch (error) {
        console.info('A probe of the connection did not close', String(error));
      }
    };
    const timer = setTimeout(() => settle(null), timeoutMs);
    try {
      socket = new WebSocket(url);
      socket.onopen = () => settle(performance.now() - start);
      socket.onerror = () => settle(null);
    } catch {
      settle(null);
    }
  });
}

/** Returns the median of several attempts. */
export async function measureServerConnect(url: string, tries = TRIES): Promise<ServerMeasurement> {
  const times: number[] = [];
  for (let i = 0; i < tries; i++) {
    const time = await connectOnce(url);
    if (time !== null) times.push(time);
  }
  times.sort((a, b) => a - b);
  return { url, connectTime: times[Math.floor(times.length / 2)] ?? null };
}

/** Null if no server could be reached. Of equally fast servers, the last one counts as the best. */
export async function chooseBestServerByWsConnect(urls: string[], tries = TRIES): Promise<ServerComparison | null> {
  const measurements = await Promise.all(urls.map((url) => measureServerConnect(url, tries)));
  const results = measurements.filter((result): result is Measured => result.connectTime !== null);
  const [first, ...others] = results;
  if (!first) return null;
  const bestResult = others.reduce((best, next) => (best.connectTime < next.connectTime ? best : next), first);
  return { bestResult, results };
}

/** How much slower, in ms, the current server is than the best one. Null if it is the best one. */
export function getTimeDifference(
  currentUrl: string,
  results: readonly ServerMeasurement[],
  best: ServerMeasurement | undefined,
): number | null {
  const current = results.find(({ url }) => url === currentUrl);
  if (!best?.connectTime || !current?.connectTime || best.url === currentUrl) return null;
  return current.connectTime - best.connectTime;
}
