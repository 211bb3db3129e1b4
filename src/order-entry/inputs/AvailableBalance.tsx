/*
 * Lists the funds that an order in one instrument could draw on, as small lines at the right. The
 * instrument's record decides which currencies matter, and the portfolio in the store is then read
 * by currency code, so both must be there before a number can show.
 */
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { formatNumberForCurrency } from '../../model/numbers/formatNumber';
import { useAppSelector } from '../../store/hooks';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import { portfolioSelector } from '../../store/selectors/orderSelectors';

/** The funds available for an order in the instrument. */
export function AvailableBalance({ instrumentName }: { instrumentName: string }) {
  const portfolio = useAppSelector(portfolioSelector);
  const {
    base_currency: base = '',
    quote_currency: quote = '',
    isSpot,
    isLinear,
  } = useInstrumentObj(instrumentName) ?? {};
  // A spot pair can spend either side, so both currencies are listed, quote first. A contract has
  // one line: its quote currency if it is linear, else its base currency.
  const currencies = isSpot ? [quote, base] : [isLinear ? quote : base];

  return (
    <HStack justifyContent="space-between" alignItems="flex-start">
      <Typography variant="helperText" color={theme.color.lightGray[200]}>
        {t('AvailableBalance.available')}
      </Typography>
      <VStack alignItems="flex-end">
        {currencies.map((currency) => {
          const summary = portfolio?.[currency];
          // Only undefined becomes a dash below. A balance of 0 is a known value and goes through
          // the formatter.
          const balance = isSpot ? summary?.available_withdrawal_funds : summary?.available_funds;
          return (
            <Typography key={currency} variant="helperText">
              {`${balance === undefined ? '-' : formatNumberForCurrency(balance, currency)} ${currency}`}
            </Typography>
          );
        })}
      </VStack>
    </HStack>
  );
}
