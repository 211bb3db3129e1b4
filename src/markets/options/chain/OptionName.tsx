/*
 * Builds a hidden text with kind, currency and strike of an option for screen readers.
 */
import { memo } from 'react';
import type { InstrumentRecord } from '../../../api-client/types/instruments';
import { ScreenReaderText } from '../../../design-system/text/ScreenReaderText';
import { t } from '../../../i18n/translate';
import { countDecimals } from '../../../model/numbers/decimalArithmetic';
import { formatNumber } from '../../../model/numbers/formatNumber';

/** Tells screen readers which option the figures after it belong to. */
export const OptionName = memo(function OptionName({ option }: { option: InstrumentRecord }) {
  const { instrument_name, strike = 0, option_type } = option;
  // Takes the part before the first hyphen and turns its underscore into a slash: BTC_USDC-…
  // becomes BTC/USDC, while BTC-… stays BTC.
  const currency = instrument_name.split('-', 1)[0]?.replace('_', '/') ?? '';
  // Anything other than a put is read as a call.
  const kind = option_type === 'put' ? 'put' : 'call';
  return (
    <ScreenReaderText>
      {t(`BidAskCell.${kind}`, { currency, strike: formatNumber(strike, countDecimals(strike)) })}
    </ScreenReaderText>
  );
});
