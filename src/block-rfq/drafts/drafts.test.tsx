import { act, renderHook } from '@testing-library/react';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { useEnvironment } from '../../config/EnvironmentContext';
import { createTestApp } from '../../testing/createTestApp';
import { useBlockRfqDraftState } from './useBlockRfqDraftState';
import { useBlockRfqDrafts } from './useBlockRfqDrafts';

const leg = (instrument_name: string, amount: number, direction: 'buy' | 'sell' = 'buy') => ({
  instrument_name,
  amount,
  direction,
  price: 0,
});
const spread = [leg('BTC-27JUN25-1-C', 10), leg('BTC-27JUN25-2-C', 10, 'sell')];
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
  save({ strategy: 'Custom', legs: [leg('ETH-PERPETUAL', 2), leg('BTC-PERPETUAL', 6)] });
  expect(result.current.drafts.map(({ legs }) => legs.map(({ amount }) => amount))).toEqual([
    [1, 3],
    [1, -1],
  ]);
  expect(totals()).toEqual([2, 10]);
  const [, first] = result.current.drafts;
  save({ draftId: first?.draftId, totalAmount: 20 });
  save({ draftId: 'gone', totalAmount: 30 });
  expect(totals()).toEqual([2, 20]);

  for (const totalAmount of [3, 4, 5]) save({ totalAmount });
  expect(result.current.canSaveDrafts).toBe(false);
  act(() => result.current.env.setTestnet(true));
  expect([totals(), result.current.canSaveDrafts]).toEqual([[], true]);
  act(() => result.current.env.setTestnet(false));
  act(() => result.current.deleteDraft(first?.draftId ?? ''));
  expect(totals()).toEqual([5, 4, 3, 2]);
});

test('stored drafts that cannot be read count as none', () => {
  MMKVStorage.setItem('blockRfqDrafts-mainnet', '{"legs":');
  expect(renderHook(() => useBlockRfqDrafts(), createTestApp()).result.current.drafts).toEqual([]);
});

test('a draft counts as saved until the content of the screen changes', () => {
  const app = createTestApp();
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
  const isSavedWith = (changes: object) => {
    rerender(changes);
    return result.current.isSavedDraft;
  };
  expect(isSavedWith({})).toBe(true);
  // A BTC/USDC pair may have been chosen in either currency
  expect(isSavedWith({ currency: 'USDC' })).toBe(true);
  expect(isSavedWith({ formattedHedgeLeg: { ...hedge, amount: 60, price: 8 } })).toBe(true);
  expect(isSavedWith({ formattedHedgeLeg: { ...hedge, direction: 'buy' } })).toBe(false);
  expect(isSavedWith({ formattedHedgeLeg: undefined })).toBe(false);
  expect(isSavedWith({ makers: ['b'] })).toBe(false);
  expect(isSavedWith({ totalAmount: 11 })).toBe(false);
  rerender({});
  app.setFocus(false);
  app.setFocus(true);
  expect(result.current.isSavedDraft).toBe(false);
});
