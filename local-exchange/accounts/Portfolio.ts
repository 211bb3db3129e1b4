/*
 * Keeps the books of one account and derives margins, profits and risk figures from them on
 * request. Fills enter through trade, which updates the position first and then books the money
 * through pay, so that the logged figures reflect the new position. Balances, positions and
 * realized profits are stored, while margins and unrealized profits are recomputed from current
 * market prices and the open orders. The summary of a single currency is the base for the pooled,
 * total and model comparison figures. The current margin model is shared state that scales the
 * margins, so a comparison switches it for a moment.
 */
import { BigNumber } from 'bignumber.js';
import type { AccountSummaryRecord, MarginModel, MarginModelChange } from '../../src/api-client/types/account.ts';
import type { Direction, InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import type { OrderRecord, PositionRecord } from '../../src/api-client/types/orders.ts';
import type { TransactionLogRecord } from '../../src/api-client/types/records.ts';
import { currencies } from '../markets/currencies.ts';
import type { Markets } from '../markets/Markets.ts';
import { isInCoins } from '../markets/Prices.ts';
import { type Booking, TransactionLog } from './TransactionLog.ts';

/** `size` is negative for a short. `cost` is the entry value in the settlement currency, `costUsd` in US dollars. */
type Position = {
  instrument: InstrumentRecord;
  size: BigNumber;
  /**
   * Has the sign of `size` for linear contracts and the opposite sign for inverse ones: a long of
   * 100 dollars entered at 50000 costs -0.002 coins. Value minus cost is therefore the profit in
   * both cases.
   */
  cost: BigNumber;
  /**
   * Adds up each fill at the dollar rate of its own time, so it can't be recomputed from `cost`
   * and today's rate.
   */
  costUsd: BigNumber;
  /**
   * Profit of closed parts before commission. It starts again at zero when a fully closed position
   * is reopened.
   */
  realized: BigNumber;
};

/** Funds or margin that an open order reserves. */
type Reserve = { isSpot: boolean; currency: string; amount: BigNumber };

type Margins = { initial: BigNumber; maintenance: BigNumber };

/**
 * One instance can be shared by all sums and positions because BigNumber operations return new
 * values.
 */
const ZERO = new BigNumber(0);
const FUTURE_MARGIN = { initial: 0.02, maintenance: 0.01 };
const SHORT_OPTION_MARGIN = { initial: 0.15, maintenance: 0.075 };
/**
 * Multiplies the rates above under portfolio margin models, but not the premium that a short
 * option adds.
 */
const PORTFOLIO_MARGIN_SHARE = 0.6;
/** Scenarios of the portfolio simulation: index price moves, and volatility points for each of them. */
const SIMULATED_MOVES = [-0.16, -0.12, -0.08, -0.04, 0, 0.04, 0.08, 0.12, 0.16];
/**
 * They only matter for instruments with greeks; the others get the same result for each of the
 * three values.
 */
const SIMULATED_VOLATILITY_POINTS = [-10, 0, 10];
const RATE = { burst: 100, rate: 20 };

/** Rounds to the eight decimals that the API uses. */
export const toNumber = (value: BigNumber) => value.decimalPlaces(8).toNumber();
const sum = (values: BigNumber[]) => values.reduce((total, value) => total.plus(value), ZERO);
/**
 * Averages of a closed position divide zero by zero, which gives NaN; they are reported as 0.
 */
const finite = (value: BigNumber) => (value.isFinite() ? toNumber(value) : 0);
export const signed = (direction: Direction, amount: number) => new BigNumber(direction === 'buy' ? amount : -amount);

/**
 * Future combos count too. The test decides whether an amount is in US dollars and has to be
 * divided by the price.
 */
const isInverseFuture = (instrument: InstrumentRecord) =>
  instrument.kind !== 'option' && instrument.kind !== 'option_combo' && instrument.quote_currency === 'USD';
const isOption = (instrument: InstrumentRecord) => instrument.kind === 'option' || instrument.kind === 'option_combo';

/** Value of an amount in the settlement currency. Inverse contracts are sized in US dollars and settled in the coin. */
function contractValue(instrument: InstrumentRecord, amount: BigNumber, price: number): BigNumber {
  // The result keeps the sign of the amount: buying gives a positive value, which is what the
  // buyer owes.
  if (!isInverseFuture(instrument)) return amount.times(price);
  // The coin value of a dollar amount falls as the price rises. The minus sign turns this around:
  // 100 dollars are worth -0.002 at 50000 and -0.0016 at 62500, so a long gains 0.0004. A price of
  // zero gives zero instead of a division by zero.
  return price ? amount.div(price).negated() : ZERO;
}

const emptyPosition = (instrument: InstrumentRecord): Position => ({
  instrument,
  size: ZERO,
  cost: ZERO,
  costUsd: ZERO,
  realized: ZERO,
});

/** Currency under which the API lists an instrument's orders and trades. */
export const accountCurrency = (instrument: InstrumentRecord) =>
  instrument.kind === 'spot' ? instrument.base_currency : instrument.settlement_currency;

/**
 * Takes only the three fields it needs, so it works for a currency's summary as well as for the
 * dollar totals of a shared pool. An empty margin balance is replaced by 1 in the divisions, which
 * keeps the rates finite.
 */
function marginState(pool: Pick<AccountSummaryRecord, 'margin_balance' | 'initial_margin' | 'maintenance_margin'>) {
  const { margin_balance, initial_margin, maintenance_margin } = pool;
  return {
    initial_margin_rate: initial_margin / (margin_balance || 1),
    maintenance_margin_rate: maintenance_margin / (margin_balance || 1),
    available_balance: toNumber(new BigNumber(margin_balance).minus(initial_margin)),
  };
}

/** Balances and positions of one account, with margins and profits at current prices. */
export class Portfolio {
  /**
   * Margins are computed from this field at each call, so a change takes effect at once for
   * positions and open orders.
   */
  marginModel: MarginModel = 'segregated_sm';
  private readonly log = new TransactionLog();
  private readonly balances = new Map<string, BigNumber>();
  /**
   * A closed position stays here with size 0, so that its realized profit can still be reported.
   * Code that wants open positions has to check the size.
   */
  readonly positions = new Map<string, Position>();
  /**
   * Realized profit by settlement currency. Unlike the figure in a position, it keeps growing when
   * a position is closed and reopened.
   */
  private readonly realized = new Map<string, BigNumber>();
  /** Credit that can only be spent on fees. */
  private readonly feeBalances = new Map<string, BigNumber>();
  /** Part of the balance that can't be withdrawn yet, such as a deposit that is not cleared. */
  private readonly locked = new Map<string, BigNumber>();
  private readonly markets: Markets;
  /**
   * A function rather than a list, so that each calculation of reserves sees the orders of that
   * moment.
   */
  private readonly openOrders: () => OrderRecord[];

  constructor(markets: Markets, openOrders: () => OrderRecord[]) {
    this.markets = markets;
    this.openOrders = openOrders;
  }

  currencies(): string[] {
    return currencies.map(({ currency }) => currency);
  }

  balanceOf(currency: string): BigNumber {
    return this.balances.get(currency) ?? ZERO;
  }

  /**
   * Changes the balance by `amount` minus the booking's commission, and logs the booking. All balance changes go
   * through here. With `profit_as_cashflow`, `amount` is logged but not paid.
   */
  pay(currency: string, amount: BigNumber.Value, booking: Booking): TransactionLogRecord {
    // Rounded before use, so the balance changes by exactly the cashflow that is logged. The
    // commission is taken off as it was given.
    const cashflow = new BigNumber(amount).decimalPlaces(8);
    // The commission is charged even if the cashflow is not paid: an amount of 5 with a commission
    // of 1 changes the balance by 4, or by -1 with `profit_as_cashflow`.
    const change = (booking.profit_as_cashflow ? ZERO : cashflow).minus(booking.commission ?? 0);
    this.balances.set(currency, this.balanceOf(currency).plus(change));
    // The booking is spread after the defaults and can replace them, such as the side of a fill.
    // The currency comes last, so the record matches the balance that was changed.
    const record = {
      timestamp: this.markets.time.now(),
      side: '-',
      cashflow: cashflow.toNumber(),
      fee_balance: toNumber(this.feeBalanceOf(currency)),
      ...booking,
      currency,
    };
    // The floating part is taken from the positions as they are now, so a caller that changes a
    // position has to do so before it pays.
    return this.log.add(record, change, this.floatingOf(currency));
  }

  /** The transaction log of a currency, newest first. */
  bookings(currency: string): TransactionLogRecord[] {
    return this.log.list(currency, this.balanceOf(currency));
  }

  /** What the open positions add to the balance to give the equity. */
  private floatingOf(currency: string): BigNumber {
    // Positions whose instrument is no longer listed are left out, as they are in the summary.
    const held = [...this.positions.values()].filter(
      ({ instrument, size }) =>
        instrument.settlement_currency === currency &&
        !size.isZero() &&
        this.markets.instruments.has(instrument.instrument_name),
    );
    const gains = held.map(({ instrument, size, cost }) => {
      const value = contractValue(instrument, size, this.markets.prices.mark(instrument.instrument_name));
      // An option's premium has already left the balance, so its full value counts. A future was
      // never paid for, so only its gain over the entry value counts.
      return isOption(instrument) ? value : value.minus(cost);
    });
    return sum(gains);
  }

  feeBalanceOf(currency: string): BigNumber {
    return this.feeBalances.get(currency) ?? ZERO;
  }

  /**
   * Changes the credit without a log entry of its own. Later bookings in the currency show the new
   * amount as `fee_balance`.
   */
  payFeeBalance(currency: string, amount: BigNumber.Value) {
    this.feeBalances.set(currency, this.feeBalanceOf(currency).plus(amount));
  }

  /** Locks part of the balance; a negative amount unlocks it. */
  lock(currency: string, amount: BigNumber) {
    // The balance itself stays the same. The locked part only lowers the funds that can be
    // withdrawn.
    this.locked.set(currency, (this.locked.get(currency) ?? ZERO).plus(amount));
    const type = amount.gt(0) ? 'lock_deposit_balance' : 'unlock_deposit_balance';
    // A payment of zero puts the lock into the transaction log without moving money.
    this.pay(currency, 0, { type, locked_balance_change: amount.toNumber() });
  }

  /** Books a fill. `amount` is negative for a sell. The booking's commission is in the settlement currency. */
  trade(instrument: InstrumentRecord, amount: BigNumber, price: number, booking: Booking) {
    const value = contractValue(instrument, amount, price);
    const name = instrument.instrument_name;
    // Must be read before the position is updated. A fill against the held direction is a close,
    // even if it is large enough to reverse the position.
    const side = `${this.sizeOf(name).times(amount).lt(0) ? 'close' : 'open'} ${amount.gt(0) ? 'buy' : 'sell'}`;
    const traded = {
      side,
      instrument_name: name,
      amount: toNumber(amount.abs()),
      contracts: toNumber(amount.abs().div(instrument.contract_size ?? 1)),
      price: toNumber(new BigNumber(price)),
      mark_price: this.markets.prices.mark(name),
      index_price: this.markets.indexes.price(instrument.price_index),
      commission: 0,
    };
    if (instrument.kind === 'spot') {
      // The two legs spread their parts in opposite order on purpose: here the zero commission of
      // `traded` wins, and in the quote leg the booking's commission does. The fee is thus charged
      // once, in the quote currency.
      this.pay(instrument.base_currency, amount, { ...booking, ...traded });
      this.pay(instrument.quote_currency, value.negated(), { ...traded, ...booking });
      return;
    }
    const currency = instrument.settlement_currency;
    const valueUsd = value.times(this.usdPrice(currency));
    const held = this.positions.get(name);
    // A position with size 0 is treated like a missing one, so a new entry doesn't inherit old
    // costs or profits.
    const position = held?.size.isZero() === false ? held : emptyPosition(instrument);
    const isClosing = position.size.times(amount).lt(0);
    // A fill closes no more than is held; the rest opens a position in the other direction.
    // Selling 3 against a long of 2 closes 2 and opens a short of 1.
    const closed = isClosing ? BigNumber.min(amount.abs(), position.size.abs()) : ZERO;
    const closedPart = isClosing ? closed.div(position.size.abs()) : ZERO;
    // Share of the fill that closes, while `closedPart` is the share of the position that gets
    // closed. The amount is a divisor here and must not be zero.
    const tradedPart = closed.div(amount.abs());
    // With a long of 2 bought at 100 and a sale of 3 at 110 in a linear contract, the value is
    // -330 and the cost 200. The closing two thirds give -(-220 + 200), a profit of 20. The
    // remaining third becomes the new cost of -110.
    const profit = value.times(tradedPart).plus(position.cost.times(closedPart)).negated();
    const opened = new BigNumber(1).minus(tradedPart);
    const kept = new BigNumber(1).minus(closedPart);
    // Replaces the position with a new object. This comes before the payment below, which reads
    // the new size and the new floating profit.
    this.positions.set(name, {
      instrument,
      size: position.size.plus(amount),
      // Unrounded, the numbers would get longer with each trade and slow down thousands of them
      cost: position.cost.times(kept).plus(value.times(opened)).decimalPlaces(20),
      costUsd: position.costUsd.times(kept).plus(valueUsd.times(opened)).decimalPlaces(20),
      realized: position.realized.plus(profit).decimalPlaces(20),
    });
    // Options are counted here too, although their payment below is the full premium and not the
    // profit.
    this.realized.set(currency, (this.realized.get(currency) ?? ZERO).plus(profit));
    // Options are paid for in full when they are traded; futures only settle their realized profit
    this.pay(currency, isOption(instrument) ? value.negated() : profit, {
      ...traded,
      position: toNumber(this.sizeOf(name)),
      ...booking,
    });
  }

  sizeOf(instrumentName: string): BigNumber {
    return this.positions.get(instrumentName)?.size ?? ZERO;
  }

  /**
   * Results are in the settlement currency. A short of 1 option settled in coins at a price of
   * 0.05 needs 0.15 + 0.05 = 0.2 initially, or 0.09 + 0.05 = 0.14 under portfolio margin. A bought
   * option needs nothing, since its loss is limited to the premium paid.
   */
  margins(instrument: InstrumentRecord, size: BigNumber, price: number): Margins {
    const { initial, maintenance } = isOption(instrument) ? SHORT_OPTION_MARGIN : FUTURE_MARGIN;
    const value = this.valueAtRisk(instrument, size, price);
    // A flat discount stands for the hedging that portfolio margin takes into account
    const share = this.marginModel.endsWith('_pm') ? PORTFOLIO_MARGIN_SHARE : 1;
    // A short option owes at least its current price. A negative price, which a combo can have,
    // doesn't reduce the margin.
    const premium = isOption(instrument) && size.lt(0) ? size.abs().times(Math.max(price, 0)) : ZERO;
    return {
      initial: value.times(initial * share).plus(premium),
      maintenance: value.times(maintenance * share).plus(premium),
    };
  }

  private valueAtRisk(instrument: InstrumentRecord, size: BigNumber, price: number): BigNumber {
    const index = this.markets.indexes.price(instrument.price_index);
    if (isOption(instrument)) {
      // One option covers one coin, so the value at risk is 1 if prices are in coins, else the
      // index price.
      return size.lt(0) ? size.abs().times(isInCoins(instrument) ? 1 : index) : ZERO;
    }
    // The price of a future spread is a difference, so the index price gives its size
    return contractValue(instrument, size, instrument.kind === 'future_combo' ? index : price).abs();
  }

  /** What an order would reserve: funds for spot and bought options, else margin for what increases the position. */
  reserve(instrument: InstrumentRecord, direction: Direction, amount: number, price: number) {
    const size = signed(direction, amount);
    if (instrument.kind === 'spot') {
      return direction === 'buy'
        ? { currency: instrument.quote_currency, amount: size.times(price) }
        : { currency: instrument.base_currency, amount: size.abs() };
    }
    const held = this.sizeOf(instrument.instrument_name);
    // The part that only reduces the held position reserves nothing. Buying 5 against a short of 3
    // reserves for 2.
    const closing = held.times(size).lt(0) ? BigNumber.min(held.abs(), size.abs()) : ZERO;
    // The sign is put back because the margin of an option depends on whether the size is short.
    const enlarging = signed(direction, 1).times(size.abs().minus(closing));
    const isPurchase = isOption(instrument) && direction === 'buy';
    return {
      currency: instrument.settlement_currency,
      amount: isPurchase
        ? BigNumber.max(contractValue(instrument, enlarging, price), 0)
        : this.margins(instrument, enlarging, price).initial,
    };
  }

  /**
   * Only the unfilled rest of a resting order with a fixed price reserves something. Reduce-only
   * orders can't enlarge a position and reserve nothing.
   */
  orderMargin(order: OrderRecord): { currency: string; amount: BigNumber } {
    const instrument = this.markets.instruments.get(order.instrument_name);
    const isResting = order.order_state === 'open' && !order.reduce_only;
    if (!instrument || !isResting || order.price === 'market_price') return { currency: '', amount: ZERO };
    const rest = new BigNumber(order.amount).minus(order.filled_amount ?? 0).toNumber();
    return this.reserve(instrument, order.direction, rest, order.price);
  }

  private record({ instrument, size, cost, costUsd, realized }: Position): PositionRecord {
    const ticker = this.markets.tickers.of(instrument.instrument_name);
    // For options too, this is the gain over the premium, not the full value that counts towards
    // equity.
    const floating = contractValue(instrument, size, ticker.mark_price).minus(cost);
    const margins = this.margins(instrument, size, ticker.mark_price);
    const isInverse = isInverseFuture(instrument);
    // An inverse size is in dollars, so dividing by the mark price gives the exposure in coins,
    // which is also the delta.
    const coins = isInverse ? size.div(ticker.mark_price) : size;
    const greek = (name: 'delta' | 'gamma' | 'theta' | 'vega') => toNumber(size.times(ticker.greeks?.[name] ?? 0));
    return {
      instrument_name: instrument.instrument_name,
      kind: instrument.kind,
      direction: size.isZero() ? 'zero' : size.gt(0) ? 'buy' : 'sell',
      size: toNumber(size),
      average_price: finite(isInverse ? size.div(cost).negated() : cost.div(size)),
      mark_price: ticker.mark_price,
      index_price: ticker.index_price,
      floating_profit_loss: toNumber(floating),
      realized_profit_loss: toNumber(realized),
      total_profit_loss: toNumber(floating.plus(realized)),
      initial_margin: toNumber(margins.initial),
      maintenance_margin: toNumber(margins.maintenance),
      ...(isOption(instrument)
        ? {
            average_price_usd: finite(costUsd.div(size)),
            delta: greek('delta'),
            gamma: greek('gamma'),
            theta: greek('theta'),
            vega: greek('vega'),
          }
        : { size_currency: toNumber(coins), delta: toNumber(coins) }),
      ...(ticker.interest_value === undefined ? {} : { interest_value: ticker.interest_value, realized_funding: 0 }),
    };
  }

  openPositions(): PositionRecord[] {
    return [...this.positions.values()].filter(({ size }) => !size.isZero()).map((position) => this.record(position));
  }

  hasPositions(): boolean {
    return [...this.positions.values()].some(({ size }) => !size.isZero());
  }

  /** Positions by instrument name, including closed ones with size 0. */
  positionsOf(names: Iterable<string>): PositionRecord[] {
    // The result follows the order of the names. Names that were never traded are skipped.
    return [...names].flatMap((name) => {
      const position = this.positions.get(name);
      return position ? [this.record(position)] : [];
    });
  }

  private reserves(): Reserve[] {
    return this.openOrders().map((order) => ({
      isSpot: this.markets.instruments.get(order.instrument_name)?.kind === 'spot',
      ...this.orderMargin(order),
    }));
  }

  /** `extra` adds simulated positions, by instrument name. */
  summary(
    currency: string,
    extra: Record<string, BigNumber> = {},
    reserves: Reserve[] = this.reserves(),
  ): AccountSummaryRecord {
    // The set keeps an instrument from counting twice if it is both held and simulated.
    const names = new Set([...this.positions.keys(), ...Object.keys(extra)]);
    const held = [...names].flatMap((name) => {
      const instrument = this.markets.instruments.get(name);
      if (!instrument || instrument.settlement_currency !== currency) return [];
      const size = this.sizeOf(name).plus(extra[name] ?? 0);
      const mark = this.markets.prices.mark(name);
      const value = contractValue(instrument, size, mark);
      // Simulated amounts enter at the mark price, so they change margins and delta but add no
      // unrealized profit.
      const cost = (this.positions.get(name)?.cost ?? ZERO).plus(contractValue(instrument, extra[name] ?? ZERO, mark));
      const coins = isInverseFuture(instrument) ? size.div(mark) : size;
      const delta = isOption(instrument) ? size.times(this.markets.tickers.of(name).greeks?.delta ?? 0) : coins;
      return [{ instrument, value, delta, profit: value.minus(cost), ...this.margins(instrument, size, mark) }];
    });
    const ofOptions = held.filter(({ instrument }) => isOption(instrument));
    const ofFutures = held.filter(({ instrument }) => !isOption(instrument));
    const balance = this.balanceOf(currency);
    const locked = this.locked.get(currency) ?? ZERO;
    const futuresProfit = sum(ofFutures.map(({ profit }) => profit));
    const unrealized = sum(held.map(({ profit }) => profit));
    const realized = this.realized.get(currency) ?? ZERO;
    // Options add their full value to the equity but nothing to the margin balance: they can't
    // serve as margin for other positions.
    const equity = balance.plus(futuresProfit).plus(sum(ofOptions.map(({ value }) => value)));
    const marginBalance = balance.plus(futuresProfit);
    const inOrders = reserves.filter((reserve) => reserve.currency === currency);
    const spotReserve = sum(inOrders.filter(({ isSpot }) => isSpot).map(({ amount }) => amount));
    const projected = {
      initial: sum(held.map(({ initial }) => initial)),
      maintenance: sum(held.map(({ maintenance }) => maintenance)),
    };
    // Spot orders are part of `inOrders` and are taken out again, since they reserve funds and not
    // margin. With 2 for positions, 1 for a futures order and 3 for a spot order, the initial
    // margin is 3; a margin balance of 10 then leaves 4 available. The projected margins leave out
    // orders entirely.
    const initial = projected.initial.plus(sum(inOrders.map(({ amount }) => amount))).minus(spotReserve);
    const available = marginBalance.minus(initial).minus(spotReserve);
    const delta = sum(held.map((position) => position.delta));
    const isPortfolioMargin = this.marginModel.includes('_pm');
    return {
      currency,
      equity: toNumber(equity),
      balance: toNumber(balance),
      available_funds: toNumber(available),
      available_withdrawal_funds: toNumber(BigNumber.min(available, balance).minus(locked)),
      margin_balance: toNumber(marginBalance),
      initial_margin: toNumber(initial),
      maintenance_margin: toNumber(projected.maintenance),
      projected_initial_margin: toNumber(projected.initial),
      projected_maintenance_margin: toNumber(projected.maintenance),
      total_pl: toNumber(unrealized.plus(realized)),
      session_upl: toNumber(unrealized),
      session_rpl: toNumber(realized),
      futures_session_upl: toNumber(futuresProfit),
      delta_total: toNumber(delta),
      fee_balance: toNumber(this.feeBalanceOf(currency)),
      spot_reserve: toNumber(spotReserve),
      locked_balance: toNumber(locked),
      margin_model: this.marginModel,
      portfolio_margining_enabled: isPortfolioMargin,
      cross_collateral_enabled: false,
      estimated_liquidation_ratio_map: this.liquidationRatios(held, marginBalance.minus(projected.maintenance)),
      limits: {
        limits_per_currency: false,
        matching_engine: { cancel_all: RATE, spot: RATE, trading: { total: RATE } },
        non_matching_engine: RATE,
      },
      fees: [],
    };
  }

  /** Profit of each position in every simulated scenario, by instrument name. "CROSS" stands for all currencies. */
  riskVectors(currency: string): Record<string, { standard: number[] }> {
    const held = [...this.positions.values()].filter(
      ({ size, instrument }) => !size.isZero() && ['CROSS', instrument.settlement_currency].includes(currency),
    );
    // Gives 27 numbers: for each price move in turn, one for each volatility value. Consumers
    // depend on this order.
    const vectorOf = ({ instrument, size }: Position) =>
      SIMULATED_MOVES.flatMap((move) =>
        SIMULATED_VOLATILITY_POINTS.map((points) => {
          const { mark_price, index_price, greeks } = this.markets.tickers.of(instrument.instrument_name);
          if (!greeks) {
            // Without greeks the position is valued again at the moved mark price, which also
            // covers the curved profit of inverse contracts.
            const present = contractValue(instrument, size, mark_price);
            return toNumber(contractValue(instrument, size, mark_price * (1 + move)).minus(present));
          }
          const { delta = 0, gamma = 0, vega = 0 } = greeks;
          const distance = index_price * move;
          // Approximates the option's gain from its greeks. With an index of 50000 and a move of
          // 0.08, the distance is 4000: a delta of 0.5 gives 2000, a gamma of 0.00001 gives 80 and
          // a vega of 20 at 10 points gives 200, together 2280. For an option priced in coins that
          // is 0.0456.
          const gain = delta * distance + (gamma * distance ** 2) / 2 + vega * points;
          return toNumber(size.times(isInCoins(instrument) ? gain / index_price : gain));
        }),
      );
    return Object.fromEntries(
      held.map((position) => [position.instrument.instrument_name, { standard: vectorOf(position) }]),
    );
  }

  /** One record for each currency. With cross collateral, the currencies of the pool share their margin. */
  summaries(): AccountSummaryRecord[] {
    // Reserves depend on orders and not on the currency of the summary, so one calculation serves
    // all of them.
    const reserves = this.reserves();
    const summaries = this.currencies().map((currency) => this.summary(currency, {}, reserves));
    // Totals have to come from the summaries before pooling. Pooled records each contain the whole
    // pool, which would then count several times.
    const totals = this.totals(summaries);
    return summaries.map((summary) => ({
      ...summary,
      ...(this.isInPool(summary.currency) && this.pooled(summary.currency, summaries)),
      ...(summary.currency === 'BTC' && totals),
    }));
  }

  /** Margins now and under another model: in US dollars for a cross-collateral one, else for each currency. */
  compareModels(model: MarginModel): MarginModelChange[] {
    // Switches the model only while the summaries are computed, then restores it. This must stay
    // synchronous, or other code could see the wrong model.
    const poolsUnder = (margin_model: MarginModel) => {
      const present = this.marginModel;
      this.marginModel = margin_model;
      // Reserves are not passed in here: they have to be computed under the switched model too.
      const summaries = this.currencies().map((currency) => this.summary(currency));
      this.marginModel = present;
      // Tests the requested model for both states, so that the old and new lists have the same
      // shape and can be matched by position.
      if (!model.startsWith('cross')) return summaries;
      const totals = this.totals(summaries);
      const shared = {
        currency: 'cross',
        margin_balance: totals.total_margin_balance_usd,
        initial_margin: totals.total_initial_margin_usd,
        maintenance_margin: totals.total_maintenance_margin_usd,
      };
      return [shared];
    };
    const before = poolsUnder(this.marginModel);
    return poolsUnder(model).map((after, index) => ({
      currency: after.currency.toLowerCase(),
      old_state: marginState(before[index] ?? after),
      new_state: marginState(after),
    }));
  }

  private isInPool(currency: string): boolean {
    const record = currencies.find((one) => one.currency === currency);
    return this.marginModel.startsWith('cross') && record?.in_cross_collateral_pool === true;
  }

  private pooled(currency: string, summaries: AccountSummaryRecord[]) {
    // Uses the unpooled summaries. With 1 BTC at 50000 and 10 ETH at 2500, the pool holds 75000
    // dollars, shown as 1.5 in the BTC record and 30 in the ETH record.
    const pool = summaries.filter((summary) => this.isInPool(summary.currency));
    const total = (field: 'margin_balance' | 'available_funds' | 'initial_margin' | 'maintenance_margin') =>
      toNumber(
        sum(pool.map((one) => new BigNumber(one[field]).times(this.usdPrice(one.currency)))).div(
          this.usdPrice(currency),
        ),
      );
    return {
      cross_collateral_enabled: true,
      margin_balance: total('margin_balance'),
      available_funds: total('available_funds'),
      initial_margin: total('initial_margin'),
      maintenance_margin: total('maintenance_margin'),
    };
  }

  /** Totals of the account in US dollars, which are sent as part of the BTC record. */
  private totals(summaries: AccountSummaryRecord[]) {
    const total = (field: 'equity' | 'margin_balance' | 'initial_margin' | 'maintenance_margin' | 'delta_total') =>
      sum(summaries.map((summary) => new BigNumber(summary[field]).times(this.usdPrice(summary.currency))))
        .decimalPlaces(2)
        .toNumber();
    return {
      total_equity_usd: total('equity'),
      total_margin_balance_usd: total('margin_balance'),
      total_initial_margin_usd: total('initial_margin'),
      total_maintenance_margin_usd: total('maintenance_margin'),
      total_delta_total_usd: total('delta_total'),
    };
  }

  private usdPrice(currency: string): number {
    // A missing or zero price counts as one dollar, which also keeps the division in `pooled` from
    // failing.
    return this.markets.indexes.price(`${currency.toLowerCase()}_usd`) || 1;
  }

  /** By index: the liquidation price divided by the current price. */
  private liquidationRatios(held: { instrument: InstrumentRecord; delta: BigNumber }[], cushion: BigNumber) {
    const ratios: Record<string, number> = {};
    for (const index of new Set(held.map(({ instrument }) => instrument.price_index))) {
      const ofIndex = held.filter(({ instrument }) => instrument.price_index === index);
      const delta = sum(ofIndex.map((position) => position.delta));
      // Hides the imported function of the same name within this method, and looks at the
      // settlement currency instead.
      const isInCoins = ofIndex.some(({ instrument }) => instrument.settlement_currency === instrument.base_currency);
      // Finds the price factor at which the loss uses up the cushion. In coins, a delta of 4 and a
      // cushion of 1 give 1 / (0.25 + 1) = 0.8, so a fall of 20 percent; a delta of -4 gives about
      // 1.33. In dollars the loss is linear: a delta of 1, a cushion of 10000 and an index of
      // 50000 also give 0.8.
      const ratio = isInCoins
        ? new BigNumber(1).div(cushion.div(delta).plus(1))
        : new BigNumber(1).minus(cushion.div(delta.times(this.markets.indexes.price(index))));
      // A delta of zero gives zero, NaN or an infinite value, and a cushion that no price can use
      // up gives a negative one. Such an index gets no entry.
      if (ratio.gt(0) && ratio.isFinite()) ratios[index] = toNumber(ratio);
    }
    return ratios;
  }
}
