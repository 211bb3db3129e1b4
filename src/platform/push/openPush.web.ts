import type { Push } from './Push.types';

declare global {
  interface Window {
    /** A phone's push service, for flows in a browser. */
    pushStandIn?: Push;
  }
}

// Only builds that stand on one exchange for everything, as tests do, look for a stand-in
export const openPush = (_projectId: string): Push | null =>
  (process.env.EXPO_PUBLIC_EXCHANGE_HOST && window.pushStandIn) || null;
