import { atMost } from '../../live/atMost';
import type { Outcome } from '../../session/actions/Action';

const LONGEST_WAIT_FOR_ANSWER_MS = 3_000;

/** The user may try again with the same figures. */
const KEEPS_SHEET: ReadonlySet<Outcome<unknown>['status'] | undefined> = new Set(['refused', 'notSent', 'cancelled']);

/**
 * For the sheet or screen that has sent something, and stands still until this resolves: whether it is over. It also is
 * when the answer takes too long, and what was sent then goes on without it.
 */
export async function endsSheet(outcome: Promise<Outcome<unknown>>): Promise<boolean> {
  let status: Outcome<unknown>['status'] | undefined;
  const end = outcome.then((answered) => {
    status = answered.status;
  });
  await atMost(LONGEST_WAIT_FOR_ANSWER_MS, end);
  return !KEEPS_SHEET.has(status);
}
