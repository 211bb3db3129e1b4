/*
 * Sends `platform_state` notifications to a rendered list and reads back which instruments count
 * as locked. Each `Name` shows its text only while the hook reports a lock, so the container's
 * children are the locked names, in the order of `names`.
 */
import { render, screen } from '@testing-library/react';
import { createTestApp } from '../testing/createTestApp';
import { PlatformStateProvider } from './PlatformStateProvider';
import { useCurrencyPairLocked } from './useCurrencyPairLocked';

/**
 * "btc_usd" covers the first two, a perpetual and an option, and "btc_usdc" the next two, a
 * perpetual and a spot pair.
 */
const names = ['BTC-PERPETUAL', 'BTC-25JUN27-100000-C', 'BTC_USDC-PERPETUAL', 'BTC_USDC', 'SOL-PERPETUAL'];

function Name({ name }: { name: string }) {
  return useCurrencyPairLocked(name) ? <p>{name}</p> : null;
}

test('a lock holds for the instruments of its index, and only on the connection that reported it', async () => {
  const app = createTestApp();
  render(
    <PlatformStateProvider>
      <div data-testid="locked">
        {names.map((name) => (
          <Name key={name} name={name} />
        ))}
      </div>
    </PlatformStateProvider>,
    app,
  );
  const report = (price_index: string, locked: boolean) => app.notify('platform_state', { price_index, locked });
  const locked = () => [...screen.getByTestId('locked').children].map(({ textContent }) => textContent);

  expect(locked()).toEqual([]);
  report('btc_usd', true);
  report('sol_usd', true);
  expect(locked()).toEqual(['BTC-PERPETUAL', 'BTC-25JUN27-100000-C']);
  // Locks are kept per index: releasing "btc_usd" must leave the newer lock on "btc_usdc" alone.
  report('btc_usdc', true);
  report('btc_usd', false);
  expect(locked()).toEqual(['BTC_USDC-PERPETUAL', 'BTC_USDC']);
  app.lose('platform_state');
  expect(locked()).toEqual([]);
  report('btc_usd', true);
  // A short break isn't reported as a loss
  await app.regain('platform_state');
  // The "btc_usd" lock from just before the break must not outlive it.
  expect(locked()).toEqual([]);
});
