import { useMemo } from 'react';
import { useLiveData } from '../../live/useLiveData';
import { usePriceIndexes } from '../../live/usePriceIndexes';
import { floatAdd } from '../../model/numbers/decimalArithmetic';
import { useAppSelector } from '../../store/hooks';
import { currencySymbolsSelector } from '../../store/selectors/inventorySelectors';

/** The volume of the last 24 hours, in units of the currency. */
type VolumeEntry = { currency: string; futures_volume: number; calls_volume: number; puts_volume: number };

type CurrencyVolumes = { futures: number; options: number; futuresUsd: number; optionsUsd: number };

/** In US dollars, except for `futures` and `options` in `perCurrency`. The sums are undefined until they are known. */
export type TradingVolumes = {
  totalVolume?: number;
  futures?: number;
  options?: number;
  perCurrency: Record<string, CurrencyVolumes>;
};

const VOLUMES = { prefix: 'volume.', read: (entries: VolumeEntry[]) => entries, isKeptWhenLost: true };
const CHANNELS = ['trades.basic'];
const INTERVAL_MS = 10_000;
const UNKNOWN: TradingVolumes = { perCurrency: {} };

/** Currencies without a known price count as 0. */
export function sumVolumes(
  currencies: readonly string[],
  entries: readonly VolumeEntry[],
  prices: Record<string, number>,
): TradingVolumes {
  const volumes = { totalVolume: 0, futures: 0, options: 0, perCurrency: {} as TradingVolumes['perCurrency'] };
  for (const currency of currencies) {
    const entry = entries.find((one) => one.currency === currency);
    const price = prices[currency.toLowerCase()] ?? 0;
    const futures = (price && entry?.futures_volume) || 0;
    const options = price && entry ? floatAdd(entry.calls_volume, entry.puts_volume) : 0;
    const row = { futures, options, futuresUsd: futures * price, optionsUsd: options * price };
    volumes.perCurrency[currency] = row;
    volumes.futures += row.futuresUsd;
    volumes.options += row.optionsUsd;
  }
  volumes.totalVolume = volumes.futures + volumes.options;
  return volumes;
}

/** The exchange's trading volume of the last 24 hours. It isn't updated while the screen has no focus. */
export function useTradingVolumes(): TradingVolumes {
  const currencies = useAppSelector(currencySymbolsSelector);
  const entries = useLiveData(VOLUMES, CHANNELS, INTERVAL_MS)['trades.basic'];
  const prices = usePriceIndexes(currencies, INTERVAL_MS);
  return useMemo(() => {
    const isKnown = entries && Object.keys(prices).length > 0;
    return isKnown ? sumVolumes(currencies, entries, prices) : UNKNOWN;
  }, [currencies, entries, prices]);
}
