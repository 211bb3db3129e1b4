/*
 * Shows a structure's price in one of two ways, chosen by its first leg. Futures, spot pairs and
 * missing prices appear as a plain number with a unit, other structures as a formatted value with
 * the coin's icon.
 */
import { Numbergraphy } from '../../../design-system/numbers/Numbergraphy';
import { getInstrumentBasedFormattedValue } from '../../../model/block-rfq/getInstrumentBasedFormattedValue';
import { isRfqPrice } from '../../../model/block-rfq/isRfqPrice';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import { getDecimalsAndSteps } from '../../../model/numbers/DecimalsAndSteps';
import { StringWithCryptoIcon } from '../../cards/StringWithCryptoIcon';

/** The traded price of one unit of a structure. */
export function StructurePrice({ legs, price }: { legs: readonly { instrument_name: string }[]; price?: number }) {
  const first = ZolvantTypes.splitInstrument(legs[0]?.instrument_name);
  // A price that isn't valid for these legs becomes undefined and is treated as missing. The check
  // below compares with undefined, so a valid price of zero is still shown.
  const value = isRfqPrice(legs, price) ? price : undefined;
  if (value === undefined || first?.isFuture || first?.isSpot) {
    const { priceDecimals } = getDecimalsAndSteps(first?.instrument_name, { isBlockTrade: true });
    return <Numbergraphy value={value} decimals={priceDecimals} unit={first?.quote_currency} variant="body3Bold" />;
  }
  return (
    <StringWithCryptoIcon
      currency={first?.quote_currency}
      value={getInstrumentBasedFormattedValue({ legs, value })}
      typographyVariant="body3Bold"
    />
  );
}
