/*
 * Draws the two column titles above the book, with currencies taken from the parts of the
 * instrument name. Where prices can be grouped, the grouping choice takes the place of the price
 * title. The header keeps no state: a choice goes up through `onSetGroupBy` and comes back as
 * `groupBy`.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { isAmountInContracts } from '../../model/numbers/contracts';
import { OrderBookGroupingDrawer } from './OrderBookGroupingDrawer';

interface OrderBookHeaderProps {
  instrumentName: string;
  /** A price step, 0 for none */
  groupBy: number;
  /**
   * Gets the choice for none as its label, a string, which OrderBook turns into 0.
   */
  onSetGroupBy: (choice: string | number) => void;
}

/** The titles of the book's columns and, for futures, the choice of price grouping. */
export const OrderBookHeader = memo(function OrderBookHeader({
  instrumentName,
  groupBy,
  onSetGroupBy,
}: OrderBookHeaderProps) {
  const parts = ZolvantTypes.splitInstrument(instrumentName);
  // A name that can't be split gives no currencies to show, so the header stays empty.
  if (!parts) return null;
  const { isOption, isSpot, isCombo, isLinear, isOptionCombo, base_currency, quote_currency } = parts;
  const isGrouped = !isOption && !isSpot && !isCombo;
  // What remains after these cases, such as futures that aren't linear, has its size in USD.
  const sizeCurrency = isLinear || isOption || isOptionCombo || isSpot ? base_currency : 'USD';

  return (
    <HStack justifyContent="space-between" space={0.5} style={styles.header}>
      {isGrouped ? (
        <OrderBookGroupingDrawer instrumentName={instrumentName} selectedGrouping={groupBy} onSelect={onSetGroupBy} />
      ) : (
        <Title text={t(isOption ? 'orderBook.header.priceIV' : 'orderBook.header.price')} currency={quote_currency} />
      )}
      <Title
        isRight
        text={t(
          isAmountInContracts({ instrument: instrumentName })
            ? 'orderBook.header.contracts'
            : 'orderBook.header.amount',
        )}
        currency={sizeCurrency}
      />
    </HStack>
  );
});

/**
 * Text and currency stand on separate lines, each cut rather than wrapped. The line itself is the
 * key, so the two must differ, as 'Amount' and '(BTC)' do.
 */
function Title({ text, currency, isRight }: { text: string; currency: string; isRight?: boolean }) {
  return (
    <View>
      {[text, `(${currency})`].map((line) => (
        <Typography
          key={line}
          variant="helperText"
          color={theme.color.lightGray[80]}
          numberOfLines={1}
          style={isRight && styles.right}
        >
          {line}
        </Typography>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ header: { marginBottom: 4 }, right: { textAlign: 'right' } });
