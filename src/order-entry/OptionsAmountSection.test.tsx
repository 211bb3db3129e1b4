/*
 * Checks how the price of a linear option is written when the order is entered as an implied
 * volatility, with one tick size below a cent and one above a dollar.
 */
import { render, screen } from '@testing-library/react';
import { InstrumentsMap } from '../model/instruments/InstrumentsMap';
import { instrument } from '../store/testing/records';
import { createTestApp } from '../testing/createTestApp';
import { OptionsAmountSection } from './OptionsAmountSection';

test.each([
  { name: 'XRP_USDC-25DEC26-2d5-C', tick_size: 0.0001, priceCrypto: 0.0186, text: '≈ 0.0186 USDC' },
  { name: 'BTC_USDC-25DEC26-90000-C', tick_size: 5, priceCrypto: 3675.3, text: '≈ 3,675.30 USDC' },
])('an implied volatility for $name converts to $text', ({ name, tick_size, priceCrypto, text }) => {
  // Must happen before rendering, because the number of decimals comes from the instrument's tick
  // size.
  InstrumentsMap.setInstruments({ [name]: instrument(name, { tick_size }) });
  const orderPrices = { priceCrypto, priceUsd: 0, priceImplv: 60 };
  render(<OptionsAmountSection instrumentName={name} orderType="implv" orderPrices={orderPrices} />, createTestApp());
  // Compares the whole text, so an additional dollar amount would fail the test.
  expect(screen.getByTestId('orderForm.conversions').textContent).toBe(text);
});
