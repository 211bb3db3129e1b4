import { type BrokerTrade, getBlockTradeIdentifier } from '../BrokerTrade';

/** Which trades were shown to the user, or are to be. */
export type Offers = {
  /** By identifier. None of them comes up again. */
  offered: ReadonlySet<string>;
  /** How many trades there were to decide at the last offer, or fewer once some have gone. None after a sheet was closed. */
  count: number;
  /** The first one is on screen, the others wait for their turn. As they were when they came: that is what is read. */
  queue: readonly BrokerTrade[];
};

export const NO_OFFERS: Offers = { offered: new Set(), count: 0, queue: [] };

/** When there are more trades to decide than before, offers the first new one. Those that came with it stay in the list. */
export function offerTrades({ offered, count, queue }: Offers, trades: readonly BrokerTrade[]): Offers {
  const ids = trades.map(getBlockTradeIdentifier);
  const waiting = queue.filter((trade) => ids.includes(getBlockTradeIdentifier(trade)));
  const next = trades.find((trade) => !offered.has(getBlockTradeIdentifier(trade)));
  if (trades.length <= count || !next) return { offered, count: Math.min(count, trades.length), queue: waiting };
  return { offered: new Set([...offered, ...ids]), count: trades.length, queue: [...waiting, next] };
}

/** The trade's sheet is over, and the trade itself may be gone already. Whatever comes from now on is offered. */
export const closeOffer = (offers: Offers, trade: BrokerTrade): Offers => ({
  ...offers,
  count: 0,
  queue: offers.queue.filter((one) => one !== trade),
});
