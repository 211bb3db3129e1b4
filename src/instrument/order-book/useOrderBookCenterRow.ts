import { useState } from 'react';
import { useIndexPrice } from '../../live/useIndexPrice';
import { useTicker } from '../../live/useTicker';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';

export type ArrowDirection = 'up' | 'down';

const UPDATE_INTERVAL_MS = 1000;

function getArrowDirection(
  last: number | undefined,
  reference: number | undefined,
  previous: ArrowDirection | undefined,
): ArrowDirection | undefined {
  if (last === undefined || reference === undefined) return undefined;
  if (last === reference) return previous;
  return last > reference ? 'up' : 'down';
}

/** The direction of the last price change. The first price is compared with the mark price. */
function useArrowDirection(instrument: string): ArrowDirection | undefined {
  const ticker = useTicker(instrument);
  const last = ticker?.last_price;
  const [shown, setShown] = useState<{ last?: number; arrow?: ArrowDirection }>({});
  if (shown.last === last) return shown.arrow;
  const arrow = getArrowDirection(last, shown.last ?? ticker?.mark_price, shown.arrow);
  setShown({ last, arrow });
  return arrow;
}

/** The prices between asks and bids, each undefined until it is known. Only spot pairs have an index price there. */
export function useOrderBookCenterRow({ instrument }: { instrument: string }) {
  const record = useInstrumentObj(instrument);
  const ticker = useTicker(instrument, { updateInterval: UPDATE_INTERVAL_MS });
  const index = record?.isSpot ? record.price_index : '';
  const indexPrice = useIndexPrice({ index }, { updateInterval: UPDATE_INTERVAL_MS });
  return {
    lastPrice: ticker?.last_price,
    markPrice: ticker?.mark_price,
    indexPrice: indexPrice || undefined,
    arrowDirection: useArrowDirection(instrument),
  };
}
