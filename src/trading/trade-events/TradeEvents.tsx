import { createContext, type PropsWithChildren, useCallback, useContext, useState, useSyncExternalStore } from 'react';

export const TradeEventEmitterActions = {
  ORDER_BOOK_PRICE_PRESS: 'ORDER_BOOK_PRICE_PRESS',
  ORDER_BOOK_AMOUNT_PRESS: 'ORDER_BOOK_AMOUNT_PRESS',
  ORDER_FORM_ORDER_TYPE_CHANGE: 'ORDER_FORM_ORDER_TYPE_CHANGE',
} as const;

/** In what a form wants prices: the instrument's own unit, implied volatility in percent, or dollars. */
export type PriceUnit = 'limit' | 'implv' | 'usd';

const PRICE_UNITS: readonly string[] = ['limit', 'implv', 'usd'] satisfies PriceUnit[];

const isPriceUnit = (orderType: string): orderType is PriceUnit => PRICE_UNITS.includes(orderType);

const MOST_LISTENERS = 30;

/** What each event carries. */
type TradeEvents = {
  /** In the unit that the form has asked for. */
  ORDER_BOOK_PRICE_PRESS: number;
  /** `amount` as the book shows it, in contracts for instruments that are counted so. */
  ORDER_BOOK_AMOUNT_PRESS: { amount: number; price: number };
  /** The option form's order type, which may name a price unit. */
  ORDER_FORM_ORDER_TYPE_CHANGE: { orderType: string };
};

type Listener<Name extends keyof TradeEvents> = (payload: TradeEvents[Name]) => void;

/** Order book and order form of one trade tab talk over it, without knowing each other. */
export class TradeEventEmitter {
  private readonly listeners = new Map<keyof TradeEvents, Set<Listener<never>>>();
  /** Unknown until the form has named one. A book that opens later reads it here. */
  priceUnit: PriceUnit | undefined;

  /** Gives the function that ends the listening. */
  on<Name extends keyof TradeEvents>(name: Name, listener: Listener<Name>): () => void {
    const listeners = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, listeners.add(listener));
    if (listeners.size > MOST_LISTENERS)
      console.warn(`${listeners.size} listeners wait for ${name}: do they ever end?`);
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

/** The unit that the form beside the caller wants prices in; undefined until it has named one. */
export function usePriceUnit(): PriceUnit | undefined {
  const emitter = useEventEmitter();
  const subscribe = useCallback(
    (listener: () => void) => emitter.on(TradeEventEmitterActions.ORDER_FORM_ORDER_TYPE_CHANGE, listener),
    [emitter],
  );
  return useSyncExternalStore(subscribe, () => emitter.priceUnit);
}
