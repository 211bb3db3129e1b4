/*
 * Checks a position's card together with the sheets it opens, from the store and the live prices
 * to the text on the screen. `showCard` prepares the app, the account's rights and one held
 * position, then renders the card inside the hosts that its sheets need. The tests press the card
 * and read the dialogs that appear.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SheetHost } from '../design-system/sheet/SheetHost';
import { position } from '../store/testing/records';
import { userActions } from '../store/user/userSlice';
import { createTestApp } from '../testing/createTestApp';
import { passTime } from '../testing/passTime';
import { until } from '../testing/until';
import { PositionCard } from './PositionCard';
import { PositionSheets } from './PositionSheets';

const PERPETUAL = 'BTC-PERPETUAL';

/**
 * The position is in the store before the first render, as a card without a held position renders
 * nothing. `removeCard` renders again without the card but with the same `PositionSheets`, so open
 * sheets keep their state.
 */
function showCard(name: string, scope: string) {
  const app = createTestApp({
    'private/get_affiliate_program_info': {},
    'public/list_affiliate_restricted_countries': [],
    '/private/get_kyc_country': 'DE',
  });
  jest.spyOn(app.client, 'getScopeStringFromAuthData').mockReturnValue(scope);
  act(() => {
    app.store.dispatch(userActions.updatePositions([position(name, 10)]));
  });
  const screenWith = (card: boolean) => (
    <SheetHost>
      <PositionSheets>{card && <PositionCard positionId={name} />}</PositionSheets>
    </SheetHost>
  );
  const { rerender } = render(screenWith(true), app);
  return { ...app, removeCard: () => rerender(screenWith(false)) };
}

// Reading rights alone give no way to close, an option can only be closed by limit, and a
// perpetual both ways.
test.each([
  ['trade:read', PERPETUAL, []],
  ['trade:read_write', 'BTC-25JUN27-100000-C', ['Limit']],
  ['trade:read_write', PERPETUAL, ['Limit', 'Market']],
])('with the right %s, a position in %s can be closed by %j', async (scope, name, ways) => {
  showCard(name, scope);
  const card = screen.getByTestId(`position-card-${name}`);
  await until(() => card.querySelector('[aria-label="Share your Trade"]') !== null);
  // The button's two texts follow each other without a space, as "LimitClose". The details sheet
  // below has "Limit Close", hence the other pattern there. Without a match the result is null,
  // which stands for no ways.
  expect(card.textContent?.match(/(Limit|Market)(?=Close)/g) ?? []).toEqual(ways);

  fireEvent.click(screen.getByText(name));
  await until(() => screen.queryByRole('dialog')?.textContent?.includes('Avg. Price') ?? false);
  expect(screen.getByRole('dialog').textContent?.match(/(Limit|Market)(?= Close)/g) ?? []).toEqual(ways);
});

test('a sheet starts at the latest price and keeps what was typed when its card leaves the list', async () => {
  jest.useFakeTimers();
  const app = showCard(PERPETUAL, 'trade:read_write');
  const tick = (mark_price: number) =>
    app.notify(`incremental_ticker.${PERPETUAL}`, { instrument_name: PERPETUAL, mark_price, index_price: 1 });
  tick(51_000);
  await passTime(500);
  fireEvent.click(screen.getByText(PERPETUAL));
  expect(screen.getByRole('dialog').textContent).toContain('Mark Price:$51,000');

  fireEvent.click(screen.getByText('Limit Close'));
  const price = () => screen.getByTestId<HTMLInputElement>('positionCloseLimit.price');
  expect(price().value).toBe('51,000');
  fireEvent.change(price(), { target: { value: '52,000' } });
  app.removeCard();
  // The typed price survives because the sheet's state belongs to `PositionSheets`, not to the
  // card.
  expect(price().value).toBe('52,000');
  jest.useRealTimers();
});

test('the picture opens once above the details, which stay', async () => {
  showCard(PERPETUAL, 'trade:read');
  fireEvent.click(screen.getByText(PERPETUAL));
  const share = await screen.findByRole('button', { name: 'Share your Trade' });
  // The second press must replace the picture rather than add another one.
  fireEvent.click(share);
  fireEvent.click(share);
  expect(screen.getAllByRole('dialog').map((sheet) => sheet.getAttribute('aria-label'))).toEqual([
    PERPETUAL,
    'Share your Trade',
  ]);
});
