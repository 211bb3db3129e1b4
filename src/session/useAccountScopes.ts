/*
 * Turns the scope text of the client's login into read and write rights for four areas and holds
 * them in React state. The text is read at the first render, then again in an effect when the
 * client, the live state or the username changes. A missing text doesn't replace the state.
 */
import { weakMapMemoize } from '@reduxjs/toolkit';
import { useState } from 'react';
import type { ZolvantClient } from '../api-client/client/ZolvantClient';
import { parseScope, type ScopeRecord } from '../api-client/connection/scopes';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useAppSelector } from '../store/hooks';
import { usernameSelector } from '../store/selectors/userSelectors';
import { useIsUserLive } from './useIsUserLive';

type Rights = ScopeRecord['account'];
type AccountScopes = Record<'account' | 'trade' | 'wallet' | 'blockRfq', Rights>;

/**
 * The rights until a first scope text has been read: nothing is allowed.
 */
const NO_RIGHTS: Rights = { read: false, write: false };
const NO_SCOPES: AccountScopes = { account: NO_RIGHTS, trade: NO_RIGHTS, wallet: NO_RIGHTS, blockRfq: NO_RIGHTS };

// Memoized by text: a new object would render each card of a list again
const toScopes = weakMapMemoize((text: string): AccountScopes => {
  const { account, trade, wallet, block_rfq } = parseScope(text);
  return { account, trade, wallet, blockRfq: block_rfq };
});

function readScopes(client: ZolvantClient): AccountScopes | undefined {
  const text = client.getScopeStringFromAuthData();
  return text ? toScopes(text) : undefined;
}

/** What the current login may read and change. Without a login, the scopes of the last one. */
export function useAccountScopes(): AccountScopes {
  const client = useZolvantClient();
  const isLive = useIsUserLive();
  const username = useAppSelector(usernameSelector);
  const [scopes, setScopes] = useState(() => readScopes(client) ?? NO_SCOPES);

  useIsomorphicEffect(() => {
    // While the user isn't live, the previous rights stay. An unchanged text gives the same
    // memoized object, so setting it again changes nothing for the components.
    const present = isLive && username ? readScopes(client) : undefined;
    if (present) setScopes(present);
  }, [client, isLive, username]);

  return scopes;
}
