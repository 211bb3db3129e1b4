import type { Exchange } from '../Exchange.ts';
import type { ReceivedRequest } from '../Traffic.ts';

/** The received requests, and notifications of any content. */
export function trafficActions({ traffic, connections }: Exchange) {
  return {
    /** Requests received since the start or the last `forgetRequests`. */
    requests({ method }: { method?: string } = {}): ReceivedRequest[] {
      return traffic.requests.filter((request) => !method || request.method === method);
    },
    forgetRequests(): void {
      traffic.requests = [];
    },
    /** Sends a notification to all subscribers of the channel. */
    notify({ channel, data, type = 'full' }: { channel: string; data: unknown; type?: 'full' | 'partial' }): void {
      connections.broadcast(channel, data, type);
    },
  };
}
