import { createContext, type PropsWithChildren, useCallback, useContext, useState, useSyncExternalStore } from 'react';

export const TradeEventEmitterActions = {
  ORDER_BOOK_PRICE_PRESS: 'ORDER_BOOK_PRICE_PRESS',
  ORDER_BOOK_AMOUNT_PRESS: 'ORDER_BOOK_AMOUNT_PRESS',
  ORDER_FORM_ORDER_TYPE_CHANGE: 'ORDER_FORM_ORDER_TYPE_CHANGE',
} as const;

/** The unit in which an order form takes prices: the instrument's own, implied volatility in percent, or dollars. */
export type PriceUnit = 'limit' | 'implv' | 'usd';

const PRICE_UNITS: readonly string[] = ['limit', 'implv', 'usd'] satisfies PriceUnit[];

const isPriceUnit = (orderType: string): orderType is PriceUnit => PRICE_UNITS.includes(orderType);

const MAX_LISTENERS = 30;

/** What each event carries. */
type TradeEvents = {
  /** In the form's `PriceUnit`. */
  ORDER_BOOK_PRICE_PRESS: number;
  /** `amount` is as the book shows it: in contracts for instruments that are traded in them. */
  ORDER_BOOK_AMOUNT_PRESS: { amount: number; price: number };
  /** The option form's order type, which may be a price unit. */
  ORDER_FORM_ORDER_TYPE_CHANGE: { orderType: string };
};

type Listener<Name extends keyof TradeEvents> = (payload: TradeEvents[Name]) => void;

/** Connects the order book and the order form of one trade tab, which don't know each other. */
export class TradeEventEmitter {
  private readonly listeners = new Map<keyof TradeEvents, Set<Listener<never>>>();
  /** Undefined until the form has reported one. An order book that mounts later reads it here. */
  priceUnit: PriceUnit | undefined;

  /** Returns a function that removes the listener. */
  on<Name extends keyof TradeEvents>(name: Name, listener: Listener<Name>): () => void {
    const listeners = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, listeners.add(listener));
    if (listeners.size > MAX_LISTENERS) console.warn(`${listeners.size} listeners for ${name}: are they ever removed?`);
    return () => void listeners.delete(listener);
  }

  emit<Name extends keyof TradeEvents>(name: Name, payload: TradeEvents[Name]): void {
    if (name === TradeEventEmitterActions.ORDER_FORM_ORDER_TYPE_CHANGE) {
      const { orderType } = payload as TradeEvents['ORDER_FORM_ORDER_TYPE_CHANGE'];
      if (isPriceUnit(orderType)) this.priceUnit = orderType;
    }
    for (const listener of [...(this.listeners.get(name) ?? [])]) (listener as Listener<Name>)(payload);
  }
}

export const EventEmitterContext = createContext<TradeEventEmitter | null>(null);

export function EventEmitterProvider({ children }: PropsWithChildren) {
  const [emitter] = useState(() => new TradeEventEmitter());
  return <EventEmitterContext value={emitter}>{children}</EventEmitterContext>;
}

export function useEventEmitter(): TradeEventEmitter {
  const emitter = useContext(EventEmitterContext);
  if (!emitter) throw new Error('useEventEmitter must be used within a EventEmitterProvider');
  return emitter;
}

/** The unit in which the order form takes prices; undefined until the form has reported one. */
export function usePriceUnit(): PriceUnit | undefined {
  const emitter = useEventEmitter();
  const subscribe = useCallback(
    (listener: () => void) => emitter.on(TradeEventEmitterActions.ORDER_FORM_ORDER_TYPE_CHANGE, listener),
    [emitter],
  );
  return useSyncExternalStore(subscribe, () => emitter.priceUnit);
}
