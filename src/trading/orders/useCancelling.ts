import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { withTimeout } from '../../live/withTimeout';
import type { Outcome } from '../../session/actions/Action';

/** A cancel that goes out later could take away what the user wants to keep by then. */
export const MAX_CANCEL_DELAY_MS = 5_000;

const ANSWER_TIMEOUT_MS = 3_000;

/**
 * For a sheet that cancels something. `onEnd` closes it, after the answer or when that takes too long, but not if the
 * request could not be sent. `cancel` must call `onSent` when the request goes out.
 */
export function useCancelling(
  cancel: (onSent: () => void) => Promise<Outcome<unknown>['status']>,
  onEnd: () => void,
): [press: () => Promise<void>, isBusy: boolean] {
  const [press, isBusy] = useSafeAsyncCallback(async () => {
    let status: Outcome<unknown>['status'] | undefined;
    let end = Promise.resolve();
    const sent = new Promise<void>((onSent) => {
      end = cancel(onSent).then((answered) => {
        status = answered;
      });
    });
    await Promise.race([sent, end]);
    await withTimeout(ANSWER_TIMEOUT_MS, end);
    if (status !== 'notSent') onEnd();
  });
  return [press, isBusy];
}
