/*
 * Turns an order request into a checked order record. `newOrder` first checks the direction,
 * trigger and post-only fields, then takes the price from `limitPriceOf` and the size from
 * `sizeOf`. Each of them throws on bad input, so a record exists only if all checks passed. The
 * account isn't looked at here, neither its funds nor its positions.
 */
import { BigNumber } from 'bignumber.js';
import type { JsonRpcErrorData } from '../../src/api-client/types/errors.ts';
import type { InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import type { OrderRecord, OrderSpecification, OrderTrigger } from '../../src/api-client/types/orders.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { Markets } from '../markets/Markets.ts';
import { optionPrice } from '../markets/optionPrice.ts';
import { isInCoins } from '../markets/Prices.ts';
import { tickAt } from '../markets/steps.ts';

const YEAR = 365 * 24 * 3600 * 1000;
const MAX_IMPLIED_VOLATILITY = 499;
const TRIGGERS: readonly OrderTrigger[] = ['index_price', 'mark_price', 'last_price'];

export const isTriggerType = (type: string) => /^(stop|take|trailing)_/.test(type);
/**
 * `market_limit` ends in "limit" too, but is treated as having no price of its own.
 */
export const hasLimitPrice = (type: string) => type.endsWith('limit') && type !== 'market_limit';

/**
 * Decimal arithmetic matters here: with plain numbers, 0.3 % 0.1 is 0.09999999999999998 instead of
 * 0.
 */
const isMultiple = (value: number, step: number) => new BigNumber(value).mod(step).isZero();
/** For prices out of range, the API nests the reason in another record. */
const invalid = (param: string, reason: string | { reason: string }) =>
  new ExchangeError(-32602, 'Invalid params', { param, reason } as JsonRpcErrorData);

export function findInstrument(markets: Markets, name: string): InstrumentRecord {
  const instrument = markets.instruments.get(name);
  if (!instrument) throw new ExchangeError(13020, 'not_found', 'instrument');
  if (!instrument.is_active) throw new ExchangeError(11031, 'other_error orderbook_disabled');
  return instrument;
}

/** Only combos can have prices of 0 or below. */
export const isTriggerPrice = ({ kind }: InstrumentRecord, price = Number.NaN) =>
  Number.isFinite(price) && (price > 0 || kind.endsWith('combo'));

/** Amount and contracts of an order that specifies either of them. */
export function sizeOf(instrument: InstrumentRecord, size: { amount?: number; contracts?: number }) {
  const contractSize = instrument.contract_size ?? 1;
  // If both are given, `amount` wins and the contracts are derived from it again. 5 contracts of
  // size 10 make an amount of 50.
  const amount = size.amount || new BigNumber(size.contracts ?? 0).times(contractSize).toNumber();
  // An order with neither field has amount 0 and is refused here. The negated form catches NaN as
  // well.
  if (!(amount > 0 && isMultiple(amount, instrument.min_trade_amount))) {
    throw invalid('amount', 'must be a multiple of the minimum order size');
  }
  return { amount, contracts: new BigNumber(amount).div(contractSize).toNumber() };
}

/** The limit price in the instrument's unit. `advanced` prices are given in US dollars or as implied volatility. */
export function limitPriceOf(
  markets: Markets,
  instrument: InstrumentRecord,
  given: Pick<OrderSpecification, 'price' | 'advanced'>,
  now: number,
): number {
  const { price, advanced } = given;
  const isCombo = instrument.kind.endsWith('combo');
  if (typeof price !== 'number' || !Number.isFinite(price)) throw invalid('price', 'required');
  if (price <= 0 && !isCombo) throw invalid('price', { reason: 'value too low' });
  if (!advanced) {
    // The tick is looked up for this price, as it can differ between price levels.
    if (!isMultiple(price, tickAt(instrument, price))) throw invalid('price', 'must conform to tick size');
    return price;
  }
  if (instrument.kind !== 'option') throw invalid('advanced', 'only for options');
  if (advanced === 'implv' && price > MAX_IMPLIED_VOLATILITY) throw invalid('price', 'invalid iv price');
  const { underlying_price: forward = 1, index_price } = markets.tickers.of(instrument.instrument_name);
  // Implied volatility comes in percent, so 60 becomes 0.6. The time left is a fraction of a
  // 365-day year: 73 days are 0.2.
  const dollars =
    advanced === 'usd'
      ? price
      : optionPrice({
          forward,
          strike: instrument.strike ?? 0,
          years: (instrument.expiration_timestamp - now) / YEAR,
          volatility: price / 100,
          isCall: instrument.option_type === 'call',
        }).price;
  // Options priced in coins need the dollars converted: 500 dollars at an index of 100000 are
  // 0.005. Prices from volatility are divided by the same forward that they were computed with.
  const own = isInCoins(instrument) ? dollars / (advanced === 'usd' ? index_price : forward) : dollars;
  const tick = tickAt(instrument, own);
  // Converted prices are rounded to the nearest tick instead of refused, and raised to at least
  // one tick so that they can't become 0. With a tick of 0.0005, 0.00523 becomes 0.005 and 0.0001
  // becomes 0.0005.
  return BigNumber.max(new BigNumber(own).div(tick).integerValue().times(tick), tick).toNumber();
}

/** Validates the parameters of an order and creates its record, without submitting it. */
export function newOrder(
  markets: Markets,
  instrument: InstrumentRecord,
  spec: OrderSpecification,
  order_id: string,
  now: number,
): OrderRecord {
  const { type, direction, advanced, trigger_price, trigger_offset } = spec;
  if (!['buy', 'sell'].includes(direction)) throw invalid('direction', 'unknown');
  if (spec.trigger && !TRIGGERS.includes(spec.trigger)) throw invalid('trigger', 'unknown');
  const isTrailing = type.startsWith('trailing_');
  if (isTrailing && !(trigger_offset && trigger_offset > 0)) throw invalid('trigger_offset', 'required');
  // Trailing orders may omit the trigger price, as it follows from the offset once a price is
  // known.
  if (isTriggerType(type) && !isTrailing && !isTriggerPrice(instrument, trigger_price)) {
    throw invalid('trigger_price', 'required');
  }
  // Orders without a limit price are always takers
  if (spec.post_only && !hasLimitPrice(type)) throw invalid('post_only', 'only for limit orders');
  // Only an explicit mark price is refused. Without a `trigger`, spot orders get the index price
  // below.
  if (isTriggerType(type) && instrument.kind === 'spot' && spec.trigger === 'mark_price') {
    throw invalid('trigger', 'spot pairs have no mark price');
  }
  // For `advanced` orders, `price` holds the converted price, while the given one is kept under
  // the name of its unit, such as `usd: 500`.
  return {
    order_id,
    instrument_name: instrument.instrument_name,
    direction,
    order_type: type,
    order_state: isTriggerType(type) ? 'untriggered' : 'open',
    price: hasLimitPrice(type) ? limitPriceOf(markets, instrument, spec, now) : 'market_price',
    ...sizeOf(instrument, spec),
    filled_amount: 0,
    average_price: 0,
    time_in_force: spec.time_in_force ?? 'good_til_cancelled',
    post_only: spec.post_only ?? false,
    reduce_only: spec.reduce_only ?? false,
    mmp: spec.mmp ?? false,
    is_liquidation: false,
    ...(spec.display_amount !== undefined && { display_amount: spec.display_amount }),
    ...(advanced && { advanced, [advanced]: spec.price }),
    ...(isTriggerType(type) && {
      trigger: spec.trigger ?? (instrument.kind === 'spot' ? 'index_price' : 'mark_price'),
      trigger_price,
      trigger_offset,
    }),
    creation_timestamp: now,
    last_update_timestamp: now,
  };
}
