import { useCallback } from 'react';
import type { Direction } from '../api-client/types/instruments';
import { logFailure } from '../live/useLoaded';
import { useOwnedState } from '../live/useOwnedState';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';

/** The maintenance margin of the portfolio after a buy and after a sell; null until it has been asked for. */
export type PmMargins = Record<Direction, number | null>;

type Trade =
  | { instruments: Record<string, { amount: number; direction?: Direction }> }
  | { instrument: string; orderAmount: number };

const NOTHING: PmMargins = { buy: null, sell: null };

/** Asks the exchange for the maintenance margin after a trade. Describe the trade as a buy; a sell is its opposite. */
export default function useEstimatedPm() {
  const [pmMargins, { client, hasOwner, get, set }] = useOwnedState<PmMargins>(NOTHING, [], true);

  const refresh = useCallback(
    async (trade: Trade, side: Direction): Promise<void> => {
      const instruments =
        'instruments' in trade ? trade.instruments : { [trade.instrument]: { amount: trade.orderAmount } };
      const currency = ZolvantTypes.splitInstrument(Object.keys(instruments)[0])?.currency;
      if (!currency || !hasOwner) return;
      const signed = Object.entries(instruments).map(([name, { amount, direction = 'buy' }]) => [
        name,
        direction === side ? amount : -amount,
      ]);
      try {
        const { maintenance_margin } = await client.simulatePortfolio({
          add_positions: true,
          currency,
          simulated_positions: Object.fromEntries(signed),
        });
        set({ [side]: maintenance_margin });
      } catch (error) {
        logFailure('The portfolio was not simulated', error);
      }
    },
    [client, hasOwner, set],
  );

  const reset = useCallback((side?: Direction) => set(side ? { ...get(), [side]: null } : NOTHING), [get, set]);
  return { pmMargins, refresh, reset };
}
