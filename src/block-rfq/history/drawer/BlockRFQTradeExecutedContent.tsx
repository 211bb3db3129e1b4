/*
 * Fills the drawer for an RFQ that traded, on a stretched background picture. Header and footer
 * stay in place while the sections between them scroll: taker, structure, trade indicator and
 * quotes. The record is passed on whole to most of them, and each takes from it what it shows.
 * `isFilled` makes the footer show the time of the trade instead of the expiry.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet } from 'react-native';
import type { BlockRfqRecord } from '../../../api-client/types/blockRfq';
import background from '../../../assets/blockRfq/historyDrawerBackgroundExecuted.png';
import { PictureBackground } from '../../../design-system/layout/PictureBackground';
import { BlockRFQTakerCollapsible } from '../../summaries/BlockRFQTakerCollapsible';
import { BlockRFQHistoryQuotesTable } from '../quotes/BlockRFQHistoryQuotesTable';
import { BlockRFQHistoryDrawerFooter } from './BlockRFQHistoryDrawerFooter';
import { BlockRFQHistoryDrawerHeader } from './BlockRFQHistoryDrawerHeader';
import { BlockRFQHistoryStrategyCollapsible } from './BlockRFQHistoryStrategyCollapsible';
import { TradeIndicator } from './TradeIndicator';

type Props = { blockRfq: BlockRfqRecord; onDismiss: () => void; isRecentTrade?: boolean };

export function BlockRFQTradeExecutedContent({ blockRfq, onDismiss, isRecentTrade }: Props) {
  // Used for the taker section, which a public trade leaves out. For the user's own RFQs the
  // section is there even when no taker is named; `isDisclosed` is then false, and the allocations
  // are still passed on.
  const { taker, trade_allocations } = blockRfq;
  return (
    <PictureBackground source={background} isStretched style={styles.content}>
      <BlockRFQHistoryDrawerHeader blockRfq={blockRfq} onDismiss={onDismiss} />
      <BottomSheetScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.sections}>
        {!isRecentTrade && (
          <BlockRFQTakerCollapsible isDisclosed={!!taker} takerName={taker} tradeAllocations={trade_allocations} />
        )}
        <BlockRFQHistoryStrategyCollapsible blockRfq={blockRfq} isRecentTrade={isRecentTrade} />
        <TradeIndicator blockRfq={blockRfq} />
        <BlockRFQHistoryQuotesTable blockRfq={blockRfq} />
      </BottomSheetScrollView>
      <BlockRFQHistoryDrawerFooter blockRfq={blockRfq} onDismiss={onDismiss} isFilled />
    </PictureBackground>
  );
}

/**
 * `flex: 1` lets the background fill the sheet, which keeps the footer at its bottom edge.
 */
const styles = StyleSheet.create({
  content: { flex: 1 },
  sections: { gap: 16, paddingHorizontal: 20, paddingBottom: 16 },
});
