/*
 * Shows a tall sheet where a taker sets a price and side for an open RFQ, and a second sheet that
 * confirms them. A press in the order form is stored as a fixed trade, and the confirmation works
 * from that copy while the form keeps following the live record. The form is blocked as long as a
 * trade awaits confirmation or a request under the RFQ's trade key is running. Dismissing the
 * confirmation leads back to the form, whereas its success callback dismisses the whole drawer.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import isBasisTrade from '../../model/block-rfq/isBasisTrade';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useIsUnderWay } from '../../session/actions/ActionsContext';
import type { BlockRfqWithQuotes } from '../../store/selectors/blockRfqSelectors';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { BlockRFQTakerCollapsible } from '../summaries/BlockRFQTakerCollapsible';
import { RfqSheetHeader } from '../summaries/RfqSheetHeader';
import { BlockRFQConfirmTradeDrawer } from './BlockRFQConfirmTradeDrawer';
import { BlockRFQExpirationCounter } from './BlockRFQExpirationCounter';
import { BlockRFQOrderForm } from './BlockRFQOrderForm';
import { BlockRFQStrategySection } from './BlockRFQStrategySection';
import type { PressedTrade } from './PressedTrade';
import { getRfqTradeKey } from './useAcceptBlockRfq';

export type BlockRFQTradeDrawerProps = {
  isOpen: boolean;
  /** The live record. Its id is also needed as the `key`: a price meant for one RFQ must never trade another */
  blockRfq: BlockRfqWithQuotes;
  /** The side that was pressed on the card */
  side: 'bid' | 'ask';
  onDismiss: () => void;
  /** Asks whether to cancel the whole RFQ */
  onCancelRfq: () => void;
  /** Loads the RFQ, shows it if it is filled, and resolves to whether it is. Outlives the drawer. */
  onTrade: (blockRfqId: number) => Promise<boolean>;
};

/**
 * Kept outside the component so that each render hands the sheet the same array, not a new one
 * that looks like a change of snap points.
 */
const HEIGHT = ['90%'];

/**
 * Spot and linear instruments are shown in their base currency, others in the currency of their
 * name. A missing name, or one that can't be split, gives an empty string.
 */
function getCurrency(instrumentName: string | undefined): string {
  const parts = ZolvantTypes.splitInstrument(instrumentName);
  return (parts?.isSpot || parts?.isLinear ? parts.base_currency : parts?.currency) ?? '';
}

/** Where the taker trades an open RFQ on its quotes. */
export function BlockRFQTradeDrawer({ isOpen, blockRfq, onDismiss, onCancelRfq, onTrade }: BlockRFQTradeDrawerProps) {
  const { trackEvent } = useAnalytics();
  const { block_rfq_id, legs, hedge, amount, taker, trade_allocations, expiration_timestamp } = blockRfq;
  // The first leg stands for the whole structure. An RFQ without legs gets an empty currency and
  // doesn't throw.
  const currency = getCurrency(legs[0]?.instrument_name);
  // The key is built from the RFQ's id alone, so a drawer that is closed and opened again still
  // sees a trade sent from the earlier one.
  const isUnderWay = useIsUnderWay(getRfqTradeKey(block_rfq_id));
  // `trade` is missing until the first press and stays set when the confirmation is dismissed.
  // Only `isConfirming` changes then, so the second sheet remains mounted with its content while
  // it closes.
  const [{ trade, isConfirming }, setPressed] = useState<{ trade?: PressedTrade; isConfirming: boolean }>({
    isConfirming: false,
  });

  // The cleanup reports the closing both when `isOpen` turns false and when an open drawer is
  // unmounted, so an opening event is followed by its closing one.
  useEffect(() => {
    if (!isOpen) return;
    trackEvent('block_rfq_taker_trade_drawer_open');
    return () => trackEvent('block_rfq_taker_trade_drawer_closed');
  }, [isOpen, trackEvent]);

  // Both fields are set together, so the confirmation can't open with the trade of an earlier
  // press.
  const press = (next: PressedTrade) => {
    trackEvent('block_rfq_taker_buy_sell_pressed', { orderDirection: next.direction });
    setPressed({ trade: next, isConfirming: true });
  };

  return (
    <>
      <BottomSheet
        isOpen={isOpen}
        onDismiss={onDismiss}
        aria-label={t('BlockRFQTradeDrawer.title')}
        snapPoints={HEIGHT}
        withBackdrop={false}
        handleComponent={null}
        withContainer={false}
        hideBottomInset
      >
        <View style={styles.drawer} testID="trade-drawer">
          <View style={styles.header}>
            <RfqSheetHeader title={t('BlockRFQTradeDrawer.title')} blockRfqId={block_rfq_id} onClose={onDismiss} />
          </View>
          <BottomSheetScrollView
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            style={styles.content}
          >
            <VStack space={2} style={styles.panel}>
              <BlockRFQOrderForm
                blockRfq={blockRfq}
                isBasisTrade={isBasisTrade(legs, hedge, amount)}
                isBlocked={isConfirming || isUnderWay}
                onPress={press}
              />
              <BlockRFQTakerCollapsible
                isDisclosed={!!taker}
                tradeAllocations={trade_allocations}
                withBackgroundColor={false}
              />
              <BlockRFQStrategySection blockRfq={blockRfq} currency={currency} />
            </VStack>
          </BottomSheetScrollView>
          <BlockRFQExpirationCounter
            expirationTimestamp={expiration_timestamp}
            onDismiss={onDismiss}
            onCancel={onCancelRfq}
          />
        </View>
      </BottomSheet>
      {trade && (
        <BlockRFQConfirmTradeDrawer
          isOpen={isConfirming}
          trade={trade}
          currency={currency}
          onDismiss={() => setPressed({ trade, isConfirming: false })}
          onSuccess={onDismiss}
          onTrade={onTrade}
        />
      )}
    </>
  );
}

const fill = theme.color.darkGray[100];

/**
 * `overflow` clips the content to the rounded top corners. The scroll view takes the height that
 * the header and the expiration counter leave, which keeps both in view.
 */
const styles = StyleSheet.create({
  drawer: { flex: 1, borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: fill, overflow: 'hidden' },
  header: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 16 },
  content: { flex: 1, paddingHorizontal: 12 },
  panel: { padding: 12, marginBottom: 16, borderRadius: 12, backgroundColor: theme.color.darkGray[80] },
});
