import { claimReport } from '../../errors/failureReports';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';
import type { ComboLeg } from '../../model/combos/comboNames';
import { getPnlForListRow } from './getPnlForListRow';

/** The profit at each price of the domain, in the currency in which the combo is priced. */
export type ComboPnlData = { domain: readonly number[]; values: readonly number[] };

/** Computed once per array of legs; undefined without legs, and until the tickers have arrived. */
export function useComboPnl(comboLegs: readonly ComboLeg[]): ComboPnlData | undefined {
  const { value, reload } = useLoaded(
    async (client): Promise<ComboPnlData> => {
      const { domain, pnl } = await getPnlForListRow(comboLegs, client).catch((error: unknown) => {
        // No toast: the user didn't ask for the chart, and the rest of the drawer works without it
        void claimReport(error);
        throw error;
      });
      const isKnown = (_: number, index: number) => !Number.isNaN(pnl[index]);
      return { domain: domain.filter(isKnown), values: pnl.filter(isKnown) };
    },
    [comboLegs],
    { failure: 'The profit of a combo was not computed' },
  );

  useIsomorphicEffect(() => {
    if (comboLegs.length > 0) void reload();
  }, [comboLegs, reload]);

  return value;
}
