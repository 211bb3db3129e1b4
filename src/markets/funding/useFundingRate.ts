import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { describeError } from '../../api-client/connection/apiErrors.ts';
import type { FundingChartRecord } from '../../api-client/methods/market.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { floatMultiply } from '../../model/numbers/decimalArithmetic.ts';
import type { LineChartPoint } from '../../trading/chart/types';

/** The stretches of time that the exchange charts. */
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
 * The funding of a perpetual, fetched whenever the screen gains the focus and for every other instrument or range.
 * A failed fetch leaves what there is of the instrument. `onFetched` receives the new index prices.
 */
export function useFundingRate(
  instrumentName: string | undefined,
  length: FundingRateRange,
  onFetched?: (indexPriceData: readonly LineChartPoint[]) => void,
) {
  const client = useZolvantClient();
  const wanted = useMemo(() => ({ client, instrumentName, length }), [client, instrumentName, length]);
  const latest = useRef({ wanted, onFetched, asked: 0, answered: 0 });
  useLayoutEffect(() => {
    Object.assign(latest.current, { wanted, onFetched });
  });
  const [fetched, setFetched] = useState({ client, instrumentName, rate: NOTHING });

  const getFundingData = useCallback(async () => {
    if (!wanted.instrumentName) return;
    const request = ++latest.current.asked;
    try {
      const params = { instrument_name: wanted.instrumentName, length: wanted.length };
      const rate = readRecord(await wanted.client.getFundingChartData(params));
      // Another choice was made meanwhile, or a later request was quicker
      if (latest.current.wanted !== wanted || latest.current.answered > request) return;
      latest.current.answered = request;
      setFetched({ ...wanted, rate });
      latest.current.onFetched?.(rate.indexPriceData);
    } catch (error) {
      console.error('The funding rates were not loaded:', describeError(error));
    }
  }, [wanted]);

  useIsomorphicEffect(() => {
    void getFundingData();
  }, [getFundingData]);

  const isOfInstrument = fetched.client === client && fetched.instrumentName === instrumentName;
  return { ...(isOfInstrument ? fetched.rate : NOTHING), getFundingData };
}
