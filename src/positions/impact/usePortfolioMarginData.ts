import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';

type Options = { currency: string; isCrossCollateralEnabled: boolean | undefined };

/** The exchange's margin simulation for the account's positions; loaded once for each sheet that shows it. */
export function usePortfolioMarginData({ currency, isCrossCollateralEnabled }: Options) {
  const pool = isCrossCollateralEnabled ? 'CROSS' : currency;
  const { value, reload } = useLoaded((client) => client.pmeSimulate({ currency: pool }), [pool], {
    failure: 'The portfolio impact was not loaded',
    isPrivate: true,
  });
  const isPoolKnown = isCrossCollateralEnabled !== undefined;
  useIsomorphicEffect(() => {
    if (isPoolKnown) void reload();
  }, [isPoolKnown, reload]);
  return value;
}
