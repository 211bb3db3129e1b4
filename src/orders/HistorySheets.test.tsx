/*
 * Follows one open details sheet through changes of the list around it and a change of user.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { OrderRecord } from '../api-client/types/orders';
import { SheetHost } from '../design-system/sheet/SheetHost';
import { Typography } from '../design-system/text/Typography';
import { order } from '../store/testing/records';
import { createTestApp } from '../testing/createTestApp';
import { until } from '../testing/until';
import { HistorySheets } from './HistorySheets';
import { OrderHistoryCard } from './history/OrderHistoryCard';

test('the details of a past order stay when its card leaves the list, show its latest fill, and close for another user', async () => {
  const app = createTestApp();
  await app.logIn();
  // Takes the rows and the card separately, so a record can be in the list without its card being
  // rendered.
  const list = (rows: OrderRecord[], card?: OrderRecord) => (
    <SheetHost>
      <HistorySheets
        rows={rows}
        keyOf={({ order_id }) => order_id}
        renderDetails={({ filled_amount }) => <Typography>{`Filled: ${filled_amount}`}</Typography>}
      >
        {card && <OrderHistoryCard order={card} />}
      </HistorySheets>
    </SheetHost>
  );
  const past = order('1', { filled_amount: 1 });
  const { rerender } = render(list([past], past), app);
  fireEvent.click(screen.getByTestId('past-order-card-1'));
  // Gives undefined when no dialog is present, which the wait at the end relies on.
  const details = () => screen.queryByRole('dialog')?.textContent;
  expect(details()).toContain('Filled: 1');
  // Row and card are both gone, so the sheet falls back to the record it was opened with.
  act(() => rerender(list([])));
  expect(details()).toContain('Filled: 1');
  // The row returns without a card. It is matched by its order_id, and its 2 replaces the 1 stored
  // on opening.
  act(() => rerender(list([{ ...past, filled_amount: 2 }])));
  expect(details()).toContain('Filled: 2');
  await app.logIn(6);
  await until(() => details() === undefined);
});
