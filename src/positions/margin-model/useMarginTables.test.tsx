/*
 * Tests the hook in an app where a local function answers `private/change_margin_model`. It
 * records the parameters of each request and returns made-up pools, or throws for the model in
 * `refused`. The tests change the active model, the connection or the login through `app`, then
 * look at the requests made and the tables that result.
 */
import { act, renderHook } from '@testing-library/react';
import type { MarginModel } from '../../api-client/types/account';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument, summary } from '../../store/testing/records';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { useMarginTables } from './useMarginTables';

/**
 * The maintenance rate is half the initial one, so 0.125 appears as 12.50% and 6.25%.
 */
const state = (initial_margin_rate: number, available_balance: number) => ({
  initial_margin_rate,
  maintenance_margin_rate: initial_margin_rate / 2,
  available_balance,
});
/**
 * A cross model has one pool and a segregated one has four. The old and new rates differ, so
 * 12.50% in a table shows that it was read from `old_state`, and 50.00% from `new_state`.
 */
const poolsUnder = (model: MarginModel) =>
  (model.startsWith('cross') ? ['cross'] : ['usdc', 'eth', 'btc', 'sol']).map((currency) => ({
    currency,
    old_state: state(0.125, 1234.5),
    new_state: state(0.5, 2),
  }));

let refused: MarginModel | undefined;
let asked: object[];
let app: ReturnType<typeof createTestApp>;

const useModel = (margin_model: MarginModel) =>
  act(async () => void app.store.dispatch(userActions.updatePortfolio(summary('BTC', { margin_model }))));
const setConnected = (isConnected: boolean) =>
  act(async () => void app.store.dispatch(inventoryActions.setConnectionState(isConnected)));

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  refused = undefined;
  asked = [];
  const compare = (params: { margin_model: MarginModel }) => {
    asked.push(params);
    if (params.margin_model === refused) throw { code: 10028, message: 'too_many_requests' };
    return poolsUnder(params.margin_model);
  };
  app = createTestApp({ 'private/change_margin_model': compare });
  await app.logIn();
  await setConnected(true);
  // None of these settles in SOL, and the expected segregated table has no column for the `sol`
  // pool.
  const names = ['BTC-PERPETUAL', 'ETH-PERPETUAL', 'BTC_USDC-PERPETUAL'];
  const instruments = names.map((name) => instrument(name));
  act(() => void app.store.dispatch(inventoryActions.updateInstrumentsList(instruments)));
});
afterEach(() => jest.restoreAllMocks());

test('the other models are compared one after the other, which gives the figures of the active one as well', async () => {
  const { result } = renderHook(useMarginTables, app);
  // No active model is known yet, so there is nothing to compare with.
  expect(asked).toEqual([]);
  await useModel('cross_pm');
  expect(asked).toEqual(
    ['cross_sm', 'segregated_sm', 'segregated_pm'].map((margin_model) => ({ margin_model, dry_run: true })),
  );
  expect(result.current.tables).toMatchObject({
    cross_pm: {
      headerData: ['Type:', 'CROSS'],
      rowsData: [
        ['IM:', '12.50%'],
        ['MM:', '6.25%'],
        ['Avail. Bal.:', '$1,234.50'],
      ],
    },
    cross_sm: { headerData: ['Type:', 'CROSS'] },
    segregated_sm: {
      headerData: ['Type:', 'BTC', 'ETH', 'USDC'],
      rowsData: [
        ['IM:', '50.00%', '50.00%', '50.00%'],
        expect.anything(),
        ['Avail. Bal.:', '2.0000', '2.0000', '2.00'],
      ],
    },
    segregated_pm: {},
  });
});

// With `cross_pm` active, only the answer for `cross_sm` has the same pools. Its refusal therefore
// costs two of the four tables.
test('a refused comparison leaves out its model, and the active one if no other answer includes it, until the next load', async () => {
  refused = 'cross_sm';
  const { result } = renderHook(useMarginTables, app);
  await useModel('cross_pm');
  expect(Object.keys(result.current.tables ?? {})).toEqual(['segregated_sm', 'segregated_pm']);

  refused = undefined;
  // Going offline and back turns the hook's live flag off and on, which starts the next load.
  await setConnected(false);
  await setConnected(true);
  expect(Object.keys(result.current.tables ?? {})).toHaveLength(4);
});

test('the figures disappear when the account changes', async () => {
  const { result } = renderHook(useMarginTables, app);
  await useModel('segregated_sm');
  expect(Object.keys(result.current.tables ?? {})).toHaveLength(4);
  await app.logIn(6);
  expect(result.current.tables).toBeUndefined();
});
