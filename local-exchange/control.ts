import type { Clock } from './exchange.ts';
import type { Markets } from './markets/Markets.ts';
import type { SocketLine, Switchboard } from './Switchboard.ts';
import type { Fault, ReceivedRequest, Traffic } from './Traffic.ts';

type Parts = {
  clock: Clock;
  markets: Markets;
  switchboard: Switchboard;
  traffic: Traffic;
  /** Lets prices and orders move now instead of at the next tick. */
  tick: () => void;
  driveTickers: (perSecond: number) => void;
};

/** Which connections of the app are meant; both when left out. */
type Which = { connection?: 'main' | 'public' };

/**
 * What tests can do to the exchange. Each takes one record, so that the same names and parameters work over HTTP:
 * POST /control/setPrice with {"name": "btc_usd", "price": 90000}.
 */
export function createControl({ clock, markets, switchboard, traffic, tick, driveTickers }: Parts) {
  const state = { isRefusing: false, probe: undefined as { status: number; body?: unknown } | undefined };
  const linesOf = ({ connection }: Which): SocketLine[] =>
    [...switchboard.lines].filter(({ isMain }) => !connection || isMain === (connection === 'main'));

  const actions = {
    /** Moves an index ("btc_usd") or an instrument to a price, from which it walks on. */
    setPrice({ name, price }: { name: string; price: number }): void {
      markets.setPrice(name, price);
      tick();
    },
    /** Stops all prices, books and trades, or lets them go on. */
    freeze({ isFrozen = true }: { isFrozen?: boolean } = {}): void {
      markets.freeze(isFrozen);
    },
    moveClock({ ms }: { ms: number }): void {
      clock.offset += ms;
      tick();
    },
    /** Cuts connections as a lost network does. */
    drop(which: Which = {}): void {
      for (const line of linesOf(which)) line.cut();
    },
    /** Closes connections with a reason such as "logout", "session_drop" or "over_limit". */
    close({ reason, ...which }: Which & { reason: string }): void {
      for (const line of linesOf(which)) line.close(reason);
    },
    /** Refuses new connections, or takes them again. */
    refuse({ isRefusing = true }: { isRefusing?: boolean } = {}): void {
      state.isRefusing = isRefusing;
    },
    addFault(fault: Fault): void {
      traffic.addFault(fault);
    },
    /** Ends the faults of a method, or with no method everything that was switched on here. */
    lift({ method }: { method?: string } = {}): void {
      traffic.liftFaults(method);
      if (method) return;
      state.isRefusing = false;
      state.probe = undefined;
      driveTickers(0);
      markets.freeze(false);
    },
    /** Answers the app's question for the server's status. */
    answerProbe(probe: { status: number; body?: unknown }): void {
      state.probe = probe;
    },
    /** What the app sent since the start or the last `forgetRequests`. */
    requests({ method }: { method?: string } = {}): ReceivedRequest[] {
      return traffic.requests.filter((request) => !method || request.method === method);
    },
    forgetRequests(): void {
      traffic.requests = [];
    },
    /** Sends so many ticker notifications a second, spread over the tickers that are listened to; 0 ends it. */
    driveTickers({ perSecond }: { perSecond: number }): void {
      driveTickers(perSecond);
    },
    /** Sends any notification to all who listen to its channel. */
    notify({ channel, data, type = 'full' }: { channel: string; data: unknown; type?: 'full' | 'partial' }): void {
      switchboard.publish(channel, type, data);
    },
  };
  return { actions, state };
}

export type Control = ReturnType<typeof createControl>['actions'];
