import { useCallback } from 'react';
import { isZolvantError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { BlockRfqRequest } from '../../api-client/types/blockRfq';
import { t } from '../../i18n/translate';
import { useActions, useIsUnderWay } from '../../session/actions/ActionsContext';
import { useAppDispatch } from '../../store/hooks';
import { initializeUserData } from '../../store/thunks/initializeUserData';
import type { ToastData } from '../../store/toasts/ToastData';

const KEY = 'createBlockRfq';

/** Lists the minimum amounts of a refusal: "btc_option: 25" becomes "BTC option: 25". */
function explainMinimums(error: unknown): ToastData | undefined {
  const data = isZolvantError(error) ? error.data : undefined;
  if (!data || typeof data !== 'object' || !data.minimums) return undefined;
  const listItems = Object.entries(data.minimums).map(([key, least]) => {
    const [currency = '', kind = ''] = key.split('_');
    return `${currency.toUpperCase()} ${kind}: ${least}`;
  });
  return { variant: 'error', bottomText: t('BlockRFQConfirmationDrawer.insufficientAmount'), listItems };
}

/** Sends an RFQ to the exchange: only one at a time, whichever screen it comes from. */
export function useCreateBlockRfq() {
  const client = useZolvantClient();
  const { act } = useActions();
  const dispatch = useAppDispatch();
  const isSending = useIsUnderWay(KEY);
  const create = useCallback(
    (params: BlockRfqRequest) =>
      act({
        key: KEY,
        request: client.createBlockRfq,
        params,
        explainRefusal: explainMinimums,
        reload: () => dispatch(initializeUserData(false, ['fetchBlockRfqs'])),
      }),
    [act, client, dispatch],
  );
  return { create, isSending };
}
