import type { SocketConnection } from '../Connections.ts';
import type { Exchange } from '../Exchange.ts';
import type { ExchangeLoop } from '../ExchangeLoop.ts';
import type { Fault } from '../Faults.ts';

/** Which connections of the app are meant; both when left out. */
type Which = { connection?: 'main' | 'public' };

/** What goes wrong between the app and the exchange. */
export function faultActions({ connections, faults, markets }: Exchange, loop: ExchangeLoop) {
  const connectionsOf = ({ connection }: Which): SocketConnection[] =>
    [...connections.open].filter(({ isMain }) => !connection || isMain === (connection === 'main'));

  return {
    addFault(fault: Fault): void {
      faults.add(fault);
    },
    /** Ends the faults of a method, or with no method everything that stands in the way of a usual day. */
    clearFaults({ method }: { method?: string } = {}): void {
      faults.clear(method);
      if (method) return;
      loop.driveTickers(0);
      markets.time.freeze(false);
    },
    /** Cuts connections as a lost network does. */
    dropConnections(which: Which = {}): void {
      for (const connection of connectionsOf(which)) connection.cut();
    },
    /** Closes connections with a reason such as "logout", "session_drop" or "over_limit". */
    closeConnections({ reason, ...which }: Which & { reason: string }): void {
      for (const connection of connectionsOf(which)) connection.close(reason);
    },
    /** Refuses new connections, or takes them again. */
    refuseConnections({ isRefusing = true }: { isRefusing?: boolean } = {}): void {
      faults.isRefusingConnections = isRefusing;
    },
    /** Sends a frame as it is; one that nobody can read when left out. */
    sendFrame({ text = '{"jsonrpc": "2.0", "meth', ...which }: Which & { text?: string } = {}): void {
      for (const connection of connectionsOf(which)) connection.send(text);
    },
    /** Answers the app's question for the server's status. */
    answerProbe(probe: { status: number; body?: unknown }): void {
      faults.probe = probe;
    },
  };
}
