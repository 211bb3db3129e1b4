import { useState } from 'react';
import { parseScope, type ScopeRecord } from '../api-client/connection/scopes.ts';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useAppSelector } from '../store/hooks';
import { usernameSelector } from '../store/selectors/userSelectors';
import { useIsUserLive } from './useIsUserLive';

type Rights = ScopeRecord['account'];
type AccountScopes = Record<'account' | 'trade' | 'wallet' | 'blockRfq', Rights>;

const NO_RIGHTS: Rights = { read: false, write: false };
const NO_SCOPES: AccountScopes = { account: NO_RIGHTS, trade: NO_RIGHTS, wallet: NO_RIGHTS, blockRfq: NO_RIGHTS };

/** What the present login may read and change. Without one, the rights known last. */
export function useAccountScopes(): AccountScopes {
  const client = useZolvantClient();
  const isLive = useIsUserLive();
  const username = useAppSelector(usernameSelector);
  const [scopes, setScopes] = useState(NO_SCOPES);

  useIsomorphicEffect(() => {
    const text = isLive && username ? client.getScopeStringFromAuthData() : null;
    if (!text) return;
    const { account, trade, wallet, block_rfq } = parseScope(text);
    setScopes({ account, trade, wallet, blockRfq: block_rfq });
  }, [client, isLive, username]);

  return scopes;
}
