import type { Kind, OrderAdvanced } from './enums.ts';
import type { Direction } from './instruments.ts';

// Times are milliseconds since the epoch. Amounts are in the instrument's amount unit unless a field says otherwise.

export type OrderType =
  | 'limit'
  | 'market'
  | 'market_limit'
  | 'stop_limit'
  | 'stop_market'
  | 'take_limit'
  | 'take_market'
  | 'trailing_stop'
  | 'trailing_take'
  | 'one_triggers_other'
  | 'one_cancels_other'
  | 'one_triggers_one_cancels_other'
  | 'liquidation';

export type TimeInForce = 'good_til_cancelled' | 'good_til_day' | 'fill_or_kill' | 'immediate_or_cancel';

/** The price that triggers an order. */
export type OrderTrigger = 'index_price' | 'mark_price' | 'last_price';

export type OrderRecord = {
  order_id: string;
  instrument_name: string;
  direction: Direction;
  order_type: OrderType;
  /** The type with which the order was placed, if it differs. */
  original_order_type?: OrderType;
  /** One of `OrderState`; a detail may follow after ":", as in rejected:amount_too_small. */
  order_state: string;
  price: number | 'market_price';
  amount: number;
  contracts?: number;
  filled_amount?: number;
  average_price?: number;
  /** Visible amount of an iceberg order. Missing or 0 for all others. */
  display_amount?: number;
  time_in_force?: TimeInForce;
  post_only?: boolean;
  reduce_only?: boolean;
  /** Market-maker protection. */
  mmp?: boolean;
  is_liquidation?: boolean;
  advanced?: OrderAdvanced;
  /** In percent. The price of an order whose `advanced` is "implv". */
  implv?: number;
  /** The price of an order whose `advanced` is "usd". */
  usd?: number;
  trigger?: OrderTrigger;
  trigger_price?: number;
  trigger_offset?: number;
  creation_timestamp: number;
  /** Equals `creation_timestamp` in the first report of an order. */
  last_update_timestamp: number;
  /** The order was edited; with `auto_replaced`, by the exchange. */
  replaced?: boolean;
  auto_replaced?: boolean;
  /** On a primary order: the orders that its fill triggers. */
  oto_order_ids?: string[];
  is_secondary_oto?: boolean;
  is_primary_otoco?: boolean;
  oco_ref?: string;
  /** Missing while a secondary order is queued. */
  primary_order_id?: string;
  trigger_fill_condition?: string;
  /** The trigger order that created this one. */
  trigger_order_id?: string;
  /** Added by the orders screen to its copies. */
  initial_margin?: number;
  /** Added by the orders screen to the legs that it derives from a combo order. */
  combo_order_id?: string;
};

export type TriggerOrderHistoryEntry = Pick<
  OrderRecord,
  | 'instrument_name'
  | 'direction'
  | 'order_type'
  | 'order_state'
  | 'price'
  | 'amount'
  | 'trigger'
  | 'trigger_price'
  | 'trigger_offset'
  | 'last_update_timestamp'
  | 'trigger_order_id'
> &
  Partial<OrderRecord> & { timestamp: number };

/** Parameters of a new order. */
export type OrderSpecification = {
  instrument_name: string;
  direction: Direction;
  type: OrderType;
  amount?: number;
  contracts?: number;
  price?: number;
  time_in_force?: TimeInForce;
  post_only?: boolean;
  reduce_only?: boolean;
  mmp?: boolean;
  display_amount?: number;
  advanced?: OrderAdvanced;
  trigger?: OrderTrigger;
  trigger_price?: number;
  trigger_offset?: number;
  trigger_fill_condition?: string;
  linked_order_type?: OrderType;
  otoco_config?: LinkedOrderSpecification[];
  label?: string;
};

/** An order placed together with another one for the same instrument. */
export type LinkedOrderSpecification = Omit<
  OrderSpecification,
  'instrument_name' | 'trigger_fill_condition' | 'linked_order_type' | 'otoco_config'
>;

/** An order in a form, whose direction is added when the user presses Buy or Sell. */
export type OrderSpec = Omit<OrderSpecification, 'direction'> & Partial<Pick<OrderSpecification, 'direction'>>;

/** Parameters to edit an order. `trigger_offset` or `trigger_price` changes the trigger of a trigger order. */
export type OrderEdit = {
  order_id: string;
  amount?: number;
  contracts?: number;
  price?: number;
  advanced?: OrderAdvanced;
  display_amount?: number;
  trigger_price?: number;
  trigger_offset?: number;
  post_only?: boolean;
  reduce_only?: boolean;
};

/** A position. With `size` 0, it has been closed. */
export type PositionRecord = {
  instrument_name: string;
  kind: Kind;
  /** "zero" comes with closed positions. */
  direction: Direction | 'zero';
  size: number;
  /** Size in the base currency, for linear futures. */
  size_currency?: number;
  average_price: number;
  average_price_usd?: number;
  mark_price: number;
  index_price: number;
  floating_profit_loss: number;
  realized_profit_loss: number;
  total_profit_loss: number;
  realized_funding?: number;
  interest_value?: number;
  initial_margin: number;
  maintenance_margin: number;
  delta: number;
  gamma?: number;
  theta?: number;
  vega?: number;
};

/** A fill of one of the user's orders. */
export type UserTradeRecord = {
  trade_id: string;
  trade_seq?: number;
  order_id?: string;
  instrument_name: string;
  direction: Direction | 'zero';
  price: number;
  amount: number;
  contracts?: number;
  /** Percent. */
  iv?: number;
  index_price: number;
  underlying_price?: number;
  fee: number;
  fee_currency?: string;
  timestamp: number;
  /** "T" if the user was the taker, otherwise they were the maker. */
  liquidity: string;
  /** State of the order after the fill. */
  state: string;
} & Partial<Pick<OrderRecord, 'order_type' | 'advanced' | 'reduce_only' | 'post_only' | 'mmp'>>;

/** A public trade. */
export type PublicTradeRecord = {
  trade_id: string;
  trade_seq: number;
  instrument_name: string;
  timestamp: number;
  price: number;
  amount: number;
  direction: Direction;
  iv?: number;
  index_price?: number;
  mark_price?: number;
  liquidation?: string;
  /** Only for trades of a combo, a block trade or a block RFQ. */
  combo_trade_id?: string | number;
  block_trade_id?: string | number;
  block_rfq_id?: number;
};

/** Data of "user.changes." channels. */
export type UserChangesRecord = {
  orders: OrderRecord[];
  trades: UserTradeRecord[];
  positions: PositionRecord[];
};
