/*
 * Builds a table of margins for each selectable model by asking the exchange, in dry runs, what a
 * switch to it would change. The requests go out one at a time, and a failed one leaves the tables
 * of the others intact. The whole set loads again when the active model changes or the user
 * becomes live again.
 */
import { describeError } from '../../api-client/connection/apiErrors';
import type { MarginModel } from '../../api-client/types/account';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';
import { useIsUserLive } from '../../session/useIsUserLive';
import { useAppSelector } from '../../store/hooks';
import { settlementCurrencySymbolsSelector } from '../../store/selectors/inventorySelectors';
import { marginModelSelector } from '../../store/selectors/userSelectors';
import { getMarginTable, type MarginTable } from './getMarginTable';
import { haveSamePools, marginModelsToSelect } from './marginModels';

export type MarginTables = Partial<Record<MarginModel, MarginTable>>;

/** The account's margins under each model. Those of the active model come with the answer for another one. */
export function useMarginTables() {
  const activeModel = useAppSelector(marginModelSelector);
  const isLive = useIsUserLive();
  const currencies = useAppSelector(settlementCurrencySymbolsSelector);

  const { value, isLoading, status, reload } = useLoaded(
    async (client) => {
      if (!activeModel) return undefined;
      const tables: MarginTables = {};
      let failure: unknown;
      for (const margin_model of marginModelsToSelect) {
        if (margin_model === activeModel) continue;
        try {
          const changes = await client.changeMarginModel({ margin_model, dry_run: true });
          tables[margin_model] = getMarginTable(changes, 'new_state', margin_model, currencies);
          // An answer describes the account before and after the switch, so `old_state` can fill
          // the active model's table if the pools match. With `cross_pm` active, that is the
          // answer for `cross_sm`; with `legacy_pm`, no answer matches and the active model gets
          // no table.
          if (haveSamePools(activeModel, margin_model)) {
            tables[activeModel] ??= getMarginTable(changes, 'old_state', margin_model, currencies);
          }
        } catch (error) {
          failure = error;
          console.error(`No figures for ${margin_model}:`, describeError(error));
        }
      }
      // At least three models are asked, so an empty result means that each of them failed, and
      // `failure` holds the last error.
      if (Object.keys(tables).length === 0) throw failure;
      return tables;
    },
    [activeModel, currencies],
    { failure: 'The margin models were not compared', isPrivate: true, belongsTo: [] },
  );

  // A break of the connection leaves gaps, so all of it loads again afterwards
  useIsomorphicEffect(() => {
    if (activeModel && isLive) void reload();
  }, [activeModel, isLive, reload]);

  return { tables: value, isLoading, status, reload };
}
