type TimeAnswer = { result?: number };

/** The response time of a server in whole ms, at least 1. Null if the exchange doesn't respond. */
export async function getLatency(host: string, isInsecure = false): Promise<number | null> {
  const start = performance.now();
  try {
    const response = await fetch(`${isInsecure ? 'http' : 'https'}://${host}/api/v2/public/get_time`);
    const { result }: TimeAnswer = await response.json();
    return result ? Math.max(1, Math.round(performance.now() - start)) : null;
  } catch (error) {
    console.info(`${host} did not give the time:`, String(error));
    return null;
  }
}
