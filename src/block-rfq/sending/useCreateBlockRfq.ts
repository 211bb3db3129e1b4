/*
 * Sends an RFQ through the session's actions and settles what happened when no answer comes.
 * Before sending, create notes which RFQs are open. If the request stays unanswered, the open ones
 * are reloaded, and a new one with the same legs turns the outcome into a success. The text and
 * the outcome both rest on that one check, so they can't contradict each other.
 */
import { useCallback } from 'react';
import { isZolvantError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { BlockRfqRecord, BlockRfqRequest } from '../../api-client/types/blockRfq';
import { t } from '../../i18n/translate';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import type { Outcome } from '../../session/actions/Action';
import { useActions, useIsUnderWay } from '../../session/actions/ActionsContext';
import { useAppStore } from '../../store/hooks';
import { ownOpenBlockRfqsSelector } from '../../store/selectors/blockRfqSelectors';
import { initializeUserData } from '../../store/thunks/initializeUserData';
import type { ToastData } from '../../store/toasts/ToastData';

const KEY = 'createBlockRfq';

/** Lists the minimum amounts of a refusal: "btc_option: 25" becomes "BTC option: 25". */
function explainMinimums(error: unknown): ToastData | undefined {
  const data = isZolvantError(error) ? error.data : undefined;
  // Any other error yields undefined, so this function has no explanation for it.
  if (!data || typeof data !== 'object' || !data.minimums) return undefined;
  const listItems = Object.entries(data.minimums).map(([key, least]) => {
    const [currency = '', kind = ''] = key.split('_');
    return `${currency.toUpperCase()} ${kind}: ${least}`;
  });
  return { variant: 'error', bottomText: t('BlockRFQConfirmationDrawer.insufficientAmount'), listItems };
}

/**
 * A record stores each leg as a ratio of its overall amount, the request as a full amount: a ratio
 * of 2 at 100 matches a leg of 200. The order of the legs doesn't matter.
 */
const hasLegsOf = ({ legs, amount }: BlockRfqRecord, request: BlockRfqRequest): boolean =>
  legs.length === request.legs.length &&
  legs.every(({ instrument_name, direction, ratio }) =>
    request.legs.some(
      (leg) =>
        leg.instrument_name === instrument_name &&
        leg.direction === direction &&
        leg.amount === floatMultiply(ratio, amount),
    ),
  );

/**
 * Sends an RFQ to the exchange: only one at a time, whichever screen it comes from. If the answer is lost, but the RFQ
 * is open by then, it counts as sent.
 */
export function useCreateBlockRfq() {
  const client = useZolvantClient();
  const { act } = useActions();
  const store = useAppStore();
  const isSending = useIsUnderWay(KEY);
  const create = useCallback(
    async (params: BlockRfqRequest): Promise<Outcome<unknown>> => {
      // Reads the store at each call, because the list is needed both before sending and after the
      // reload.
      const openRfqs = () => ownOpenBlockRfqsSelector(store.getState());
      // Has to be taken before sending. Otherwise an older RFQ with the same legs would pass for
      // the one just sent.
      const earlier = new Set(openRfqs().map(({ block_rfq_id }) => block_rfq_id));
      const isOpen = () => openRfqs().some((rfq) => !earlier.has(rfq.block_rfq_id) && hasLegsOf(rfq, params));
      const outcome = await act({
        key: KEY,
        request: client.createBlockRfq,
        params,
        explainRefusal: explainMinimums,
        reload: () => store.dispatch(initializeUserData(false, ['fetchBlockRfqs'])),
        // Null if the RFQ turned up, as there is nothing left for the user to check.
        unansweredText: () => (isOpen() ? null : t('commonScreen.error.noAnswer')),
      });
      // The answer itself is lost, so callers get a success without one.
      return outcome.status === 'unanswered' && isOpen() ? { status: 'done', answer: undefined } : outcome;
    },
    [act, client, store],
  );
  return { create, isSending };
}
