/*
 * Turns the flags of a split instrument name into one event name, by taking the first kind that
 * applies.
 */
import type { InstrumentNameParts } from '../../model/instruments/ZolvantTypes';

/** The name of the analytics event for opening an instrument. */
export function openingEvent(parts: InstrumentNameParts): string {
  const { isOption, isLinearOption, isFuture, isLinear, isPerpetual, isFutureCombo, isSpot, isZivx } = parts;
  // The order matters because flags overlap. The narrower kind comes first: BTC_USDC-PERPETUAL
  // stops at 'future_linear' and doesn't reach 'future_perpetual' or 'future'.
  const kinds: [boolean, string][] = [
    [isLinearOption, 'option_linear'],
    [isOption, 'option'],
    [isFuture && isLinear, 'future_linear'],
    [isFuture && isPerpetual, 'future_perpetual'],
    [isFuture, 'future'],
    [isFutureCombo, 'future_spread'],
    [isSpot, 'spot'],
    [isZivx, 'zivx'],
  ];
  // Parts without a matching flag count as 'option'.
  const [, kind] = kinds.find(([isKind]) => isKind) ?? [true, 'option'];
  return `trade_instrument_screen_open_${kind}`;
}
