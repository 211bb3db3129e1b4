/*
 * Checks how the fund's total in US dollars is built from balances and index prices. The test
 * feeds prices in one at a time through notifications and reads the total after each, so the order
 * of the steps matters.
 */
import { act, renderHook } from '@testing-library/react';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument } from '../../store/testing/records';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { useInsuranceFundBalance } from './useInsuranceFundBalance';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the total follows the prices until all have loaded, and then stays until a refresh', async () => {
  // The handler reads this object at each request, so changing it later changes the next reply.
  // USDC has a balance of 0 and gets no price here, yet the total still settles.
  const balances: Record<string, number> = { BTC: 2, ETH: 10, USDC: 0 };
  const app = createTestApp({
    'public/get_insurance_data': ({ currency }: { currency: string }) => ({
      data: [{ date: 0, bankruptcies: 0, balance: balances[currency] }],
    }),
  });
  const instruments = ['BTC-PERPETUAL', 'ETH-PERPETUAL', 'SOL_USDC-PERPETUAL'].map((name) => instrument(name));
  app.store.dispatch(
    inventoryActions.setInventory({
      instruments,
      currencies: [],
      allCurrencies: [],
      indexPriceNames: [],
      comboIndexNames: { futures: [], options: [] },
    }),
  );
  const { result } = renderHook(() => useInsuranceFundBalance(), app);
  const price = async (coin: string, value: number) => {
    app.notify(`zolvant_price_index.${coin}_usd`, { index_name: `${coin}_usd`, price: value });
    await passTime(1000);
    return result.current.totalBalance;
  };
  await passTime(0);
  expect(result.current.totalBalance).toBeUndefined();
  // 2 BTC * 100,000 = 200,000; ETH has no price yet and adds nothing.
  expect(await price('btc', 100_000)).toBe(200_000);
  expect(await price('btc', 110_000)).toBe(220_000);
  // 2 * 110,000 + 10 * 4,000 = 260,000. From here on the total is fixed, so the next BTC price
  // leaves it alone.
  expect(await price('eth', 4000)).toBe(260_000);
  expect(await price('btc', 90_000)).toBe(260_000);

  balances.BTC = 3;
  await act(() => result.current.onRefreshBalance());
  // The refresh takes the new balance and the latest prices: 3 * 90,000 + 10 * 4,000 = 310,000.
  expect(result.current.totalBalance).toBe(310_000);
});
