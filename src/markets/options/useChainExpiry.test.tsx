/*
 * Tests which expiry the hook selects as currencies change, time passes and instruments disappear.
 * Each test fills a real store with option names, renders the hook for BTC and then reads the
 * selected code, its options and the number of warning toasts. Time is faked, and the exchange's
 * clock can be set apart from the phone's.
 */
import { act, renderHook } from '@testing-library/react';
import { readExchangeClock } from '../../api-client/client/exchangeClock';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument } from '../../store/testing/records';
import { toastsSelector } from '../../store/toasts/toastsSlice';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { useChainExpiry } from './useChainExpiry';

/** Opens a chain while the exchange lists these expiries. */
async function openChain(codes: Record<string, string[]>) {
  const app = createTestApp();
  const { store } = app;
  // The pair BTC with the code 3JAN30 gives BTC-3JAN30-100-C, a call with strike 100, so each
  // expiry has exactly one option.
  const options = Object.entries(codes).flatMap(([pair, list]) => list.map((code) => `${pair}-${code}-100-C`));
  store.dispatch(inventoryActions.updateInstrumentsList(options.map((name) => instrument(name))));
  const { result, rerender } = renderHook(useChainExpiry, { ...app, initialProps: 'BTC' });
  await passTime(100);
  return {
    // These are functions because `result.current` is replaced on each render; a value copied here
    // would go stale.
    code: () => result.current.code,
    options: () => result.current.options.map(({ instrument_name }) => instrument_name),
    select: (expiry: number) => act(() => result.current.selectExpiry(expiry)),
    remove: (name: string) => act(() => store.dispatch(inventoryActions.removeInstruments([name]))),
    rerender,
    warnings: () => toastsSelector(store.getState()).length,
  };
}

beforeEach(() => {
  // 2 January 2030, 07:00 UTC. Expiries fall at 08:00, so 2JAN30 still has an hour to run while
  // 1JAN30 has passed.
  jest.useFakeTimers({ now: Date.UTC(2030, 0, 2, 7) });
});
afterEach(() => {
  jest.useRealTimers();
});

test("an expiry stays selected in another currency that has it, with that currency's options", async () => {
  const chain = await openChain({
    BTC: ['3JAN30', '4JAN30', '5JAN30'],
    ETH: ['3JAN30', '5JAN30'],
    SOL_USDC: ['4JAN30'],
  });
  expect(chain.code()).toBe('3JAN30');
  chain.select(Date.UTC(2030, 0, 5, 8));
  // No option expires in 2031, so this call must leave the selection on 5JAN30.
  chain.select(Date.UTC(2031, 0, 5, 8));
  expect(chain.options()).toEqual(['BTC-5JAN30-100-C']);
  // Before the exchange has answered for the new currency
  chain.rerender('ETH');
  expect(chain.options()).toEqual(['ETH-5JAN30-100-C']);
  // SOL_USDC has no 5JAN30, so its own 4JAN30 is taken. Changing currency is no reason for a
  // warning.
  chain.rerender('SOL_USDC');
  expect(chain.options()).toEqual(['SOL_USDC-4JAN30-100-C']);
  await passTime(100);
  expect(chain.options()).toEqual(['SOL_USDC-4JAN30-100-C']);
  expect(chain.warnings()).toBe(0);
});

test('an expiry that carries an hour in its name can be selected', async () => {
  const chain = await openChain({ BTC: ['3JAN30', '5JAN30_10'] });
  chain.select(Date.UTC(2030, 0, 5, 8));
  expect(chain.options()).toEqual(['BTC-5JAN30_10-100-C']);
});

test('when the selected expiry has passed, the next one is selected', async () => {
  const chain = await openChain({ BTC: ['1JAN30', '2JAN30', '4JAN30'] });
  expect([chain.code(), chain.warnings()]).toEqual(['2JAN30', 1]);
  // One hour takes the clock from 07:00 to just past 08:00, when 2JAN30 expires. The first warning
  // was for 1JAN30, which had passed before the chain opened.
  await passTime(3_600_000);
  chain.remove('BTC-2JAN30-100-C');
  await passTime(100);
  expect([chain.code(), chain.warnings()]).toEqual(['4JAN30', 2]);
});

test("an expiry that the exchange has removed is replaced, whatever the phone's clock says", async () => {
  const chain = await openChain({ BTC: ['3JAN30', '4JAN30'] });
  // By the clock 3JAN30 still has a day to run, so its removal alone has to cause the change.
  chain.remove('BTC-3JAN30-100-C');
  await passTime(100);
  expect([chain.code(), chain.options(), chain.warnings()]).toEqual(['4JAN30', ['BTC-4JAN30-100-C'], 1]);
});

test('an expiry that has not passed stays selected on a phone whose clock is a day ahead', async () => {
  // The exchange says 1 January, 07:00, a day behind the phone. By its clock 1JAN30 has an hour
  // left; by the phone's it would have passed.
  await readExchangeClock({ getTime: async () => Date.UTC(2030, 0, 1, 7) });
  const chain = await openChain({ BTC: ['1JAN30', '4JAN30'] });
  expect([chain.code(), chain.warnings()]).toEqual(['1JAN30', 0]);
  // Brings the exchange's time back in line with the phone's for the tests that follow.
  await readExchangeClock({ getTime: async () => Date.now() });
});

test('without a later expiry, the passed one stays selected, and the user is told once', async () => {
  const chain = await openChain({ BTC: ['31DEC29', '1JAN30'] });
  // Both expiries have passed, so there is nothing to move on to. The removal changes the list and
  // makes the hook look again, yet the count of warnings must stay at 1.
  chain.remove('BTC-1JAN30-100-C');
  await passTime(100);
  expect([chain.code(), chain.warnings()]).toEqual(['31DEC29', 1]);
});
