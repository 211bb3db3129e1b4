/*
 * Builds complete exchange records for tests from the one or two values that matter to a test.
 * Where a builder takes `fields`, they are spread last and win over the defaults, even if a field
 * is given as undefined. The merge is shallow, so a nested object or list replaces the default as
 * a whole.
 */
import type { AccountSummariesRecord, AccountSummaryRecord } from '../../api-client/types/account';
import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import type { BrokerTradeRecord } from '../../api-client/types/brokers';
import type { InstrumentRecord } from '../../api-client/types/instruments';
import type { OrderRecord, PositionRecord } from '../../api-client/types/orders';
import { getTimestampFromExpiryString } from '../../model/instruments/expiryCodes';
import { parseStrike } from '../../model/instruments/strikes';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';

// Records of the exchange, with the fields that the store reads.

/** Derives kind, currencies, expiry and strike from the name. */
export function instrument(name: string, fields: Partial<InstrumentRecord> = {}): InstrumentRecord {
  const parts = ZolvantTypes.splitInstrument(name);
  // Stops the test here instead of letting a record full of undefined fields reach the store.
  if (!parts) throw new Error('An instrument needs a name');
  return {
    instrument_name: name,
    kind: parts.kind,
    base_currency: parts.base_currency,
    quote_currency: parts.quote_currency,
    counter_currency: parts.isLinear || parts.isSpot ? parts.quote_currency : 'USD',
    settlement_currency: parts.settlement_currency,
    settlement_period: 'month',
    price_index: `${parts.base_currency}_usd`.toLowerCase(),
    expiration_timestamp: getTimestampFromExpiryString(parts.expiration),
    strike: parts.strike === undefined ? undefined : parseStrike(parts.strike),
    option_type: parts.option_type,
    tick_size: 0.5,
    min_trade_amount: 1,
    is_active: true,
    ...fields,
  };
}

/**
 * Defaults to an open limit order, so a trigger order needs its order_type passed, such as
 * stop_limit. Orders meant to coexist need different ids.
 */
export const order = (order_id: string, fields: Partial<OrderRecord> = {}): OrderRecord => ({
  order_id,
  instrument_name: 'BTC-PERPETUAL',
  direction: 'buy',
  order_type: 'limit',
  order_state: 'open',
  price: 50_000,
  amount: 100,
  filled_amount: 0,
  creation_timestamp: 1,
  last_update_timestamp: 1,
  ...fields,
});

/**
 * The sign of the size decides the direction: -5 gives sell with a delta of -5, while 0 counts as
 * buy.
 */
export const position = (instrument_name: string, size: number): PositionRecord => ({
  instrument_name,
  kind: 'future',
  direction: size < 0 ? 'sell' : 'buy',
  size,
  average_price: 50_000,
  mark_price: 50_000,
  index_price: 50_000,
  floating_profit_loss: 0,
  realized_profit_loss: 0,
  total_profit_loss: 0,
  initial_margin: 0.1,
  maintenance_margin: 0.05,
  delta: size,
});

/**
 * Leaves out cross_collateral_enabled, so that crossCollateralEnabledSelector stays undefined
 * unless a test sets it.
 */
export const summary = (currency: string, fields: Partial<AccountSummaryRecord> = {}): AccountSummaryRecord => ({
  currency,
  equity: 10,
  balance: 10,
  available_funds: 10,
  available_withdrawal_funds: 10,
  margin_balance: 10,
  initial_margin: 0,
  maintenance_margin: 0,
  projected_initial_margin: 0,
  projected_maintenance_margin: 0,
  total_pl: 0,
  session_upl: 0,
  session_rpl: 0,
  delta_total: 0,
  margin_model: 'segregated_sm',
  ...fields,
});

/**
 * Names follow from the id: 7 gives the username user7 and the system name user_7. Passing
 * summaries replaces the BTC summary rather than adding to it.
 */
export const account = (id: number, fields: Partial<AccountSummariesRecord> = {}): AccountSummariesRecord => ({
  id,
  username: `user${id}`,
  email: `user${id}@example.com`,
  system_name: `user_${id}`,
  type: 'main',
  creation_timestamp: 1,
  summaries: [summary('BTC')],
  ...fields,
});

/**
 * The user matches account(1).
 */
export const blockTrade = (nonce: number, fields: Partial<BrokerTradeRecord> = {}): BrokerTradeRecord => ({
  timestamp: 1_000,
  nonce,
  role: 'taker',
  user_id: 1,
  username: 'user1',
  state: { value: 'initial' },
  trades: [],
  ...fields,
});

/**
 * Expires just after its creation, but both times lie near the epoch. A test that compares with
 * the current clock has to pass a later expiration_timestamp.
 */
export const blockRfq = (block_rfq_id: number, fields: Partial<BlockRfqRecord> = {}): BlockRfqRecord => ({
  block_rfq_id,
  state: 'open',
  role: 'taker',
  legs: [],
  amount: 1,
  creation_timestamp: 1,
  expiration_timestamp: 2,
  ...fields,
});
