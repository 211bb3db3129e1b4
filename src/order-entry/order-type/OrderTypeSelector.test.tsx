/*
 * Renders the selectors in a small form that owns the order type, as the real forms have to, and
 * reads the outcome from the button's text. The stored setting is written before rendering,
 * because the type is restored when the selector mounts.
 */
import { act, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import type { OrderType } from '../../api-client/types/orders';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { createTestApp } from '../../testing/createTestApp';
import { FuturesOrderTypeSelector } from './FuturesOrderTypeSelector';
import { SpotOrderTypeSelector } from './SpotOrderTypeSelector';

function Form({ isSpot }: { isSpot: boolean }) {
  // Starts with a limit order, so "Limit" on the button means that nothing was restored.
  const [orderType, setOrderType] = useState<OrderType>('limit');
  const Selector = isSpot ? SpotOrderTypeSelector : FuturesOrderTypeSelector;
  return <Selector orderType={orderType} onChange={setOrderType} />;
}

// The spot row stores a type under the futures key, which the spot selector doesn't read. The last
// row stores a value that is missing from the options, so it is ignored.
test.each([
  ['the type that was picked last', 'stop_market', false, 'Stop Market'],
  ['spot pairs have their own', 'stop_market', true, 'Limit'],
  ['a type that the form does not offer', 'trailing_take', false, 'Limit'],
])('a form opens with %s', (_, stored, isSpot, shown) => {
  MMKVStorage.setItem('zolvant.futuresOrderType', stored);
  render(
    <SheetHost>
      <Form isSpot={isSpot} />
    </SheetHost>,
    createTestApp(),
  );
  expect(screen.getByRole('button').textContent).toBe(shown);
});

test('an order type that is picked in another browser tab does not change an open form', () => {
  MMKVStorage.setItem('zolvant.futuresOrderType', 'stop_limit');
  render(
    <SheetHost>
      <Form isSpot={false} />
    </SheetHost>,
    createTestApp(),
  );
  MMKVStorage.setItem('zolvant.futuresOrderType', 'market');
  // Browsers fire this event only in other tabs, so the test dispatches it by hand. The form keeps
  // its type because restoring depends on the number of options, not on the setting.
  act(() => void window.dispatchEvent(new StorageEvent('storage')));
  expect(screen.getByRole('button').textContent).toBe('Stop Limit');
});
