type TimeAnswer = { result?: number };

/** How long the server takes to answer, in whole ms from 1 on; null without an answer of the exchange. */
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
