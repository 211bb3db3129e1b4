import { isNetworkFailure } from '../network/isNetworkFailure';

export type CrashEvent = { message?: string; error?: { message?: string } };

/** What a dropped or failed connection leaves in failures. It says nothing about the app. */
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

/** The event, when it is worth a report. */
export function filterCrashEvent<Event extends CrashEvent>(event: Event): Event | null {
  if (CONNECTION_NOISE_TEXTS.some((text) => event.message?.includes(text))) return null;
  if (event.error && isNetworkFailure(event.error)) return null;
  return event;
}
