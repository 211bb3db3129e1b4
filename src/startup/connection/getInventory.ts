/*
 * Builds the inventory in two stages: currencies and index names are requested together, then the
 * instruments. fetchInstruments can also be called by itself to refresh just the list. The same
 * hidden-currency flag drives both filters, so currencies and instruments stay consistent. If one
 * request fails or the instrument list is empty, the whole load rejects and no partial inventory
 * is returned.
 */
import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import type { InstrumentRecord } from '../../api-client/types/instruments';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import type { Inventory } from '../../store/inventory/inventorySlice';

const isHidden = (currency: string) => !!getCurrencySettings(currency).hidden;

/** Loads all listed instruments, or only those whose currencies the app shows. */
export async function fetchInstruments(
  client: ZolvantClient,
  filterHiddenCurrencies: boolean,
): Promise<InstrumentRecord[]> {
  const instruments = await client.getInstruments({ currency: 'any' });
  // It would empty every list, order form and RFQ on screen
  if (instruments.length === 0) throw new Error('The exchange lists no instruments');
  // One hidden side is enough to drop an instrument, whether base or quote. With the flag off,
  // everything passes.
  return instruments.filter(
    ({ base_currency, quote_currency }) =>
      !filterHiddenCurrencies || !(isHidden(base_currency) || isHidden(quote_currency)),
  );
}

/** Loads currencies, instruments and price indexes. */
export async function getInventory(client: ZolvantClient, filterHiddenCurrencies: boolean): Promise<Inventory> {
  const [allCurrencies, indexes] = await Promise.all([
    client.getCurrencies(),
    client.getIndexPriceNames({ extended: true }),
  ]);
  const instruments = await fetchInstruments(client, filterHiddenCurrencies);
  const namesOf = (records: typeof indexes) => records.map(({ name }) => name);
  return {
    allCurrencies,
    currencies: allCurrencies.filter(({ currency }) => {
      // Archived currencies are left out whatever the flag says, hidden ones only when it is set.
      // allCurrencies above keeps both kinds.
      return !getCurrencySettings(currency).archived && !(filterHiddenCurrencies && isHidden(currency));
    }),
    instruments,
    indexPriceNames: namesOf(indexes),
    comboIndexNames: {
      futures: namesOf(indexes.filter((index) => index.future_combo_creation_enabled)),
      options: namesOf(indexes.filter((index) => index.option_combo_creation_enabled)),
    },
  };
}
