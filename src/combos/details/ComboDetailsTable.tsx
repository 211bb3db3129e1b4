/*
 * Draws the price table of a combo from two live sources. The first row takes the best prices, the
 * mark price and the implied prices from the ticker, and the rows below take further levels from
 * the order book.
 */
import { StyleSheet, View } from 'react-native';
import { theme } from '../../design-system/theme/theme';
import type { ComboDetailsRecord } from '../../store/inventory/InventoryState';
import { useComboTicker } from '../useComboTicker';
import { ComboDetailsTableHeader } from './ComboDetailsTableHeader';
import { ComboDetailsTableRow } from './ComboDetailsTableRow';
import { useCombosOrderBook } from './useCombosOrderBook';

/** The best level comes from the ticker, with its implied prices. */
const FURTHER_LEVELS = [1, 2, 3];

export function ComboDetailsTable({ comboDetails: { instrumentName } }: { comboDetails: ComboDetailsRecord }) {
  const { bidSize, bidPrice, impliedBid, mark, askPrice, impliedAsk, askSize } =
    useComboTicker(instrumentName).priceSpread;
  // Level 0 of this book is never drawn, as the ticker's row stands for it.
  const { bids, asks } = useCombosOrderBook(instrumentName);
  return (
    <View style={styles.table} testID="combo-book">
      <ComboDetailsTableHeader />
      <ComboDetailsTableRow
        instrumentName={instrumentName}
        bidAmount={bidSize}
        bidPrice={bidPrice}
        bidImplied={impliedBid}
        markPrice={mark}
        askPrice={askPrice}
        askImplied={impliedAsk}
        askAmount={askSize}
      />
      {FURTHER_LEVELS.map((level) => {
        // A level the book lacks gives undefined for price and amount. Its row is still drawn,
        // with dashes, so the table keeps its height. These names shadow the ticker's prices
        // above.
        const [bidPrice, bidAmount] = bids[level] ?? [];
        const [askPrice, askAmount] = asks[level] ?? [];
        return (
          <ComboDetailsTableRow
            key={level}
            {...{ instrumentName, bidAmount, bidPrice, askPrice, askAmount }}
            withBorderBottom={level !== FURTHER_LEVELS.at(-1)}
          />
        );
      })}
    </View>
  );
}

/**
 * Clips the header's background to the rounded corners.
 */
const styles = StyleSheet.create({
  table: { borderRadius: 12, overflow: 'hidden', backgroundColor: theme.color.darkGray[80] },
});
