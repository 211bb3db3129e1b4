import { describeError } from '../api-client/connection/apiErrors.ts';
import { reportFailure } from '../platform/crash-reports/startCrashReports';

/** For a failure that the app got over and that should not happen: it is logged, and reported as a crash would be. */
export function reportError(what: string, error: unknown): void {
  const message = `${what}: ${describeError(error)}`;
  console.error(message);
  reportFailure({ message });
}
