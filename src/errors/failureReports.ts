import type { JsonRpcError } from '../api-client/types/errors';

/** What the user is to read about a failed request: null when nothing is known, empty when the user has read it. */
type ReportText = string | null;

const texts = new WeakMap<object, ReportText | Promise<ReportText>>();
const claimed = new WeakSet<object>();

/**
 * Each failure is reported once: by whoever sent the request and claims it, otherwise here. As with an unhandled
 * rejection, the sender has until the end of the present task.
 */
export function reportUnlessClaimed(
  error: JsonRpcError,
  text: ReportText | Promise<ReportText>,
  show: (text: string) => void,
): void {
  texts.set(error, text);
  setTimeout(async () => {
    const known = claimed.has(error) ? null : await text;
    if (known) show(known);
  });
}

/** For whoever reports a failure instead of the app. Resolves what the app would have said. */
export async function claimReport(error: unknown): Promise<ReportText> {
  // an error with a text for the user can stand for the one that the exchange sent
  const failure = error instanceof Error && error.cause ? error.cause : error;
  if (typeof failure !== 'object' || failure === null) return null;
  claimed.add(failure);
  return (await texts.get(failure)) ?? null;
}
