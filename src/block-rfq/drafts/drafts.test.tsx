/*
 * Covers the life of stored drafts: saving, updating, deleting and reading back damaged data, then
 * the comparison behind the saved state, then the automatic hedge on a card. The hooks run against
 * the real storage module inside a test app, so the expectations reach down to the stored text.
 * Later steps within a test build on the drafts left by earlier ones, which makes their order
 * matter.
 */
import { act, render, renderHook } from '@testing-library/react';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { useEnvironment } from '../../config/EnvironmentContext';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument } from '../../store/testing/records';
import { createTestApp } from '../../testing/createTestApp';
import { BlockRFQDraftCardLegsAutoUpdate } from './BlockRFQDraftCardLegsAutoUpdate';
import { useBlockRfqDraftState } from './useBlockRfqDraftState';
import { useBlockRfqDrafts } from './useBlockRfqDrafts';

const leg = (instrument_name: string, amount: number, direction: 'buy' | 'sell' = 'buy') => ({
  instrument_name,
  amount,
  direction,
  price: 0,
});
const CALL = 'BTC-27JUN25-1-C';
const DEARER_CALL = 'BTC-27JUN25-2-C';
/**
 * Full amounts, as the create screen holds them. Saving turns them into the coefficients 1 and -1.
 */
const spread = [leg(CALL, 10), leg(DEARER_CALL, 10, 'sell')];
const hedge = {
  instrument_name: 'BTC-PERPETUAL',
  direction: 'sell' as const,
  amount: 50,
  price: 9,
  expiry: 'PERPETUAL',
  currencyPair: 'BTC',
};
const draft = {
  currency: 'BTC',
  strategy: 'Option Spread',
  legs: spread,
  totalAmount: 10,
  makers: ['a'],
  isDiscloseIdentity: false,
};

// Storage outlives a single test app, so drafts left by one test would otherwise show up in the
// next.
beforeEach(() => MMKVStorage.clearAll());

test('drafts are kept per network, newest first, and updated ones keep their place', () => {
  const { result } = renderHook(
    () => ({
      ...useBlockRfqDrafts(),
      ofEth: useBlockRfqDrafts({ currencyFilter: 'ETH' }).drafts,
      env: useEnvironment(),
    }),
    createTestApp(),
  );
  const save = (changes = {}) => act(() => void result.current.saveDraft({ ...draft, ...changes }));
  const totals = () => result.current.drafts.map(({ totalAmount }) => totalAmount);

  save();
  // The legs 2 and 6 share the factor 2, so they are stored as 1 and 3 with a total of 2; the
  // total of 10 from the base draft is not used.
  save({ strategy: 'Custom', legs: [leg('ETH-PERPETUAL', 2), leg('BTC-PERPETUAL', 6)] });
  expect(result.current.drafts.map(({ legs }) => legs.map(({ amount }) => amount))).toEqual([
    [1, 3],
    [1, -1],
  ]);
  expect(totals()).toEqual([2, 10]);
  // The second entry is the older one, the option spread that was saved first.
  const [, first] = result.current.drafts;
  save({ draftId: first?.draftId, totalAmount: 20 });
  // No stored draft has this id, so the list stays as it was and nothing is added.
  save({ draftId: 'gone', totalAmount: 30 });
  expect(totals()).toEqual([2, 20]);

  // Three more drafts join the two already there, which reaches the maximum of five.
  for (const totalAmount of [3, 4, 5]) save({ totalAmount });
  expect(result.current.canSaveDrafts).toBe(false);
  act(() => result.current.env.setTestnet(true));
  // The other network has its own storage key, so its list is empty and has room.
  expect([totals(), result.current.canSaveDrafts]).toEqual([[], true]);
  act(() => result.current.env.setTestnet(false));
  act(() => result.current.deleteDraft(first?.draftId ?? ''));
  expect(totals()).toEqual([5, 4, 3, 2]);
});

test('a damaged draft hides no other, and stays stored', () => {
  const key = 'blockRfqDrafts-mainnet';
  const sound = { ...draft, draftId: 'sound' };
  // Each entry fails a different check: not an object, no legs, a leg without a name, a hedge
  // without its fields. The currency filter used below reads the name of each leg, so the third
  // would throw if it got through.
  const damaged = [
    null,
    { draftId: 'a' },
    { ...draft, draftId: 'b', legs: [{ ...spread[0], instrument_name: undefined }, spread[1]] },
    { ...draft, draftId: 'c', hedge: {} },
  ];
  MMKVStorage.setItem(key, JSON.stringify([...damaged, sound]));
  const { result } = renderHook(() => useBlockRfqDrafts({ currencyFilter: 'BTC' }), createTestApp());
  expect(result.current.drafts).toEqual([sound]);
  act(() => void result.current.saveDraft(draft));
  act(() => result.current.deleteDraft('sound'));
  expect(result.current.drafts).toHaveLength(1);
  // The new draft was put at the front and the sound one removed, while the damaged entries went
  // through both writes in their old order.
  expect(JSON.parse(MMKVStorage.getItem(key) ?? '')).toEqual([
    ...result.current.drafts,
    ...JSON.parse(JSON.stringify(damaged)),
  ]);
});

test('stored drafts that cannot be read count as none', () => {
  MMKVStorage.setItem('blockRfqDrafts-mainnet', '{"legs":');
  expect(renderHook(() => useBlockRfqDrafts(), createTestApp()).result.current.drafts).toEqual([]);
});

test('a draft counts as saved until the content of the screen changes', () => {
  const app = createTestApp();
  // The legs carry full amounts here, so the comparison has to convert them just as saving does.
  const screen = { ...draft, validLegs: spread, formattedHedgeLeg: hedge, hedgeMode: 'auto' as const };
  const { result, rerender } = renderHook(
    (changes: object) => {
      const { drafts, saveDraft } = useBlockRfqDrafts();
      return { saveDraft, ...useBlockRfqDraftState({ ...screen, drafts, ...changes }) };
    },
    { ...app, initialProps: {} },
  );
  expect(result.current.isSavedDraft).toBe(false);
  act(() => result.current.setSavedDraftId(result.current.saveDraft(result.current.draftState)));
  // Each call replaces the previous changes instead of adding to them, so every expectation
  // differs from the saved content in its own changes alone.
  const isSavedWith = (changes: object) => {
    rerender(changes);
    return result.current.isSavedDraft;
  };
  expect(isSavedWith({})).toBe(true);
  // A BTC/USDC pair may have been chosen in either currency
  expect(isSavedWith({ currency: 'USDC' })).toBe(true);
  // An automatic hedge is compared with amount and price both set to 1, so moving prices do not
  // make the draft look edited. Its direction still counts.
  expect(isSavedWith({ formattedHedgeLeg: { ...hedge, amount: 60, price: 8 } })).toBe(true);
  expect(isSavedWith({ formattedHedgeLeg: { ...hedge, direction: 'buy' } })).toBe(false);
  expect(isSavedWith({ formattedHedgeLeg: undefined })).toBe(false);
  expect(isSavedWith({ makers: ['b'] })).toBe(false);
  expect(isSavedWith({ totalAmount: 11 })).toBe(false);
  // Restores the saved content first, so that the result below can come only from the change of
  // focus. Regaining it resets the saved id to the draft the screen was opened with, and here
  // there is none.
  rerender({});
  app.setFocus(false);
  app.setFocus(true);
  expect(result.current.isSavedDraft).toBe(false);
});

// The expected 4,000 agrees with taking each option's mark price off its delta: (0.5 - 0.1) -
// (0.25 - 0.05) = 0.2, times the total of 0.2 gives 0.04 BTC, or 4,000 dollars at 100,000. Plain
// deltas would give 5,000. In the second case the first call is missing from the inventory, so no
// hedge is computed although its ticker still arrives.
test.each([
  ['follows the delta of the legs', [CALL, DEARER_CALL], '4,000@$100,000.00'],
  ['is unknown once a leg has expired', [DEARER_CALL], '-'],
])('the automatic hedge of a draft %s', (_, listed, text) => {
  const app = createTestApp();
  const nothing = { currencies: [], allCurrencies: [], indexPriceNames: [] };
  const instruments = [...listed, 'BTC-PERPETUAL'].map((name) =>
    instrument(name, { min_trade_amount: 10, block_trade_tick_size: 0.5 }),
  );
  const comboIndexNames = { futures: [], options: [] };
  app.store.dispatch(inventoryActions.setInventory({ instruments, ...nothing, comboIndexNames }));
  const legs = spread.map(({ amount, ...rest }) => ({ ...rest, ratio: 1 }));
  const { container } = render(<BlockRFQDraftCardLegsAutoUpdate legs={legs} hedge={hedge} totalAmount={0.2} />, app);
  for (const [name, mark_price, delta] of [
    ['BTC-PERPETUAL', 100_000],
    [CALL, 0.1, 0.5],
    [DEARER_CALL, 0.05, 0.25],
  ] as const) {
    app.notify(`incremental_ticker.${name}`, { instrument_name: name, mark_price, greeks: { delta } });
  }
  // The text after the hedge's name holds its amount and price.
  expect(container.textContent?.split('BTC-PERPETUAL')[1]).toBe(text);
});
