/*
 * Renders the filter row on a test store and swaps the instruments to see when a chosen expiry is
 * given up. `list` replaces the inventory, `List` hands each state of the hook to the `shown`
 * mock, and `expiry` reads the latest one. The reset comes from an effect of the row, so the row
 * has to stay mounted throughout.
 */
import { act, render } from '@testing-library/react';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { getTimestampFromExpiryString } from '../../model/instruments/expiryCodes';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument } from '../../store/testing/records';
import { createTestApp } from '../../testing/createTestApp';
import { CurrencyAndExpiryFilter } from './CurrencyAndExpiryFilter';
import { useInstrumentFilter } from './useInstrumentFilter';

// jsdom's `addEventListener` rejects the AbortSignal of Node
jest.mock('../../platform/touch/enableSidewaysScrolling', () => ({ enableSidewaysScrolling: () => {} }));

const shown = jest.fn<void, [ReturnType<typeof useInstrumentFilter>]>();

function List() {
  const filter = useInstrumentFilter({ initialKind: 'FUTURE' });
  shown(filter);
  return (
    <SheetHost>
      <CurrencyAndExpiryFilter {...filter} />
    </SheetHost>
  );
}

test('a list whose chosen expiry has passed shows all again', () => {
  const app = createTestApp();
  const list = (...names: string[]) =>
    act(() => {
      // Dispatching inside `act` flushes renders and effects before the next expectation reads the
      // mock.
      app.store.dispatch(
        inventoryActions.setInventory({
          instruments: names.map((name) => instrument(name)),
          currencies: [],
          allCurrencies: [],
          indexPriceNames: [],
          comboIndexNames: { futures: [], options: [] },
        }),
      );
    });
  const expiry = () => shown.mock.lastCall?.[0].filter.expiry;

  list('BTC-27JUN25', 'BTC-25JUL25');
  render(<List />, app);
  const june = getTimestampFromExpiryString('27JUN25');
  act(() => shown.mock.lastCall?.[0].setInstrumentFilter('expiry', june));
  expect(expiry()).toBe(june);
  // The June future is gone, but an option still expires then, so the choice stays although the
  // list shows futures.
  list('BTC-27JUN25-100000-C', 'BTC-25JUL25');
  expect(expiry()).toBe(june);
  // Now no instrument expires in June, while July keeps the list of times from being empty.
  list('BTC-25JUL25');
  expect(expiry()).toBe('ALL');
});
