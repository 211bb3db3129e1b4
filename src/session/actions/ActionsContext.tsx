import {
  createContext,
  type PropsWithChildren,
  useContext,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useAppStore } from '../../store/hooks';
import { useToast } from '../../store/toasts/useToast';
import { useLocalAuthState } from '../LocalAuthStateContext';
import { Actions } from './Actions';

const ActionsContext = createContext<Actions | null>(null);

/** Belongs above all screens, so that an action continues after its screen is closed. */
export function ActionsProvider({ children }: PropsWithChildren) {
  const client = useZolvantClient();
  const store = useAppStore();
  const { showToast } = useToast();
  const { isLocked } = useLocalAuthState();
  const [actions] = useState(() => new Actions());

  useLayoutEffect(() => actions.start({ client, store, showToast }), [actions, client, store, showToast]);
  useLayoutEffect(() => actions.setLocked(isLocked), [actions, isLocked]);

  return <ActionsContext value={actions}>{children}</ActionsContext>;
}

/**
 * For every request that moves money or changes an order, an address or a permission. When `act` resolves, failures
 * have been reported to the user:
 *
 *     const { status } = await act({ key: 'withdraw', request: client.withdraw, params: withdrawal, reload });
 *     if (status === 'done') showToast({ variant: 'success', bottomText });
 */
export function useActions(): Actions {
  const actions = useContext(ActionsContext);
  if (!actions) throw new Error('useActions must be used within an ActionsProvider');
  return actions;
}

/** Whether an action with this key, or one in this group, is pending or in its cool-down. */
export function useIsUnderWay(key: string): boolean {
  const actions = useActions();
  return useSyncExternalStore(actions.subscribe, () => actions.isUnderWay(key));
}
