/*
 * Adds up the figures of the filtered live positions and puts the account's balance and projected
 * margins beside them. The positions come from `useFilteredPositions` and the balances from the
 * portfolio in the store, so balances cover the whole currency, whatever kind or expiry is chosen.
 */
import { useMemo } from 'react';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { useAppSelector } from '../store/hooks';
import { portfolioSelector } from '../store/selectors/orderSelectors';
import type { ComposedPosition } from './ComposedPosition';
import type { PositionFilter } from './PositionFilter';
import { useFilteredPositions } from './useFilteredPositions';

/**
 * The names of the numeric fields. `-?` makes the keys required, as optional ones would add
 * `undefined` to the union of names.
 */
type Figure = {
  [Name in keyof ComposedPosition]-?: ComposedPosition[Name] extends number | undefined ? Name : never;
}[keyof ComposedPosition];

/** The sums over the positions that pass a filter, in its currency. Undefined sums are not known or have no meaning. */
export function usePositionSummaryData({ currency, kind, expiry }: PositionFilter) {
  const positions = useFilteredPositions({ currency, kind, expiry });
  const portfolio = useAppSelector(portfolioSelector);
  return useMemo(() => {
    // Without a portfolio the figure is unknown and stays undefined. A portfolio that has no entry
    // for the currency gives 0.
    const ofCurrency = (field: 'available_funds' | 'projected_initial_margin' | 'projected_maintenance_margin') =>
      portfolio ? (portfolio[currency]?.[field] ?? 0) : undefined;
    // No positions give undefined rather than 0, while a position that lacks the figure counts as
    // 0 in the sum.
    const sum = (figure: Figure) =>
      positions.length ? positions.reduce((total, position) => total + (position[figure] ?? 0), 0) : undefined;
    // A name that can't be split adds `undefined` to the set as if it were another coin, so beside
    // a BTC position it makes the size 2 and leaves the coin sums undefined.
    const coins = new Set(positions.map((one) => ZolvantTypes.splitInstrument(one.instrument_name)?.base_currency));
    /** For figures in coins, which don't add up for different coins. */
    const sumOfCoin = (figure: Figure) => (coins.size === 1 ? sum(figure) : undefined);
    return {
      availableBalance: ofCurrency('available_funds'),
      imProjected: ofCurrency('projected_initial_margin'),
      mmProjected: ofCurrency('projected_maintenance_margin'),
      /** Of a single position: returns don't add up. */
      roi: positions.length === 1 ? positions[0]?.return_on_investment : undefined,
      rspl: sum('realized_profit_loss'),
      uspl: sum('floating_profit_loss'),
      pnl: sum('total_profit_loss'),
      im: sum('initial_margin'),
      mm: sum('maintenance_margin'),
      delta: sumOfCoin('delta'),
      netDelta: sumOfCoin('net_delta'),
      gamma: sumOfCoin('gamma'),
      theta: sum('theta'),
      vega: sum('vega'),
      rho: sum('rho'),
      amount: sumOfCoin('amount'),
      value: sum('size_crypto'),
    };
  }, [positions, portfolio, currency]);
}
