import { useIsomorphicEffect } from '../../../live/useIsomorphicEffect';
import { useLoaded } from '../../../live/useLoaded';
import { useAppSelector } from '../../../store/hooks';
import { currencySymbolsSelector } from '../../../store/selectors/inventorySelectors';

/** Daily withdrawal limits by currency code. Empty until all of them have loaded. */
type WithdrawalLimits = Partial<Record<string, number>>;

const NONE: WithdrawalLimits = {};

export function useWithdrawalLimits() {
  const currencies = useAppSelector(currencySymbolsSelector);
  const {
    value: limits = NONE,
    isLoading,
    reload,
    change,
  } = useLoaded(
    async (client) => {
      const limits: WithdrawalLimits = {};
      for (const currency of currencies) limits[currency] = await client.getDailyWithdrawalLimit({ currency });
      return limits;
    },
    [currencies],
    { failure: 'The withdrawal limits were not loaded', isPrivate: true },
  );

  const isMissing = limits === NONE && currencies.length > 0;
  useIsomorphicEffect(() => {
    if (isMissing) void reload();
  }, [isMissing, reload]);

  return {
    limits,
    reload,
    /** Loads the limits again after a failure. */
    loadMissing: () => {
      if (isMissing && !isLoading) void reload();
    },
    setLimit: (currency: string, limit: number) => {
      change((before) => before && { ...before, [currency]: limit });
      void reload();
    },
  };
}
