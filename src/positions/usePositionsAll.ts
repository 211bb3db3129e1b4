/*
 * Joins the selected positions from the store with live tickers, instrument records and
 * liquidation ratios, and has `getTableData` turn them into rows. The selection gives the names,
 * and the names decide which records are read and which live figures are requested. The rows are
 * built in one memo, so they stay the same objects until one of its inputs changes.
 */
import { useMemo } from 'react';
import { useAppSelector, useAppStore } from '../store/hooks';
import { instrumentsSelector } from '../store/selectors/inventorySelectors';
import { estimatedLiquidationRatioMapSelector, positionsSelector } from '../store/selectors/userSelectors';
import type { ComposedPosition } from './ComposedPosition';
import { type Grouping, getTableData } from './model/getTableData';
import { toLiveTickerEntry } from './model/liveTickerEntry';
import { type PositionSelection, selectPositions } from './model/selectPositions';
import { useLiveFigures } from './model/useLiveFigures';

/**
 * A constant, so that the table gets the same object each time there are no ratios.
 */
const NO_RATIOS = {};

/** The selected positions at live prices, in display order. */
export function usePositionsAll({
  groupRows = false,
  alternativeGroupingOrder = false,
  ...selection
}: PositionSelection & Partial<Grouping>): { positions: ComposedPosition[]; positionsCount: number } {
  // Gives access to the ratios without subscribing to them. A ratio going from 1.2 to 1.3 leaves
  // its entry in `ratioSides` at `true`; going on to 0.9 turns it into `false`.
  const store = useAppStore();
  const selected = useAppSelector((state) => selectPositions(positionsSelector(state), selection));
  const names = selected.map(({ instrument_name }) => instrument_name);
  const records = useAppSelector((state) => names.map((name) => instrumentsSelector(state)[name]));
  // The ratios change with every price, so new ones are read only with the next figures. One that appears, disappears
  // or moves to the other side of the price shows at once
  const ratioSides = useAppSelector((state) =>
    Object.entries(estimatedLiquidationRatioMapSelector(state)).map(([index, ratio]) => `${index} ${ratio > 1}`),
  );
  const { tickers, expirationTicks } = useLiveFigures(names);

  return useMemo(() => {
    // An entry depends on the position's size as well as the ticker. A position whose ticker
    // hasn't arrived gets no entry but is still passed on in `positions`.
    const tickersData = selected.flatMap(({ instrument_name: name, size }) => {
      const ticker = tickers[name];
      return ticker ? [[name, toLiveTickerEntry(ticker, size)] as const] : [];
    });
    const positions = getTableData({
      positions: selected,
      tickersData: Object.fromEntries(tickersData),
      expirationTicksData: expirationTicks,
      instruments: Object.fromEntries(records.flatMap((record) => (record ? [[record.instrument_name, record]] : []))),
      estimatedLiquidationRatioMap: ratioSides.length
        ? estimatedLiquidationRatioMapSelector(store.getState())
        : NO_RATIOS,
      groupRows,
      alternativeGroupingOrder,
    });
    // The count is that of the selection, not of the rows that `getTableData` returns, which may
    // be grouped.
    return { positions, positionsCount: selected.length };
  }, [selected, records, tickers, expirationTicks, ratioSides, store, groupRows, alternativeGroupingOrder]);
}
