/*
 * Types an amount into a perpetual's order form and follows it through a login, a logout and the
 * login of another user, to see when the form keeps the entry and when it starts anew.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SheetHost } from '../design-system/sheet/SheetHost';
import { InstrumentsMap } from '../model/instruments/InstrumentsMap';
import { inventoryActions } from '../store/inventory/inventorySlice';
import { instrument } from '../store/testing/records';
import { createTestApp } from '../testing/createTestApp';
import { EventEmitterProvider } from '../trading/trade-events/TradeEvents';
import { OrderForm } from './OrderForm';

test('an entered order stays when a visitor logs in, and is cleared when the user changes', async () => {
  const record = instrument('BTC-PERPETUAL', { min_trade_amount: 10 });
  InstrumentsMap.setInstruments({ 'BTC-PERPETUAL': record });
  const app = createTestApp();
  act(() => void app.store.dispatch(inventoryActions.updateInstrumentsList([record])));
  render(
    <SheetHost>
      <EventEmitterProvider>
        <OrderForm instrumentName="BTC-PERPETUAL" />
      </EventEmitterProvider>
    </SheetHost>,
    app,
  );
  // Looked up on each call, because a form with a new key brings a new input element, and an old
  // reference would still hold 770.
  const amount = () => screen.getByTestId<HTMLInputElement>('orderForm.amount');
  fireEvent.change(amount(), { target: { value: '770' } });
  await app.logIn(5);
  expect(amount().value).toBe('770');
  // Leaving a user whose id isn't 0 raises the count in the form's key, so the form mounts again
  // without its entries.
  app.logOut();
  await app.logIn(7);
  expect(amount().value).not.toBe('770');
});
