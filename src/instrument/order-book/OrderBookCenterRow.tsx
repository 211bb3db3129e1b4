/*
 * Shows one row between asks and bids, with a last price that gives way to a dash once trading has
 * gone quiet. The outer component reads the prices and the inner one draws them; being memoized,
 * the inner one skips updates that leave each value the same. It also adds the check for recent
 * trades and formats both prices with the instrument's decimals.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Tooltip } from '../../design-system/sheet/Tooltip';
import { Typography, type TypographyProps } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { formatNumber } from '../../model/numbers/formatNumber';
import { useHasRecentTrades } from './useHasRecentTrades';
import { useOrderBookCenterRow } from './useOrderBookCenterRow';

/** The last price, and beside it the mark price or, for spot pairs, the index price. */
export const OrderBookCenterRow = memo(function OrderBookCenterRow({ instrumentName }: { instrumentName: string }) {
  const prices = useOrderBookCenterRow({ instrument: instrumentName });
  return <OrderBookCenterRowContent instrumentName={instrumentName} {...prices} />;
});

type ContentProps = ReturnType<typeof useOrderBookCenterRow> & { instrumentName: string };

const OrderBookCenterRowContent = memo(function OrderBookCenterRowContent({
  instrumentName,
  lastPrice,
  markPrice,
  indexPrice,
  arrowDirection,
}: ContentProps) {
  // The last price goes in as well, since a change of it counts as a trade.
  const hasRecentTrades = useHasRecentTrades(instrumentName, lastPrice);
  const { priceDecimals } = getDecimalsAndSteps(instrumentName);
  const isCombo = ZolvantTypes.isComboInstrument(instrumentName);
  // The price of a combo can be 0
  const format = (price: number | undefined) =>
    price || (isCombo && price === 0) ? formatNumber(price, priceDecimals) : '-';

  // An old last price is hidden, while the price beside it keeps showing.
  const last = hasRecentTrades ? format(lastPrice) : '-';

  const explained = ZolvantTypes.isSpotInstrument(instrumentName)
    ? {
        price: indexPrice,
        title: t('orderBook.indexPriceHelperTitle'),
        description: t('orderBook.indexPriceHelperText'),
      }
    : { price: markPrice, title: t('orderBook.markPriceHelperTitle'), description: t('orderBook.markPriceHelperText') };

  // A text such as 0.00001234 has 10 characters and gets the smaller variant. Any direction but
  // 'up', also none at all, gives the error colour.
  return (
    <HStack justifyContent="space-between" style={styles.row}>
      <Typography
        // The price of a very cheap coin would be cut
        variant={last.length > 9 ? 'subtitle1' : 'h6'}
        color={arrowDirection === 'up' ? theme.color.success[200] : theme.color.error[200]}
        numberOfLines={1}
        testID="last-price"
      >
        {last}
      </Typography>
      <Tooltip
        label={format(explained.price)}
        title={explained.title}
        description={explained.description}
        textProps={LABEL}
      />
    </HStack>
  );
});

/**
 * Kept outside the component, so the tooltip gets the same object in each render.
 */
const LABEL: TypographyProps = { variant: 'body5' };

const styles = StyleSheet.create({ row: { paddingVertical: 8 } });
