/*
 * Tests the filtered list of combo books and the details drawer against a test app whose store is
 * filled through inventory actions. Ticker and book messages are then pushed with notify, and the
 * expectations read the hook's result or the rendered texts. Changes of the store are followed by
 * a rerender before the texts are read again.
 */
import { act, render, renderHook, screen } from '@testing-library/react';
import { SheetHost } from '../design-system/sheet/SheetHost';
import { getComboLegsFromInstrumentName, getComboTypeByInstrument } from '../model/combos/comboNames';
import { ComboCategory } from '../model/combos/combos';
import { ComboState } from '../store/inventory/InventoryState';
import { inventoryActions } from '../store/inventory/inventorySlice';
import { instrument } from '../store/testing/records';
import { createTestApp } from '../testing/createTestApp';
import { ComboDetailsDrawer } from './details/ComboDetailsDrawer';
import type { CategoryFilter } from './screen/ComboBooksCategorySelect';
import { CombosList } from './screen/CombosList';
import { useFilteredComboBookGroups } from './screen/useFilteredComboBookGroups';

const SPREAD = 'BTC-CS-25JUN27-100000_110000';
const STRADDLE = 'BTC-STRD-25JUN27-100000';
const CALENDAR = 'BTC-CCAL-25JUN27_26MAR27-90000';
const LINEAR = 'SOL_USDC-CS-25JUN27-200_205';

/**
 * Fills the store in two steps, first the instruments and then the combo details made from their
 * names. The names are deliberately not in the order the list should have, and include a future
 * spread that the list leaves out.
 */
function startWithCombos() {
  const app = createTestApp();
  const names = [STRADDLE, CALENDAR, 'BTC-FS-25JUN27_PERP', LINEAR, SPREAD];
  const records = names.map((name) => instrument(name, { tick_size: 0.0001, min_trade_amount: 0.1 }));
  app.store.dispatch(inventoryActions.updateInstrumentsList(records));
  app.store.dispatch(
    inventoryActions.setArrayComboDetails(
      names.map((instrumentName) => ({
        instrumentName,
        comboState: ComboState.active,
        legs: getComboLegsFromInstrumentName(instrumentName) ?? [],
        timestamps: {},
        type: getComboTypeByInstrument(instrumentName),
      })),
    ),
  );
  return app;
}

test('combos are found by any part of their id, strategy and legs, in the order of their categories', () => {
  const app = startWithCombos();
  // Renders the hook afresh for one set of filters and returns the ids it finds.
  const find = (filterValue: string, categoryFilter: CategoryFilter = 'all', currencyPair = 'BTC') =>
    renderHook(() => useFilteredComboBookGroups({ currencyPair, filterValue, categoryFilter }), app).result.current;
  expect(find('')).toEqual([SPREAD, CALENDAR, STRADDLE]);
  expect(find('', 'all', 'SOL_USDC')).toEqual([LINEAR]);
  expect(find('strADDle')).toEqual([STRADDLE]);
  expect(find('_110000')).toEqual([SPREAD]);
  // This text is the name of a leg; the combo's own id doesn't contain it.
  expect(find('btc-26mar27-90000-c')).toEqual([CALENDAR]);
  // The text isn't trimmed, so the space prevents a match.
  expect(find(' straddle')).toEqual([]);
  // All three BTC combos contain this text, so it's the category that leaves one.
  expect(find('BTC', ComboCategory.VolatilitySpread)).toEqual([STRADDLE]);
  // BTC-FS-25JUN27_PERP is in the store, yet isn't listed even under its own category.
  expect(find('', ComboCategory.FutureSpread)).toEqual([]);
});

test('combo books are loading, not missing, until their list has come', () => {
  const app = createTestApp();
  const list = <CombosList currencyPair="BTC" filterValue="" categoryFilter="all" />;
  const { rerender } = render(<SheetHost>{list}</SheetHost>, app);
  expect(screen.queryByText('Nothing here...')).toBeNull();
  // An empty list is an answer too: from here on the combos count as missing.
  act(() => void app.store.dispatch(inventoryActions.setArrayComboDetails([])));
  rerender(<SheetHost>{list}</SheetHost>);
  expect(screen.getByText('Nothing here...')).toBeTruthy();
});

/**
 * The zeros matter: an ask amount of 0 turns the ask price into a dash despite its 0.0005, and an
 * implied bid of 0 isn't shown.
 */
const ticker = (instrument_name: string) => ({
  instrument_name,
  mark_price: 0,
  best_bid_price: -0.0003,
  best_bid_amount: 2,
  best_ask_price: 0.0005,
  best_ask_amount: 0,
  implied_bid: 0,
  implied_ask: 0.0007,
  greeks: { delta: 0.25, gamma: 0, vega: 1, theta: -2, rho: 3 },
});

test('a drawer shows the best prices of a combo and three more levels, and none once the combo has closed', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const app = startWithCombos();
  const drawer = (id: string | undefined) => (
    <SheetHost>
      <ComboDetailsDrawer selectedComboId={id} onClose={() => {}} />
    </SheetHost>
  );
  const { rerender } = render(drawer(SPREAD), app);
  // Amount, bid, implied, mark, ask, implied, amount.
  const TITLES = 7;
  const figures = () =>
    [...screen.getByTestId('combo-book').querySelectorAll('div[dir]')]
      .slice(TITLES)
      .map(({ textContent }) => textContent);
  // A row has five figures, and one more for each implied price it shows.
  const nothing = ['-', '-', '-', '-', '-'];
  expect(figures()).toEqual([...nothing, ...nothing, ...nothing, ...nothing]);

  app.notify(`incremental_ticker.${SPREAD}`, ticker(SPREAD));
  const bids = new Map([-3, -4, -5].map((price) => [price / 10000, 1]));
  app.notify(`book.${SPREAD}.100ms`, { bids, asks: new Map() });
  // The first row has six figures because of the implied ask. Its amount of 2.0 is the ticker's;
  // the book's own best level, with 1, is skipped.
  expect(figures()).toEqual([
    ...['2.0', '-0.0003', '0.0000', '-', '0.0007', '-'],
    ...['1.0', '-0.0004', '-', '-', '-'],
    ...['1.0', '-0.0005', '-', '-', '-'],
    ...nothing,
  ]);
  // The mark price is 0, so nothing is taken off the delta of 0.25.
  expect(screen.getByText('Net Delta').nextSibling?.textContent).toBe('0.25');

  app.store.dispatch(inventoryActions.removeInstruments([SPREAD]));
  rerender(drawer(SPREAD));
  expect(figures()).toEqual([...nothing, ...nothing, ...nothing, ...nothing]);
  expect(screen.getByText('Net Delta').nextSibling?.textContent).toBe('-');
  // The title comes from the selected id, not from the store, so it outlives the combo.
  expect(screen.getByText(SPREAD)).toBeTruthy();
  expect(app.subscribed()).toEqual([]);

  rerender(drawer(LINEAR));
  expect(screen.queryByText('Net Delta')).toBeNull();
  expect(screen.getByText('Rho ρ')).toBeTruthy();
});
