import { memo, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Column } from '../../design-system/layout/Column';
import { LegendList } from '../../design-system/lists/LegendList';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import type { BlockRfqWithQuotes } from '../../store/selectors/blockRfqSelectors';
import { loadStatusSelector } from '../../store/selectors/userSelectors';
import { useGetOpenBlockRFQData } from '../live/useGetOpenBlockRFQData';
import { BlockRFQTradeDrawer } from '../trade/BlockRFQTradeDrawer';
import { BlockRFQCancelDrawer } from './BlockRFQCancelDrawer';
import { BlockRFQCard } from './BlockRFQCard';

type Side = 'bid' | 'ask';

type Props = {
  isBrokerageEnabled: boolean;
  /** Shows the RFQ if it is filled, and resolves to whether it is */
  onTrade: (blockRfqId: number) => Promise<boolean>;
};

/** The user's open RFQs. */
export function BlockRFQList({ isBrokerageEnabled, onTrade }: Props) {
  const { blockRFQs } = useGetOpenBlockRFQData();
  const status = useAppSelector((state) => loadStatusSelector(state, 'fetchBlockRfqs'));
  const [pressed, setPressed] = useState<{ id: number; side: Side }>();
  const [cancelledId, setCancelledId] = useState<number>();
  const open = useCallback((id: number, side: Side) => setPressed({ id, side }), []);

  // The sheets of an RFQ close when it ends, for whatever reason
  const traded = blockRFQs.find(({ block_rfq_id }) => block_rfq_id === pressed?.id);
  const cancelled = blockRFQs.find(({ block_rfq_id }) => block_rfq_id === cancelledId);
  // An RFQ that was only missing for a moment must not open them again by itself
  if (pressed && !traded) setPressed(undefined);
  if (cancelledId !== undefined && !cancelled) setCancelledId(undefined);

  return (
    <>
      <LegendList
        data={blockRFQs}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          // The list recycles its rows: an open swipe must not move on to another RFQ
          <Row key={item.block_rfq_id} blockRfq={item} onPress={open} onCancel={setCancelledId} />
        )}
        ItemSeparatorComponent={Gap}
        withoutTopInset={isBrokerageEnabled}
        status={status}
        emptyListText={t('BlockRFQList.noActiveRFQs')}
      />
      {traded && pressed && (
        <BlockRFQTradeDrawer
          key={traded.block_rfq_id}
          isOpen
          blockRfq={traded}
          side={pressed.side}
          // Called after the sheet has slid away: another card may have been pressed by then
          onDismiss={() => setPressed((latest) => (latest === pressed ? undefined : latest))}
          onCancelRfq={() => setCancelledId(traded.block_rfq_id)}
          onTrade={onTrade}
        />
      )}
      {cancelled && (
        <BlockRFQCancelDrawer
          key={`cancel ${cancelled.block_rfq_id}`}
          isOpen
          blockRfqId={cancelled.block_rfq_id}
          onDismiss={() => setCancelledId(undefined)}
        />
      )}
    </>
  );
}

const keyOf = ({ block_rfq_id }: BlockRfqWithQuotes) => String(block_rfq_id);

type RowProps = {
  blockRfq: BlockRfqWithQuotes;
  onPress: (id: number, side: Side) => void;
  onCancel: (id: number) => void;
};

/** Re-renders only when its own RFQ changes. */
const Row = memo(function BlockRfqRow({ blockRfq, onPress, onCancel }: RowProps) {
  return (
    <Column>
      <BlockRFQCard blockRfq={blockRfq} onPress={(side) => onPress(blockRfq.block_rfq_id, side)} onCancel={onCancel} />
    </Column>
  );
});

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({ gap: { height: 8 } });
