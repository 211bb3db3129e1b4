/*
 * Checks the parts of an RFQ request and of an order on it against the markets and the accounts.
 * Each check returns nothing when the input passes and throws an ExchangeError at the first rule
 * that is broken, so the order of the tests decides which reason a caller sees. Legs and hedges
 * share the test of instrument and amount, and orders are compared with the stored RFQ by a key
 * that ignores the order of legs.
 */
import type {
  BlockRfqHedge,
  BlockRfqLeg,
  BlockRfqOrder,
  BlockRfqRecord,
  BlockRfqRequest,
} from '../../src/api-client/types/blockRfq.ts';
import type { InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import { getRfqCurrency } from '../../src/model/block-rfq/instrumentNames.ts';
import { floatAdd, floatModulo, floatMultiply } from '../../src/model/numbers/decimalArithmetic.ts';
import type { Account } from '../accounts/Account.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { Markets } from '../markets/Markets.ts';
import { MAKERS } from './makers.ts';
import { signedLegsOf, structureOf } from './structureOf.ts';

const MIN_ANONYMOUS_MAKERS = 5;
/** Largest distance of a hedge's price from the mark price, as a fraction of it. */
const MAX_HEDGE_DEVIATION = 0.01;

/**
 * Only creates the error; callers have to throw it.
 */
const invalid = (param: string, reason: string) => new ExchangeError(-32602, 'Invalid params', { param, reason });

function checkTrade(markets: Markets, { instrument_name, amount }: { instrument_name: string; amount: number }) {
  const instrument = markets.instruments.get(instrument_name);
  if (!instrument) throw invalid('instrument_name', 'instrument not found');
  // The negated comparison also refuses NaN and a missing amount, which "amount <= 0" would let
  // through.
  if (!(amount > 0) || floatModulo(amount, instrument.min_trade_amount) !== 0) {
    throw invalid('amount', 'must be a multiple of the minimum order size');
  }
  return instrument;
}

/** An amount in the unit of the block minimum, which is the quote currency for linear futures. */
const sizeOf = ({ future_type }: InstrumentRecord, amount: number, price: number): number =>
  future_type === 'linear' ? floatMultiply(amount, price) : amount;

/**
 * Adds up the legs by currency and kind and requires that at least one of these groups, or the
 * hedge, reaches its block minimum. With a minimum of 25, two option legs of 15 in the same
 * currency pass together as 30, while a single one of 15 fails unless another group is large
 * enough.
 */
export function checkLegs(markets: Markets, { legs, hedge }: BlockRfqRequest): void {
  if (!legs?.length) throw invalid('legs', 'must not be empty');
  if (new Set(legs.map(({ instrument_name }) => instrument_name)).size < legs.length) {
    throw invalid('legs', 'instruments must be unique');
  }
  if (new Set(legs.map(({ instrument_name }) => getRfqCurrency(instrument_name))).size > 1) {
    throw invalid('legs', 'must be of one currency');
  }
  const sizes = new Map<string, { size: number; least: number }>();
  for (const leg of legs) {
    const instrument = checkTrade(markets, leg);
    const { kind, base_currency, block_trade_min_trade_amount: least = 0 } = instrument;
    const currency = kind === 'future' ? getRfqCurrency(leg.instrument_name) : base_currency;
    const key = `${currency.toLowerCase()}_${kind}`;
    const size = sizeOf(instrument, leg.amount, markets.prices.mark(leg.instrument_name));
    const others = sizes.get(key);
    // Legs with the same key share one entry, which holds their total size and the lowest of their
    // minimums.
    sizes.set(key, { size: floatAdd(others?.size, size), least: Math.min(others?.least ?? least, least) });
  }
  if (!legs.some(({ direction }) => direction === 'buy')) throw invalid('legs', 'at least one long leg required');
  // The hedge gets a key of its own, so its size is never added to that of future legs.
  if (hedge) {
    const { key, ...hedgeSize } = checkHedge(markets, hedge);
    sizes.set(key, hedgeSize);
  }
  // One sufficient group is enough for the whole RFQ. Otherwise the error lists the minimum of
  // every group, so that the caller can tell what is needed.
  if ([...sizes.values()].some(({ size, least }) => size >= least)) return;
  const minimums = Object.fromEntries([...sizes].map(([key, { least }]) => [key, least]));
  throw new ExchangeError(-32602, 'Invalid params', { reason: 'insufficient amount', minimums });
}

function checkHedge(markets: Markets, hedge: BlockRfqHedge) {
  const instrument = checkTrade(markets, hedge);
  if (instrument.kind !== 'future') throw invalid('hedge', 'must be a future');
  const mark = markets.prices.mark(hedge.instrument_name);
  // With a mark price of 50,000, hedge prices from 49,500 to 50,500 pass, both limits included. A
  // price that is NaN fails the comparison and is refused too.
  if (!(Math.abs(hedge.price - mark) <= mark * MAX_HEDGE_DEVIATION)) throw invalid('hedge', 'price out of range');
  return {
    key: `${instrument.base_currency.toLowerCase()}_hedge`,
    size: sizeOf(instrument, hedge.amount, hedge.price),
    least: instrument.block_trade_min_trade_amount ?? 0,
  };
}

/** An empty list of makers asks all of them. */
export function checkMakers({ makers = [], disclosed }: BlockRfqRequest, account: Account): void {
  if (makers.some((name) => !MAKERS.includes(name))) throw invalid('makers', 'unknown maker');
  if (disclosed && !account.main.rfqIdentity) throw invalid('disclosed', 'no identity');
  // Without disclosure, one to four named makers are refused, while an empty list passes because
  // it stands for all makers.
  if (!disclosed && makers.length > 0 && makers.length < MIN_ANONYMOUS_MAKERS) {
    throw invalid('makers', 'at least 5 makers required');
  }
}

/** Allocations may go to the user's own accounts and to connected clients, and must add up to the RFQ's amount. */
export function checkAllocations(
  { trade_allocations: shares }: BlockRfqRequest,
  amount: number,
  account: Account,
  accounts: readonly Account[],
): void {
  if (!shares) return;
  const isOwn = (id: number | undefined) => accounts.some((one) => one.id === id && one.main === account.main);
  const isClient = (linkId: number) =>
    account.clients.some(({ links }) =>
      links.some((link) => link.client_link_id === linkId && link.state === 'connected'),
    );
  // A share with client_info is looked up among the connected client links only, and its user_id
  // is ignored. Other shares need an account with the same main account.
  const isKnown = shares.every(({ user_id, client_info }) =>
    client_info ? isClient(client_info.client_link_id) : isOwn(user_id),
  );
  if (!isKnown) throw invalid('trade_allocations', 'unknown account');
  const sum = shares.reduce((total, share) => floatAdd(total, share.amount), 0);
  // Testing each share matters because the sum alone would accept 30 and -5 for an amount of 25.
  if (shares.some((share) => !(share.amount > 0)) || sum !== amount) {
    throw invalid('trade_allocations', 'must add up to the amount');
  }
}

/** The smallest tick size among the legs. */
export function priceStepOf(markets: Markets, legs: readonly BlockRfqLeg[]): number {
  const steps = legs.map(({ instrument_name }) => {
    const { block_trade_tick_size, tick_size } = markets.instruments.find(instrument_name);
    return block_trade_tick_size ?? tick_size;
  });
  // Without legs this is Infinity, so callers need at least one leg for a usable step.
  return Math.min(...steps);
}

/** An order repeats the RFQ's amount, legs and hedge, so that a wrong one is not traded by mistake. */
export function checkOrder(markets: Markets, { legs, hedge, amount }: BlockRfqRecord, order: BlockRfqOrder): void {
  if (order.amount !== amount) throw invalid('amount', 'must be that of the RFQ');
  if (structureOf(signedLegsOf(order.legs)) !== structureOf(signedLegsOf(legs))) {
    throw invalid('legs', 'must be those of the RFQ');
  }
  // Every member of the RFQ's hedge must recur with the same value in the order; further members
  // of the order's hedge are ignored. The final test of hedge is needed because "every" is true
  // for the empty object that replaces a missing hedge.
  const isSameHedge = order.hedge
    ? Object.entries(hedge ?? {}).every(([member, value]) => Object(order.hedge)[member] === value) && !!hedge
    : !hedge;
  if (!isSameHedge) throw invalid('hedge', 'must be that of the RFQ');
  const { price } = order;
  // A single leg needs a price above zero. With several legs the price may be zero or negative,
  // since sold legs can be worth more than bought ones.
  if (!Number.isFinite(price) || (legs.length === 1 && price <= 0)) throw invalid('price', 'value too low');
  if (floatModulo(price, priceStepOf(markets, legs)) !== 0) throw invalid('price', 'must conform to tick size');
}
