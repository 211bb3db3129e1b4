/*
 * Shows a pressed RFQ in a bottom sheet over a blurred background. `isTradedRfq` picks the body:
 * the executed view with quotes and allocations, or the closed view with a picture and a reason.
 * Both bodies get the same `onDismiss`, so their own close buttons and the sheet itself end in the
 * same callback, and the owner of the drawer decides what closing means.
 */
import { BlurView } from 'expo-blur';
import { StyleSheet, View } from 'react-native';
import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { theme } from '../../design-system/theme/theme';
import { isTradedRfq } from '../../model/block-rfq/tradedRfq';
import { BlockRFQClosedTradeContent } from './drawer/BlockRFQClosedTradeContent';
import { BlockRFQTradeExecutedContent } from './drawer/BlockRFQTradeExecutedContent';
import { getRfqOutcome } from './drawer/getRfqOutcome';

type Props = {
  blockRfq?: BlockRfqRecord;
  isOpen: boolean;
  onDismiss: () => void;
  /** The RFQ comes from the public list of block trades */
  isRecentTrade?: boolean;
};

/**
 * A single stop, so the sheet has one height. It sits outside the component to keep the same array
 * between renders.
 */
const HEIGHT = ['90%'];

/** An RFQ that is no longer open: its outcome, and a button to send it again. */
export function BlockRFQHistoryDrawer({ blockRfq, isOpen, onDismiss, isRecentTrade }: Props) {
  // Without a record nothing is drawn, even if `isOpen` is true, as the title and the choice of
  // body both need one.
  if (!blockRfq) return null;
  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={onDismiss}
      snapPoints={HEIGHT}
      handleComponent={null}
      withBackdrop={false}
      withContainer={false}
      withoutBottomBackgroundColor
      aria-label={getRfqOutcome(blockRfq).title}
    >
      <BlurView intensity={80} tint="dark" style={styles.sheet}>
        <View style={styles.content} testID="rfq-history-drawer">
          {isTradedRfq(blockRfq) ? (
            <BlockRFQTradeExecutedContent blockRfq={blockRfq} onDismiss={onDismiss} isRecentTrade={isRecentTrade} />
          ) : (
            <BlockRFQClosedTradeContent blockRfq={blockRfq} onDismiss={onDismiss} />
          )}
        </View>
      </BlurView>
    </BottomSheet>
  );
}

/**
 * `e6` is appended as the alpha channel, 230 of 255 or about 90% opaque, which needs the theme
 * colour to be a six-digit hex string. `overflow` clips the blur to the rounded corners.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, overflow: 'hidden', borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  // Lets the list show through a little
  content: { flex: 1, backgroundColor: `${theme.color.darkGray[200]}e6` },
});
