/*
 * Checks how small numbers appear around the order's margin: the position, the required margin and
 * the estimate made on request. The danger in all three is a value that is rounded away or
 * mistaken for a missing one.
 */
import { render, screen } from '@testing-library/react';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument, position } from '../../store/testing/records';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { TimedMarginValue } from '../../trading/TimedMarginValue';
import { formatMargin } from './formatMargin';
import { MarginsSection } from './MarginsSection';

test('a small position is not rounded', () => {
  const name = 'BTC_USDC-PERPETUAL';
  const app = createTestApp();
  app.store.dispatch(inventoryActions.updateInstrumentsList([instrument(name, { min_trade_amount: 0.0001 })]));
  // The position is short, and five times the smallest amount. Two or three decimals would show it
  // as zero.
  app.store.dispatch(userActions.updatePositions([{ ...position(name, -0.0005), size_currency: -0.0005 }]));
  render(
    <MarginsSection
      instrumentName={name}
      orderAmount={0}
      orderPrice={null}
      direction="buy"
      onPositionPress={() => {}}
    />,
    app,
  );
  expect(screen.getByTestId('orderForm.position').textContent).toBe('Position: -0.0005');
});

// Four decimals are the norm here, even for 0. A margin of 0.0000021 would then read 0.0000, so it
// keeps its own digits, while 0.0051234 is cut to 0.0051.
test.each([
  ['BTC-PERPETUAL', 0.0000021, '0.0000021'],
  ['BTC-PERPETUAL', 0.02, '0.0200'],
  ['BTC-PERPETUAL', 0, '0.0000'],
  ['XRP_USDC-PERPETUAL', 0.0051234, '0.0051'],
])('a margin in %s of %d shows as %s', (name, margin, text) => {
  expect(formatMargin(name, margin)).toBe(text);
});

// Null means that nothing was calculated yet and shows the button. 0 is falsy too, so a plain
// truth test would wrongly offer the button again.
test('an estimated margin of 0 shows as a value', () => {
  const value = (margin: number | null) => (
    <TimedMarginValue direction="sell" decimals={4} margin={margin} onRefresh={() => {}} onReset={() => {}} />
  );
  const { container, rerender } = render(value(null), createTestApp());
  expect(container.textContent).toBe('Calculate Ask');
  rerender(value(0));
  expect(container.textContent).toBe('0.0000');
});
