import type { SocketConnection } from '../Connections.ts';
import type { Exchange } from '../Exchange.ts';
import type { ExchangeLoop } from '../ExchangeLoop.ts';
import type { Fault } from '../Faults.ts';

/** One of the app's two connections; by default, both. */
type Which = { connection?: 'main' | 'public' };

/** Faults between the app and the exchange. */
export function faultActions({ connections, faults, markets }: Exchange, loop: ExchangeLoop) {
  const connectionsOf = ({ connection }: Which): SocketConnection[] =>
    [...connections.open].filter(({ isMain }) => !connection || isMain === (connection === 'main'));

  return {
    addFault(fault: Fault): void {
      faults.add(fault);
    },
    /** Removes the faults of a method. Without one, removes all faults, a market freeze and a ticker load as well. */
    clearFaults({ method }: { method?: string } = {}): void {
      faults.clear(method);
      if (method) return;
      loop.driveTickers(0);
      markets.time.freeze(false);
    },
    /** Drops connections without a closing handshake, like a network failure. */
    dropConnections(which: Which = {}): void {
      for (const connection of connectionsOf(which)) connection.cut();
    },
    /** Closes connections with a reason such as "logout", "session_drop" or "over_limit". */
    closeConnections({ reason, ...which }: Which & { reason: string }): void {
      for (const connection of connectionsOf(which)) connection.close(reason);
    },
    /** Refuses new connections, or accepts them again. */
    refuseConnections({ isRefusing = true }: { isRefusing?: boolean } = {}): void {
      faults.isRefusingConnections = isRefusing;
    },
    /** Sends a raw frame; by default, broken JSON. */
    sendFrame({ text = '{"jsonrpc": "2.0", "meth', ...which }: Which & { text?: string } = {}): void {
      for (const connection of connectionsOf(which)) connection.send(text);
    },
    /** Overrides the answer to the app's server status check. */
    answerProbe(probe: { status: number; body?: unknown }): void {
      faults.probe = probe;
    },
  };
}
