import { act, fireEvent, render, screen } from '@testing-library/react';
import { SheetHost } from '../design-system/sheet/SheetHost';
import { position } from '../store/testing/records';
import { userActions } from '../store/user/userSlice';
import { createTestApp } from '../testing/createTestApp';
import { until } from '../testing/until';
import { PositionCard } from './PositionCard';

test.each([
  ['trade:read', 'BTC-PERPETUAL', []],
  ['trade:read_write', 'BTC-25JUN27-100000-C', ['Limit']],
  ['trade:read_write', 'BTC-PERPETUAL', ['Limit', 'Market']],
])('with the right %s, a position in %s can be closed by %j', async (scope, name, ways) => {
  const app = createTestApp();
  jest.spyOn(app.client, 'getScopeStringFromAuthData').mockReturnValue(scope);
  act(() => {
    app.store.dispatch(userActions.updatePositions([position(name, 10)]));
  });
  render(
    <SheetHost>
      <PositionCard positionId={name} affiliateProgramInfo={null} />
    </SheetHost>,
    app,
  );
  const card = screen.getByTestId(`position-card-${name}`);
  await until(() => card.querySelector('[aria-label="Share your Trade"]') !== null);
  expect(card.textContent?.match(/(Limit|Market)(?=Close)/g) ?? []).toEqual(ways);

  fireEvent.click(screen.getByText(name));
  await until(() => screen.queryByRole('dialog')?.textContent?.includes('Avg. Price') ?? false);
  expect(screen.getByRole('dialog').textContent?.match(/(Limit|Market)(?= Close)/g) ?? []).toEqual(ways);
});
