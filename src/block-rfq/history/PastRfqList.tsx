/*
 * Connects a page of past RFQs to the generic `HistoryList` and opens a drawer for the card that
 * was pressed. Rows flow down from the caller's hook; a press stores the record here, which mounts
 * the drawer, and dismissing clears it, which unmounts the drawer again.
 */
import { type ComponentProps, useState } from 'react';
import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import { HistoryList } from '../../trading/history/HistoryList';
import { BlockRFQHistoryCard } from './BlockRFQHistoryCard';
import { BlockRFQHistoryDrawer } from './BlockRFQHistoryDrawer';
import type { useBlockRfqHistoricalData } from './useBlockRfqHistoricalData';

type ListProps = ComponentProps<typeof HistoryList<BlockRfqRecord>>;

/**
 * The omitted props are set below, so callers can't pass them. `history` asks for just three
 * fields, which lets a caller hand in a copy with other rows.
 */
type Props = Omit<ListProps, 'history' | 'keyOf' | 'renderCard' | 'onScrollEndDrag'> & {
  history: Pick<ReturnType<typeof useBlockRfqHistoricalData>, 'blockRfqs' | 'status' | 'onScrollEndDrag'>;
  isRecentTrade?: boolean;
};

/** Past RFQs, and the drawer of the one that was pressed. */
export function PastRfqList({ history, isRecentTrade, ...props }: Props) {
  const { blockRfqs, status, onScrollEndDrag } = history;
  // Holds the record and not its position, so the drawer keeps its RFQ when the rows change
  // beneath it.
  const [pressed, setPressed] = useState<BlockRfqRecord>();
  return (
    <>
      <HistoryList
        {...props}
        history={{ rows: blockRfqs, status, loadMore: onScrollEndDrag }}
        onScrollEndDrag={onScrollEndDrag}
        keyOf={keyOf}
        renderCard={(rfq) => (
          <BlockRFQHistoryCard blockRfq={rfq} isRecentTrade={isRecentTrade} onPress={() => setPressed(rfq)} />
        )}
      />
      {pressed && (
        <BlockRFQHistoryDrawer
          key={pressed.block_rfq_id}
          isOpen
          blockRfq={pressed}
          isRecentTrade={isRecentTrade}
          onDismiss={() => setPressed(undefined)}
        />
      )}
    </>
  );
}

const keyOf = ({ block_rfq_id }: BlockRfqRecord) => String(block_rfq_id);
