import { useCallback } from 'react';
import { type BlockRfqsParams, withoutNulls } from '../../api-client/methods/blockTrades';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { BlockRfqRecord, BlockRfqRole } from '../../api-client/types/blockRfq';
import { useAppSelector } from '../../store/hooks';
import { blockRfqIsMaker } from '../../store/selectors/blockRfqSelectors';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { getRoleFromCreator, type RfqCreator } from './rfqFilters';

type Filter = {
  /** Undefined for all */
  currency?: string;
  creator: RfqCreator;
  tradedOnly: boolean;
};

/** Functions to load the user's past RFQs and to subscribe to RFQs that close. They change whenever the filter does. */
export function useBlockRfqHistory({ currency, creator, tradedOnly }: Filter) {
  const client = useZolvantClient();
  const isMaker = useAppSelector(blockRfqIsMaker);
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  // Users who are not makers are the taker of all their RFQs
  const role = isMaker ? getRoleFromCreator(creator) : 'taker';
  const tradedState = isMaker ? 'traded' : 'filled';
  const state = tradedOnly ? tradedState : 'closed';

  const blockRfqHistoryFetch = useCallback(
    (page: Pick<BlockRfqsParams, 'count' | 'continuation'>) => client.getBlockRfqs({ ...page, currency, role, state }),
    [client, currency, role, state],
  );

  /** `onResumed` is called after a break, when reports may have been missed. */
  const blockRfqHistorySubscribe = useCallback(
    (onRfq: (rfq: BlockRfqRecord) => void, onResumed?: () => void): (() => void) | undefined => {
      if (!isLoggedIn) return undefined;
      const listener = ({ data }: { data: BlockRfqRecord | null }) => {
        if (data && data.state !== 'open' && (state === 'closed' || data.state === state)) onRfq(withoutNulls(data));
      };
      const roles: BlockRfqRole[] = role ? [role] : ['taker', 'maker'];
      const ends = roles.map((one) =>
        client.subscribe<BlockRfqRecord | null>(`block_rfq.${one}.${currency?.toLowerCase() ?? 'any'}`, listener, {
          suppressFirstCache: true,
          onResumed,
        }),
      );
      return () => {
        for (const end of ends) end();
      };
    },
    [client, currency, role, state, isLoggedIn],
  );

  return { blockRfqHistoryFetch, blockRfqHistorySubscribe };
}
