import type { CrashEvent } from './filterCrashEvent';

type ErrorHandler = (error: Error, isFatal?: boolean) => void;

declare const ErrorUtils: {
  getGlobalHandler(): ErrorHandler;
  setGlobalHandler(handler: ErrorHandler): void;
};

/** Tells of failures that nobody caught, before the app does with them what it did. */
export function watchCrashes(report: (event: CrashEvent) => void): void {
  const handle = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    report({ error });
    handle(error, isFatal);
  });
}
