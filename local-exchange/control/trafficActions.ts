import type { Exchange } from '../Exchange.ts';
import type { ReceivedRequest } from '../Traffic.ts';

/** What the app sent, and what it is sent. */
export function trafficActions({ traffic, connections }: Exchange) {
  return {
    /** What the app sent since the start or the last `forgetRequests`. */
    requests({ method }: { method?: string } = {}): ReceivedRequest[] {
      return traffic.requests.filter((request) => !method || request.method === method);
    },
    forgetRequests(): void {
      traffic.requests = [];
    },
    /** Sends any notification to all who listen to its channel. */
    notify({ channel, data, type = 'full' }: { channel: string; data: unknown; type?: 'full' | 'partial' }): void {
      connections.broadcast(channel, data, type);
    },
  };
}
