/*
 * Checks how many decimals a strike shows, for whole, padded and longer fractions.
 */
import { render, screen } from '@testing-library/react';
import { createTestApp } from '../../../testing/createTestApp';
import { AllStrikeCell } from './AllStrikeCell';

test.each([
  ['BTC-27DEC30-95000-C', 95_000, '95,000'],
  ['XRP_USDC-27DEC30-0d5-C', 0.5, '0.500'],
  ['XRP_USDC-27DEC30-0d5125-C', 0.5125, '0.5125'],
])('the strike of %s', (instrumentName, strike, text) => {
  render(
    <AllStrikeCell {...{ instrumentName, strike }} underlyingPrice={0} shouldShowDistance={false} />,
    createTestApp(),
  );
  // Exact text, so 0.5 must come out padded and 0.5125 uncut.
  expect(screen.getByText(text)).toBeTruthy();
});
