import { describeError } from '../api-client/connection/apiErrors';
import type { Timer } from '../api-client/connection/Timer';

const FIRST_PAUSE_MS = 2_000;
const LONGEST_PAUSE_MS = 60_000;

/**
 * Runs a load and retries it, with growing pauses, until it succeeds or is no longer wanted. Resolves after the first
 * attempt, whatever its result: the app continues without what is missing. A load replaces an earlier one of the same
 * name.
 */
export async function loadWithRetry(
  timer: Timer,
  name: string,
  load: () => Promise<unknown>,
  isWanted: () => boolean,
  failures = 0,
): Promise<void> {
  timer.clear(name);
  try {
    await load();
  } catch (error) {
    if (!isWanted()) return;
    console.error(`${name} failed:`, describeError(error));
    const retry = () => {
      if (isWanted()) void loadWithRetry(timer, name, load, isWanted, failures + 1);
    };
    timer.set(name, 'timeout', retry, Math.min(FIRST_PAUSE_MS * 2 ** failures, LONGEST_PAUSE_MS));
  }
}
