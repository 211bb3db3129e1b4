import { useMemo } from 'react';
import { useTickers } from '../../live/useTickers';
import { type Block, type BlockFigures, type ComboTickers, calculateBlock } from '../../model/block-rfq/calculateBlock';
import { transformTickerResponse } from '../../model/combos/comboTicker';

const UPDATE_INTERVAL_MS = 1000;

/** Each block with its live figures, and the tickers of all legs and hedges by name. */
export function useBlockGreeksAndTickers<T extends Block>(
  blocks: readonly T[],
  updateInterval = UPDATE_INTERVAL_MS,
): { blocks: (T & BlockFigures)[]; transformedTickers: ComboTickers } {
  const names = blocks.flatMap(({ hedge, legs }) => [
    ...(hedge?.instrument_name ? [hedge.instrument_name] : []),
    ...legs.map(({ instrument_name }) => instrument_name),
  ]);
  const tickers = useTickers(names, { updateInterval });
  return useMemo(() => {
    const transformedTickers = Object.fromEntries(
      Object.entries(tickers).map(([name, ticker]) => [name, transformTickerResponse(ticker)]),
    );
    return {
      blocks: blocks.map((block) => ({ ...block, ...calculateBlock(block, transformedTickers) })),
      transformedTickers,
    };
  }, [blocks, tickers]);
}
