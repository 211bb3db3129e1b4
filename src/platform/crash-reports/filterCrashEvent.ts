import { isNetworkFailure } from '../network/isNetworkFailure';

export type CrashEvent = { message?: string; error?: { message?: string } };

/** Texts of errors caused by a lost connection, which say nothing about the app. */
export const CONNECTION_NOISE_TEXTS = [
  'Stream end encountered',
  'heartbeat close',
  'disconnect() called',
  'Network request failed',
  'waitingRequest timeout',
  'Software caused connection abort',
  'Socket is not connected',
  'JSON Parse error:',
];

/** Returns the event if it is worth reporting. */
export function filterCrashEvent<Event extends CrashEvent>(event: Event): Event | null {
  if (CONNECTION_NOISE_TEXTS.some((text) => event.message?.includes(text))) return null;
  if (event.error && isNetworkFailure(event.error)) return null;
  return event;
}
