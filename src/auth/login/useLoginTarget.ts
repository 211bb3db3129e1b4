import { useContext, useState } from 'react';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import { useConfig } from '../../config/ConfigContext';
import { useEnvironment } from '../../config/EnvironmentContext';
import { useAppRoute } from '../../navigation/routes';
import { reloadApp } from '../../platform/reload/reloadApp';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useReportUnstored } from '../../session/useReportUnstored';
import { useAppDispatch } from '../../store/hooks';
import { userActions } from '../../store/user/userSlice';
import { LoginCoverContext } from '../LoginCoverContext';
import { useCloseLoginStack } from '../layout/useCloseLoginStack';
import { useTargetClient } from './useTargetClient';

/** The exchange that a screen logs in to: the app's own network, or the one given by its route. */
export function useLoginTarget() {
  const { virtualIsTest, expiredEmail } = useAppRoute<'LoginModal'>().params ?? {};
  const usesSeparateClient = virtualIsTest !== undefined;
  const { client, connect } = useTargetClient(virtualIsTest);
  const { env, globalDomain } = useConfig();
  const environment = useEnvironment();
  const localAuthState = useLocalAuthState();
  const setIsCovered = useContext(LoginCoverContext);
  const closeLoginStack = useCloseLoginStack();
  const dispatch = useAppDispatch();
  const reportUnstored = useReportUnstored();
  const [previousLogin] = useState(() =>
    mobileSessionsManager.getActiveSessionsInfo().find((login) => login.isCurrent),
  );

  /** For the start of a login on the screen, and for its end. */
  const setIsLoggingIn = (isLoggingIn: boolean) => {
    localAuthState.setIsLoggingIn(isLoggingIn);
    setIsCovered(isLoggingIn);
  };

  // Unless the new login has replaced it
  const restorePreviousLogin = () => {
    const { name = '' } = previousLogin ?? {};
    mobileSessionsManager.selectSession(mobileSessionsManager.getSessionInfoAndData(name) && name);
  };

  /** Continues in the app with the new session. */
  const enterApp = async () => {
    // The app's client only picks up another client's session when the app starts
    if (usesSeparateClient || expiredEmail) {
      const isStored =
        MMKVStorage.hasRoom(true) && (!usesSeparateClient || environment.setTestnet(virtualIsTest, true));
      if (reportUnstored(isStored)) await reloadApp();
      else restorePreviousLogin();
      // If the app wasn't reloaded, remove its loading screen
      setIsLoggingIn(false);
      return;
    }
    dispatch(userActions.setShowWelcomeMessage(true));
    closeLoginStack();
  };

  return {
    client,
    connect,
    setIsLoggingIn,
    enterApp,
    closeLoginStack,
    virtualIsTest,
    isTestnet: virtualIsTest ?? environment.isTestnet,
    /** The exchange's web domain. */
    domain: usesSeparateClient ? (virtualIsTest ? env.testDomain : globalDomain) : environment.domain,
  };
}
