/*
 * Renders the component with each set of props and compares the complete text, so that spaces,
 * signs and separators count as much as digits.
 */
import { render } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Numbergraphy } from './Numbergraphy';

/**
 * The glyph expected for "btc". It lies in Unicode's private use area, so ordinary fonts have no
 * agreed picture for it.
 */
const bitcoin = '\uEA07';

// Decimals pair up with values by position: with [4, 1, 1], 0.5 reads "0.5000" and 2 reads "2.0",
// while null becomes a dash without a glyph.
test.each<[ComponentProps<typeof Numbergraphy>, string]>([
  [{ value: [1.5, undefined], decimals: 2, unit: '%' }, '1.50% / -'],
  [{ value: -5, decimals: 2, unit: 'USD', prefix: '≈' }, '$ -5.00'],
  [{ value: [-5, -1], decimals: 1 }, '-5.0 / -1.0'],
  [{ value: [0.5, null, 2], decimals: [4, 1, 1], unit: 'btc' }, `${bitcoin} 0.5000 / - / ${bitcoin} 2.0`],
  [{ value: 1.5, decimals: 1, unit: 'ETHW' }, ' 1.5'],
  [{ value: '123.456', prefix: '≈', suffix: '!' }, '≈123.46!'],
  [{ value: 12_345.6, currency: 'usdc' }, '12,345.60'],
  [{ value: [0.1234567, 1e-7], decimals: null }, '0.1234567 / 0.0000001'],
  [{ value: 0, showDashForNullValues: true }, '-'],
  [{ value: [], showDashForNullValues: true }, ''],
])('%j reads %s', (props, text) => {
  expect(render(<Numbergraphy {...props} />).container.textContent).toBe(text);
});
