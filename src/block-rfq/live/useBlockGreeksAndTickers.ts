/*
 * Gathers the instrument names of every block's hedge and legs, asks for their tickers in one
 * call, and prices each block from that shared map. The blocks and tickers returned together
 * therefore belong to the same update.
 */
import { useMemo } from 'react';
import { type Block, type BlockFigures, calculateBlock } from '../../model/block-rfq/calculateBlock';
import type { ComboTickers } from '../../model/combos/comboTicker';
import { useTransformedTickers } from './useTransformedTickers';

/** Each block with its live figures, and the tickers of all legs and hedges by name. */
export function useBlockGreeksAndTickers<T extends Block>(
  blocks: readonly T[],
  updateInterval?: number,
): { blocks: (T & BlockFigures)[]; transformedTickers: ComboTickers } {
  const names = blocks.flatMap(({ hedge, legs }) => [
    ...(hedge?.instrument_name ? [hedge.instrument_name] : []),
    ...legs.map(({ instrument_name }) => instrument_name),
  ]);
  const transformedTickers = useTransformedTickers(names, updateInterval);
  // `blocks` should keep its identity between renders, or every block is calculated again.
  return useMemo(
    () => ({
      blocks: blocks.map((block) => ({ ...block, ...calculateBlock(block, transformedTickers) })),
      transformedTickers,
    }),
    [blocks, transformedTickers],
  );
}
