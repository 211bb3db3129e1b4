import { createContext, type PropsWithChildren, useContext, useState } from 'react';

export const TradeEventEmitterActions = {
  ORDER_BOOK_PRICE_PRESS: 'ORDER_BOOK_PRICE_PRESS',
  ORDER_BOOK_AMOUNT_PRESS: 'ORDER_BOOK_AMOUNT_PRESS',
  ORDER_FORM_ORDER_TYPE_CHANGE: 'ORDER_FORM_ORDER_TYPE_CHANGE',
} as const;

/** What each event carries. */
type TradeEvents = {
  /** In the unit that the form has asked for: the instrument's own, implied volatility in percent, or dollars. */
  ORDER_BOOK_PRICE_PRESS: number;
  /** `amount` as the book shows it, in contracts for instruments that are counted so. */
  ORDER_BOOK_AMOUNT_PRESS: { amount: number; price: number };
  /** The option form's order type: "limit", "implv" and "usd" say in which unit it wants prices. */
  ORDER_FORM_ORDER_TYPE_CHANGE: { orderType: string };
};

type Listener<Name extends keyof TradeEvents> = (payload: TradeEvents[Name]) => void;

/** Order book and order form of one trade tab talk over it, without knowing each other. */
export class TradeEventEmitter {
  private readonly listeners = new Map<keyof TradeEvents, Set<Listener<never>>>();
  /** The unit that the form wants prices in; unknown until it has said so. A book that opens later reads it here. */
  orderType: string | undefined;

  /** Gives the function that ends the listening. */
  on<Name extends keyof TradeEvents>(name: Name, listener: Listener<Name>): () => void {
    const listeners = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, listeners.add(listener));
    return () => void listeners.delete(listener);
  }

  emit<Name extends keyof TradeEvents>(name: Name, payload: TradeEvents[Name]): void {
    if (name === TradeEventEmitterActions.ORDER_FORM_ORDER_TYPE_CHANGE) {
      this.orderType = (payload as TradeEvents['ORDER_FORM_ORDER_TYPE_CHANGE']).orderType;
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
