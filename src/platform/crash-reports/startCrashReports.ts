import { type CrashEvent, filterCrashEvent } from './filterCrashEvent';
import { watchCrashes } from './watchCrashes';

let send = async (_event: CrashEvent): Promise<void> => {};

/** Reports a failure that was handled, in the same way as a crash. */
export function reportFailure(failure: CrashEvent): void {
  void send(failure);
}

/**
 * Reports uncaught errors to `address`, an https address with the project's public key before the host and the
 * project's number as its path. Without an address nothing is reported.
 */
export function startCrashReports(address: string): void {
  if (!address) return;
  const [, publicKey, service] = address.match(/^https:\/\/([^@/]+)@(.+)$/) ?? [];
  if (!service) {
    console.warn('Crash reports need a secure address with a public key');
    return;
  }

  send = async (failure) => {
    const event = filterCrashEvent(failure);
    if (!event) return;
    await fetch(`https://${service}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${publicKey}` },
      body: JSON.stringify({ time: Date.now(), message: event.message, error: describe(event.error) }),
    }).then(
      ({ status }) => console.debug('A crash was reported, status', status),
      () => console.debug('A crash could not be reported'),
    );
  };
  watchCrashes(send);
}

function describe(error: CrashEvent['error']) {
  return error instanceof Error ? { name: error.name, message: error.message, stack: error.stack } : error?.message;
}
