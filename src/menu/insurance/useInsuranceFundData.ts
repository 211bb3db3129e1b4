/*
 * Loads the records page by page, with the row offset as the cursor from one page to the next.
 */
import type { InsuranceDataEntry } from '../../api-client/types/records';
import { usePages } from '../../live/usePages';

/** The insurance fund's daily balances in one currency, newest first. */
export const useInsuranceFundData = (currency: string, count = 10) =>
  usePages<InsuranceDataEntry, number>(
    async (client, offset = 0) => {
      // A page shorter than count is the last: with count 10, 10 rows at offset 20 lead to 30, and
      // 7 rows end the list.
      const rows = (await client.getInsuranceData({ currency, offset, count })).data ?? [];
      return { rows, next: rows.length < count ? undefined : offset + rows.length };
    },
    [currency, count],
    { failure: 'The history of the insurance fund was not loaded', keyOf: ({ date }) => date },
  );
