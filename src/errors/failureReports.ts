import type { JsonRpcError } from '../api-client/types/errors';

/** The text to show for a failed request. Null if there is none, empty if the user has already seen it. */
type ReportText = string | null;

const texts = new WeakMap<object, ReportText | Promise<ReportText>>();
const claimed = new WeakSet<object>();

/**
 * Shows the text of a failed request, unless the code that sent the request claims the report with `claimReport`. Like
 * handling a rejection, that must happen before the current task ends.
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

/** Lets the caller report a failure itself. Resolves with the text that would have been shown. */
export async function claimReport(error: unknown): Promise<ReportText> {
  // The exchange's error may be wrapped in one with a text for the user
  const failure = error instanceof Error && error.cause ? error.cause : error;
  if (typeof failure !== 'object' || failure === null) return null;
  claimed.add(failure);
  return (await texts.get(failure)) ?? null;
}
