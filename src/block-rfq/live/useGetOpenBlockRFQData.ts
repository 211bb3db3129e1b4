import { useAppSelector } from '../../store/hooks';
import { type BlockRfqWithQuotes, filteredBlockRfqsSelector } from '../../store/selectors/blockRfqSelectors';

/** The user's own open RFQs, the latest expiration first. */
export function useGetOpenBlockRFQData(): { blockRFQs: BlockRfqWithQuotes[] } {
  return {
    blockRFQs: useAppSelector((state) => filteredBlockRfqsSelector(state, 'open', '', '', 'myRfqs', 'showAll', '')),
  };
}
