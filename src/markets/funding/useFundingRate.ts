import { useEffectEvent, useLayoutEffect } from 'react';
import type { FundingChartRecord } from '../../api-client/methods/market';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import type { LineChartPoint } from '../../trading/chart/types';

/** The time ranges for which the exchange has charts. */
export const FUNDING_RATE_RANGE = { RANGE_8H: '8h', RANGE_24H: '24h', RANGE_1M: '1m' } as const;
export type FundingRateRange = (typeof FUNDING_RATE_RANGE)[keyof typeof FUNDING_RATE_RANGE];

/** Rates are in percent. */
type FundingRate = {
  indexPriceData: readonly LineChartPoint[];
  interestRateData: readonly LineChartPoint[];
  /** Average of the last eight hours */
  interest8h?: number;
  currentInterest?: number;
};

const NOTHING: FundingRate = { indexPriceData: [], interestRateData: [] };

const toPercent = (fraction: number) => floatMultiply(fraction, 100);

function readRecord({ data, interest_8h, current_interest }: FundingChartRecord): FundingRate {
  const toPoints = (read: (entry: FundingChartRecord['data'][number]) => number) =>
    data.map((entry) => ({ label: String(entry.timestamp), value: read(entry) }));
  return {
    indexPriceData: toPoints(({ index_price }) => index_price),
    interestRateData: toPoints((entry) => toPercent(entry.interest_8h)),
    interest8h: toPercent(interest_8h),
    currentInterest: toPercent(current_interest),
  };
}

/**
 * The funding rates of a perpetual, fetched whenever the screen gains the focus and for each new instrument or range.
 * `onFetched` receives the new index prices.
 */
export function useFundingRate(
  instrumentName: string | undefined,
  length: FundingRateRange,
  onFetched?: (indexPriceData: readonly LineChartPoint[]) => void,
) {
  const { value: rate, reload } = useLoaded(
    async (client) => {
      if (!instrumentName) return NOTHING;
      return readRecord(await client.getFundingChartData({ instrument_name: instrumentName, length }));
    },
    [instrumentName, length],
    // The chart stays while another range loads
    { failure: 'The funding rates were not loaded', belongsTo: [instrumentName] },
  );

  useIsomorphicEffect(() => void reload(), [reload]);

  const showFetched = useEffectEvent((fetched: FundingRate) => onFetched?.(fetched.indexPriceData));
  useLayoutEffect(() => {
    if (rate) showFetched(rate);
  }, [rate]);

  return { ...(rate ?? NOTHING), getFundingData: reload };
}
