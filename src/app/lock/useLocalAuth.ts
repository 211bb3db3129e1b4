import { useLayoutEffect, useRef } from 'react';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager.ts';
import { useConfig } from '../../config/ConfigContext';
import { useSetting } from '../../config/useSetting';
import { t } from '../../i18n/translate';
import { useAppState } from '../../platform/app-state/appState';
import { useBiometricAuth } from '../../platform/biometrics/useBiometricAuth';
import { reloadApp } from '../../platform/reload/reloadApp';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { isAccountSwitch } from '../../startup/connection/accountSwitch';
import { useAppSelector } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { evaluateLock, type LockInputs, type LockMemory, newLockMemory } from './lockRules';
import { useExplainSignOut } from './useExplainSignOut';

/** Locks the app and asks the user for biometrics or the PIN. For whatever lies over all screens meanwhile. */
export function useLocalAuth(isAppStatusShown: boolean): void {
  const isConnected = useAppSelector(isConnectedSelector);
  const { forceNativeVersionUpdate } = useConfig();
  const [isPinEnabled] = useSetting('pinEnabled');
  const [isBiometricAuthEnabled] = useSetting('biometricAuthEnabled');
  const [accountSwitch, setAccountSwitch] = useSetting('isSwitchingAccount');
  const { setIsAuthenticated, setIsPinScreenShown, ...state } = useLocalAuthState();
  const { authenticate, setBiometricAuthFailure, ...biometrics } = useBiometricAuth();
  const isActive = useAppState() === 'active';
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  useExplainSignOut();
  const memory = useRef<LockMemory>(undefined);

  const { isAuthenticated, isPinScreenShown, isConnecting, isLoggingIn } = state;
  const { availableTypes, isLoadingAvailableTypes, isAuthenticating, biometricAuthFailure } = biometrics;
  const hasBiometrics = availableTypes.facial || availableTypes.fingerprint;

  // After every render: each of the inputs causes one, but for the saved logins, which change together with others.
  // Before it is seen, and before anything else that waits for the lock, such as a link, can go on.
  useLayoutEffect(() => {
    const inputs: LockInputs = {
      now: Date.now(),
      isActive,
      isConnected,
      isAppStatusShown,
      isPinScreenShown,
      isConnecting,
      isLoggingIn,
      isLoggedIn,
      hasSavedLogin: isLoggedIn || mobileSessionsManager.getActiveSessionsInfo().length > 0,
      isAuthenticated,
      isPinEnabled,
      isBiometricAuthEnabled,
      biometrics: isLoadingAvailableTypes ? 'probing' : hasBiometrics ? 'available' : 'none',
      isPromptOpen: isAuthenticating,
      hasPromptFailed: biometricAuthFailure,
      isSwitchingAccount: isAccountSwitch(accountSwitch),
      forceNativeVersionUpdate,
    };
    const verdict = evaluateLock(inputs, memory.current ?? newLockMemory(inputs));
    memory.current = verdict.memory;

    if (verdict.isAuthenticated !== isAuthenticated) setIsAuthenticated(verdict.isAuthenticated);
    if (verdict.endsAccountSwitch) setAccountSwitch('false');
    if (verdict.resetsPromptFailure) setBiometricAuthFailure(false);
    if (verdict.restartsApp) void reloadApp();
    if (verdict.ask === 'biometrics') {
      const texts = { title: t('authMethod.biometrics.title'), cancel: t('authMethod.biometrics.cancel') };
      void authenticate(texts).then((result) => {
        if (result?.success) setIsAuthenticated(true);
      });
    }
    if (verdict.ask === 'pin') setIsPinScreenShown(true);
  });
}
