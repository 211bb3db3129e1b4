import { useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { latestClockReading, onExchangeClockRead } from '../../api-client/client/exchangeClock';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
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

/** Locks the app and asks for biometrics or the PIN. For the component that covers all screens meanwhile. */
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
  const clockReading = useSyncExternalStore(onExchangeClockRead, latestClockReading);
  useExplainSignOut();
  const memory = useRef<LockMemory>(undefined);

  const { isAuthenticated, isPinScreenShown, isConnecting, isLoggingIn } = state;
  const { availableTypes, isLoadingAvailableTypes, isAuthenticating, biometricAuthFailure } = biometrics;
  const hasBiometrics = availableTypes.facial || availableTypes.fingerprint;

  // Runs after every render, since each input causes one, except for the logins that this tab saves, which change together
  // with others. A layout effect, so that the app is locked before it is painted and before anything that waits for the
  // lock, such as a link, can continue.
  useLayoutEffect(() => {
    // Counts for this start only. A later mark is meant for the next start, or for another browser tab
    const markAtStart = memory.current ? 'false' : accountSwitch;
    const inputs: LockInputs = {
      now: Date.now(),
      runningMs: performance.now(),
      clockReading,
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
      isPinReadable: MMKVStorage.hasSecrets,
      isBiometricAuthEnabled,
      biometrics: isLoadingAvailableTypes ? 'probing' : hasBiometrics ? 'available' : 'none',
      isPromptOpen: isAuthenticating,
      hasPromptFailed: biometricAuthFailure,
      isSwitchingAccount: isAccountSwitch(markAtStart),
      forceNativeVersionUpdate,
    };
    const decision = evaluateLock(inputs, memory.current ?? newLockMemory(inputs));
    memory.current = decision.memory;

    if (decision.isAuthenticated !== isAuthenticated) setIsAuthenticated(decision.isAuthenticated);
    if (markAtStart !== 'false') setAccountSwitch('false');
    if (decision.resetsPromptFailure) setBiometricAuthFailure(false);
    if (decision.restartsApp) void reloadApp();
    if (decision.ask === 'biometrics') {
      const texts = { title: t('authMethod.biometrics.title'), cancel: t('authMethod.biometrics.cancel') };
      void authenticate(texts).then((result) => {
        if (result?.success) setIsAuthenticated(true);
      });
    }
    if (decision.ask === 'pin') setIsPinScreenShown(true);
  });
}
