/*
 * Checks the amount in the header of the summary, using a position in the store whose size in
 * coins is 2.
 */
import { act, render } from '@testing-library/react';
import { position } from '../../store/testing/records';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { PositionSummaryItems } from './PositionSummaryItems';

test('futures that settle in a stablecoin are summed up by their value, not by their number of coins', () => {
  const app = createTestApp();
  act(() => {
    app.store.dispatch(userActions.updatePositions([{ ...position('BTC_USDT-PERPETUAL', 2), size_currency: 2 }]));
  });
  // The flags are passed by hand; `isFuturesTotalSummary` is what makes the header show a size.
  const { container } = render(
    <PositionSummaryItems
      currency="USDT"
      kind="FUTURE"
      expiry="ALL"
      isTotalSummary={false}
      isOptionsTotalSummary={false}
      isFuturesTotalSummary
      isExpiryTotalSummary={false}
      isExpirySummary={false}
    />,
    app,
  );
  // Anchored at the start, because the header comes before the rows, where the value appears
  // again.
  expect(container.textContent).toMatch(/^Futures Summary\S* 100,000/);
});
