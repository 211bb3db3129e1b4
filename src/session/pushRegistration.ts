let latest: Promise<unknown> = Promise.resolve();

/**
 * The registration for push notifications in progress. A logout waits for it: a device registered after its removal
 * would keep getting the user's notifications.
 */
export const pushRegistration = {
  start: (registration: Promise<unknown>): void => {
    latest = registration.catch(() => {});
  },
  settled: (): Promise<unknown> => latest,
};
