import { describeError } from '../api-client/connection/apiErrors';
import { reportFailure } from '../platform/crash-reports/startCrashReports';

/** Logs an unexpected error that the app has recovered from, and sends it to the crash reports. */
export function reportError(what: string, error: unknown): void {
  const message = `${what}: ${describeError(error)}`;
  console.error(message);
  reportFailure({ message });
}
