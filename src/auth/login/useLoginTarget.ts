import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useConfig } from '../../config/ConfigContext';
import { useEnvironment } from '../../config/EnvironmentContext';
import { useAppRoute } from '../../navigation/routes';
import { reloadApp } from '../../platform/reload/reloadApp';
import { useVirtualZolvantClient } from '../../startup/connection/useVirtualZolvantClient';
import { useLocalAuthState } from '../../startup/LocalAuthStateContext';
import { useAppDispatch } from '../../store/hooks';
import { userActions } from '../../store/user/userSlice';
import { useCloseLoginStack } from '../layout/useCloseLoginStack';

/** What a screen logs in to: the app's own exchange, or the one that its route names. */
export function useLoginTarget() {
  const { virtualIsTest, expiredEmail } = useAppRoute<'LoginModal'>().params ?? {};
  const isElsewhere = virtualIsTest !== undefined;
  const { env, globalDomain } = useConfig();
  const environment = useEnvironment();
  const appClient = useZolvantClient();
  const { virtualZolvantClient, connectVirtualZolvantClient } = useVirtualZolvantClient(virtualIsTest);
  const { setIsLoggingIn } = useLocalAuthState();
  const closeLoginStack = useCloseLoginStack();
  const dispatch = useAppDispatch();

  /** Before each login. It never fails: without a connection the login does. */
  const connect = async () => {
    if (!isElsewhere) return;
    await connectVirtualZolvantClient();
    // Else the login would wait for a line, for as long as that takes
    if (!virtualZolvantClient.mainConnection.isOpen) virtualZolvantClient.clean();
  };

  /** After a login: the app goes on with the new session. */
  const enterApp = async () => {
    if (isElsewhere) environment.setTestnet(virtualIsTest, true);
    // The app's client only takes up a session that another one has got when it starts
    if (isElsewhere || expiredEmail) {
      await reloadApp();
      // Should the app still be there, it is not to stay covered
      setIsLoggingIn(false);
      return;
    }
    dispatch(userActions.setShowWelcomeMessage(true));
    closeLoginStack();
  };

  return {
    client: isElsewhere ? virtualZolvantClient : appClient,
    connect,
    enterApp,
    closeLoginStack,
    virtualIsTest,
    isTestnet: virtualIsTest ?? environment.isTestnet,
    /** Web domain of the exchange. */
    domain: isElsewhere ? (virtualIsTest ? env.testDomain : globalDomain) : environment.domain,
  };
}
