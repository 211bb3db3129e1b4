import type { Push } from './Push.types';

declare global {
  interface Window {
    /** Replaces a phone's push service in browser flows. */
    pushStandIn?: Push;
  }
}

// Only builds that use one exchange host for everything, as tests do, look for a stand-in
export const openPush = (_projectId: string): Push | null =>
  (process.env.EXPO_PUBLIC_EXCHANGE_HOST && window.pushStandIn) || null;
