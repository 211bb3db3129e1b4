import { useAppSelector } from '../../store/hooks';
import { type BlockRfqWithQuotes, ownOpenBlockRfqsSelector } from '../../store/selectors/blockRfqSelectors';

/** The user's own open RFQs, the latest expiration first. */
export function useGetOpenBlockRFQData(): { blockRFQs: BlockRfqWithQuotes[] } {
  return { blockRFQs: useAppSelector(ownOpenBlockRfqsSelector) };
}
