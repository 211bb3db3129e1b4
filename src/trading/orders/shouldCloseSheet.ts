import { withTimeout } from '../../live/withTimeout';
import type { Outcome } from '../../session/actions/Action';

const ANSWER_TIMEOUT_MS = 3_000;

/** After these the sheet stays open, so that the user can retry with the same figures. */
const KEEPS_SHEET: ReadonlySet<Outcome<unknown>['status'] | undefined> = new Set(['refused', 'notSent', 'cancelled']);

/**
 * Whether a sheet or screen closes after it has sent a request. Keep it busy until this resolves. When the answer takes
 * too long, it closes too, and the request goes on without it.
 */
export async function shouldCloseSheet(outcome: Promise<Outcome<unknown>>): Promise<boolean> {
  let status: Outcome<unknown>['status'] | undefined;
  const end = outcome.then((answered) => {
    status = answered.status;
  });
  await withTimeout(ANSWER_TIMEOUT_MS, end);
  return !KEEPS_SHEET.has(status);
}
