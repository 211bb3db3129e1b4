/*
 * Reports the page's uncaught errors and unhandled rejections, with the thrown object where there
 * is one and as text otherwise.
 */
import type { CrashEvent } from './filterCrashEvent';

export function watchCrashes(report: (event: CrashEvent) => void): void {
  window.addEventListener('error', ({ error, message }) => report(error ? { error } : { message }));
  // `typeof null` is "object" too, so a null reason needs the second check to be reported as text.
  window.addEventListener('unhandledrejection', ({ reason }) =>
    report(typeof reason === 'object' && reason ? { error: reason } : { message: String(reason) }),
  );
}
