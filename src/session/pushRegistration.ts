let latest: Promise<unknown> = Promise.resolve();

/** A logout waits for it: a device that is registered after its removal would go on getting the user's notifications. */
export const pushRegistration = {
  start: (registration: Promise<unknown>): void => {
    latest = registration.catch(() => {});
  },
  settled: (): Promise<unknown> => latest,
};
