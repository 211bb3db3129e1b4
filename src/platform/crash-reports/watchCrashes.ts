import type { CrashEvent } from './filterCrashEvent';

type ErrorHandler = (error: Error, isFatal?: boolean) => void;

type RejectionTracking = { allRejections: boolean; onUnhandled: (id: number, reason: unknown) => void };

declare const ErrorUtils: {
  getGlobalHandler(): ErrorHandler;
  setGlobalHandler(handler: ErrorHandler): void;
};

declare const HermesInternal: { enablePromiseRejectionTracker?: (options: RejectionTracking) => void } | undefined;

const LONGEST_REPORT_MS = 2000;

/** Reports uncaught errors before the default handler gets them. */
export function watchCrashes(report: (event: CrashEvent) => Promise<void>): void {
  const handle = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    const reported = report({ error });
    if (__DEV__ || !isFatal) return handle(error, isFatal);
    // The default handler closes the app after a fatal error, so it has to wait for the report
    const pause = new Promise((resolve) => setTimeout(resolve, LONGEST_REPORT_MS));
    void Promise.race([reported, pause]).finally(() => handle(error, isFatal));
  });

  // Development builds already report unhandled rejections themselves
  if (__DEV__) return;
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, reason) => void report(reason instanceof Error ? { error: reason } : { message: String(reason) }),
  });
}
