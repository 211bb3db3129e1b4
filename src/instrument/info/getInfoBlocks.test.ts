/*
 * Checks that volume and open interest are abbreviated alike, and that an amount of 0 and a
 * missing one both give null, which a block shows as "-".
 */
import type { TickerRecord } from '../../api-client/types/instruments';
import { getInfoBlocks } from './getInfoBlocks';

test.each([
  [1_230_000, '1.23M'],
  [0, null],
  [undefined, null],
])('a volume of %s dollars and the same open interest read %s', (amount, text) => {
  // Holds just the fields that matter to these two figures, hence the cast below.
  const ticker = { instrument_name: 'BTC-27JUN25', stats: { volume_usd: amount }, open_interest: amount };
  const blocks = getInfoBlocks({ isFuture: true }, ticker as TickerRecord).flat();
  const shown = blocks.filter(({ explanation }) => ['volume', 'openInterest'].includes(explanation));
  expect(shown.map(({ value }) => value)).toEqual([text, text]);
});
