import { useEffect, useRef } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useEnvironment } from '../../config/EnvironmentContext';
import { t } from '../../i18n/translate';
import { Modals, Screens, Stacks, useAppNavigation } from '../../navigation/routes';
import { type IncomingLink, takeLink, useWaitingLinks, waitingLinks } from '../../platform/links/incomingLinks';
import { useIsNavigationBlocked } from '../../session/useIsNavigationBlocked';
import { useVirtualZolvantClient } from '../../startup/connection/useVirtualZolvantClient';
import { useAppSelector } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';
import { usernameSelector } from '../../store/selectors/userSelectors';
import { useToast } from '../../store/toasts/useToast';
import { activateAccount, handleBrokerInvitation, type LinkOutcome } from './linkActions';

/** Follows links to a task for the user's account. For the screen with the bottom tabs. */
export function useLinkingHandle(): void {
  const navigation = useAppNavigation();
  const { showToast } = useToast();
  const { isTestnet } = useEnvironment();
  const client = useZolvantClient();
  const { virtualZolvantClient, connectVirtualZolvantClient } = useVirtualZolvantClient(isTestnet);
  useWaitingLinks();
  const isBlocked = useIsNavigationBlocked();
  const username = useAppSelector(usernameSelector);
  const isConnected = useAppSelector(isConnectedSelector);

  const actions: Record<string, (code: string | null) => Promise<LinkOutcome>> = {
    confirm_account: async (code) => {
      const outcome = await activateAccount(code, virtualZolvantClient);
      if (outcome.isSuccess) navigation.navigate(Stacks.Login, { screen: Modals.Login });
      return outcome;
    },
    reset_password_confirmation: async (code) => {
      if (code) navigation.navigate(Stacks.Login, { screen: Modals.PasswordReset, params: { code } });
      return {};
    },
    link_broker: async (code) => {
      const outcome = await handleBrokerInvitation(code, client);
      if (outcome.isSuccess) {
        const brokers = { screen: Screens.Brokers, initial: false } as const;
        navigation.navigate(Stacks.BottomTabs, { screen: Stacks.Menu, params: brokers });
      }
      return outcome;
    },
  };

  const actionOf = ({ action }: IncomingLink) => {
    const isReady = action !== 'link_broker' || (username && isConnected);
    return !isBlocked && isReady && Object.hasOwn(actions, action) ? actions[action] : undefined;
  };

  // A ref, as the app may be locked or the tabs unmounted by the time the second client has connected
  const latestActionOf = useRef<typeof actionOf>(undefined);
  useEffect(() => {
    latestActionOf.current = actionOf;
    return () => {
      latestActionOf.current = undefined;
    };
  });

  const underWay = useRef(new Set<IncomingLink>());

  const follow = async (link: IncomingLink) => {
    if (underWay.current.has(link)) return;
    underWay.current.add(link);
    await connectVirtualZolvantClient();
    underWay.current.delete(link);
    const act = latestActionOf.current?.(link);
    if (!act) return;
    takeLink(link);
    const { message, isError } = await act(link.code);
    if (message) showToast({ variant: isError ? 'error' : 'success', bottomText: t(message) });
  };

  // Runs after every render, since each change that a link may be waiting for causes one
  useEffect(() => {
    // An effect may run late, and would follow a link again that was taken since its render
    for (const link of waitingLinks()) if (actionOf(link)) void follow(link);
  });
}
