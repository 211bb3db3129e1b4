import { AbortablePromise, AbortError } from './AbortablePromise.ts';

/** Never rejects: resolves with the result, "ABORTED" or the error in a record. */
export type SafeAbortable<T> = Promise<T | 'ABORTED' | { error: unknown }> & {
  abort: (reason?: string) => void;
  abortReason?: string;
};

/**
 * Makes a request abortable. Aborting ignores its answer, but doesn't cancel the request itself. The app doesn't use
 * it.
 */
export function safeAbortable<T>(request: Promise<T>): SafeAbortable<T> {
  const inner = AbortablePromise.from(request);
  const settled = inner.then<T | 'ABORTED' | { error: unknown }, 'ABORTED' | { error: unknown }>(
    undefined,
    (error: unknown) => {
      if (!(error instanceof AbortError)) return { error };
      safe.abortReason = inner.abortReason;
      return 'ABORTED';
    },
  );
  const safe: SafeAbortable<T> = Object.assign(settled, { abort: (reason?: string) => inner.abort(reason) });
  return safe;
}
