import { useMemo } from 'react';
import { useTicker } from '../../live/useTicker';
import { type Block, getSignedLegs } from '../../model/block-rfq/calculateBlock';
import { type BlockRfqHedgeValues, calculateHedgeValues } from '../../model/block-rfq/hedgeValues';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import { useTransformedTickers } from './useTransformedTickers';

const UPDATE_INTERVAL = { updateInterval: 1000 };

/** The hedge that offsets the structure's delta, computed from live prices. */
export function useCalculateHedgeValues({
  legs,
  hedgeLegInstrumentName,
  totalAmount,
}: {
  /** Their ratios or amounts, signed or not, are multiplied by the total amount if there is one. */
  legs: Block['legs'];
  hedgeLegInstrumentName: string;
  totalAmount?: number;
}): BlockRfqHedgeValues {
  const hedgeTicker = useTicker(hedgeLegInstrumentName, UPDATE_INTERVAL);
  const signedLegs = useMemo(() => {
    const scaled = legs.map(({ instrument_name, direction, ratio, amount }) => ({
      instrument_name,
      direction,
      amount: floatMultiply(Math.abs(ratio ?? amount ?? 0), totalAmount || 1),
    }));
    return getSignedLegs({ legs: scaled });
  }, [legs, totalAmount]);
  // Without a hedge, the legs' prices aren't needed
  const tickers = useTransformedTickers(
    hedgeLegInstrumentName ? signedLegs.map(({ instrument_name }) => instrument_name) : [],
  );
  return useMemo(
    () => calculateHedgeValues(signedLegs, hedgeLegInstrumentName, tickers, hedgeTicker),
    [signedLegs, hedgeLegInstrumentName, tickers, hedgeTicker],
  );
}
