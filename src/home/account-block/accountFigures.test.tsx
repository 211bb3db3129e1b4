/*
 * Checks the figures of the account block on two levels. The first test runs the hooks against a
 * test exchange and compares them with figures worked out here from the exchange's own summaries,
 * once per margin model. The others put hand-made records into a store, or straight into a
 * function, and check what comes out at the limits: no funds, negative funds, very high margins
 * and very small greeks.
 */
import { act, render } from '@testing-library/react';
import type { AccountSummaryRecord, MarginModel } from '../../api-client/types/account';
import { useTotalAccountValue } from '../../live/useTotalAccountValue';
import { position, summary } from '../../store/testing/records';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import { useIsCrossCollateral } from '../useIsCrossCollateral';
import { GreeksSummary } from './GreeksSummary';
import { isZeroBalance } from './isZeroBalance';
import { MarginBar } from './MarginBar';
import { useGetCrossCollateralMargins } from './useGetCrossCollateralMargins';
import { useGetMargins } from './useGetMargins';
import { useMultiCurrencyEquityDataFormatted } from './useMultiCurrencyEquityDataFormatted';

const CURRENCIES = ['BTC', 'ETH', 'USDC'];
const MODELS: MarginModel[] = ['segregated_sm', 'segregated_pm', 'cross_sm', 'cross_pm', 'legacy_pm'];

// Also gives the console back its own methods, which the first test replaces.
afterEach(() => jest.restoreAllMocks());

test('total, cards and margins match the exchange in every margin model', async () => {
  for (const method of ['info', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  const exchange = await startTestExchange();
  const app = startApp(exchange, () => ({
    total: useTotalAccountValue(),
    equities: useMultiCurrencyEquityDataFormatted(CURRENCIES),
    ofBtc: useGetMargins('BTC'),
    ofUsdc: useGetMargins('USDC'),
    ofAccount: useGetCrossCollateralMargins(),
    isCross: useIsCrossCollateral(),
  }));
  await until(() => app.status.initialized);
  await app.logIn();
  exchange.control.freeze();

  const indexPrice = async (currency: string) =>
    (await app.client.getIndexPrice({ index_name: `${currency.toLowerCase()}_usd` })).index_price;
  // Works the percentages out with plain arithmetic instead of calling the code under test. A
  // margin of 1.5 on a base of 10 gives 15.
  const shares = (initial = 0, maintenance = 0, base = 0) => ({
    initialMargin: Number(((100 * initial) / base).toFixed(2)),
    maintenanceMargin: Number(((100 * maintenance) / base).toFixed(2)),
  });

  for (const margin_model of MODELS) {
    await act(async () => exchange.control.setMarginModel({ account: 'trader', margin_model }));
    // The store has to hold the new model before the summaries are fetched. Otherwise the hooks
    // could still show the shares of the model before.
    await until(() => app.store.getState().user.portfolio?.USDC?.margin_model === margin_model);
    const { summaries } = await app.client.getAccountSummaries({ extended: true });
    const records = new Map(summaries.map((record) => [record.currency, record]));
    let total = 0;
    // A currency without equity adds nothing, so its index price isn't asked for.
    for (const { currency, equity } of summaries) if (equity) total += equity * (await indexPrice(currency));
    // The hook's total follows in its own time, so the test waits until it is within half a cent.
    // A total that is still missing or 0 doesn't count as arrived.
    await until(() => app.hook.total && Math.abs(app.hook.total - total) < 0.005);

    const marginsOf = (currency: string) => {
      const { initial_margin, maintenance_margin, equity, margin_balance } = records.get(currency) ?? summary('');
      // The three models that end in _pm measure margins against equity, the two others against
      // the margin balance. This has to agree with the choice of base in useGetMargins.
      return shares(initial_margin, maintenance_margin, margin_model.endsWith('_pm') ? equity : margin_balance);
    };
    const btc = records.get('BTC');
    expect(app.hook).toMatchObject({
      equities: Object.fromEntries(CURRENCIES.map((currency) => [currency, { equity: records.get(currency)?.equity }])),
      ofBtc: marginsOf('BTC'),
      ofUsdc: marginsOf('USDC'),
      isCross: margin_model.startsWith('cross'),
    });
    // The account-wide shares are compared only in the two cross models. The legacy model counts
    // as not cross, although it is a _pm model.
    if (app.hook.isCross) {
      const { total_initial_margin_usd, total_maintenance_margin_usd, total_margin_balance_usd } = btc ?? {};
      expect(app.hook.ofAccount).toEqual(
        shares(total_initial_margin_usd, total_maintenance_margin_usd, total_margin_balance_usd),
      );
    }
  }
}, 60_000);

// The first row implies a margin balance of 10 in the default record, as 1.5 reads as 15%. Up to
// 1000% the figure is shown, and 100.001 on 10, just above that, reads as ∞. A margin on negative
// funds reads as ∞ too, although the division gives -100. The last row has portfolio margining, so
// 1 is measured against the equity of 20.
test.each<[Partial<AccountSummaryRecord>, im: string, mm: string]>([
  [{ initial_margin: 1.5, maintenance_margin: 1 }, 'IM15.00%', 'MM10.00%'],
  [{ initial_margin: 15, maintenance_margin: 10.001 }, 'IM150.00%', 'MM100.01%'],
  [{ initial_margin: 100, maintenance_margin: 100.001 }, 'IM1000.00%', 'MM∞'],
  [{ margin_balance: -1, initial_margin: 1 }, 'IM∞', 'MM0.00%'],
  // Positions without any funds behind them
  [{ margin_balance: 0, initial_margin: 1, maintenance_margin: 0.5 }, 'IM∞', 'MM∞'],
  [{ margin_balance: 0 }, 'IM0.00%', 'MM0.00%'],
  [{ portfolio_margining_enabled: true, equity: 20, initial_margin: 1 }, 'IM5.00%', 'MM0.00%'],
])('margins of %j read %s and %s', (fields, im, mm) => {
  const app = createTestApp();
  app.store.dispatch(userActions.updatePortfolio(summary('BTC', fields)));
  const text = (type: 'IM' | 'MM') => render(<MarginBar marginType={type} currency="BTC" />, app).container.textContent;
  expect([text('IM'), text('MM')]).toEqual([im, mm]);
});

// All three amounts must be 0 for the card to go. Fee funds alone keep it, and so does a negative
// equity, which is a debt the user should see.
test.each<[Partial<AccountSummaryRecord>, boolean]>([
  [{ balance: 0, fee_balance: 0, equity: 0 }, true],
  [{ balance: 0, fee_balance: 0, equity: -0.1 }, false],
  [{ balance: 0, fee_balance: 0.5, equity: 0 }, false],
  [{ balance: 1, fee_balance: 0, equity: 0 }, false],
])('a currency with %j has no card: %s', (record, isZero) => {
  expect(isZeroBalance({ BTC: record }, 'BTC')).toBe(isZero);
});

test('greeks of options on cheap coins show as more than 0', () => {
  const app = createTestApp();
  const option = { ...position('XRP_USDC-27DEC30-2d5-C', 1), kind: 'option' as const };
  app.store.dispatch(userActions.updatePositions([{ ...option, vega: 0.0013, theta: -0.002 }]));
  const { container } = render(<GreeksSummary currency="USDC" />, app);
  // Four decimals keep 0.0013 from reading as 0.00, and a greek without a value shows a dash. The
  // pattern is tied to the end only, so the text before Vega isn't checked.
  expect(container.textContent).toMatch(/Vega:0.0013Theta:-0.0020Rho:-$/);
});
