import { useCallback, useEffect, useRef, useState } from 'react';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { useAppState } from '../../platform/app-state/appState';
import { reloadApp } from '../../platform/reload/reloadApp';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useToast } from '../../store/toasts/useToast';
import { CodeField } from './CodeField';
import { PinLayout } from './PinLayout';
import { countWrongPin, forgetWrongPins, hasAttemptsLeft, readPin } from './storedPin';
import { useSignOutEverywhere } from './useSignOutEverywhere';

/** Asks for the PIN. After three wrong ones in a row, all accounts on this device are logged out. */
export function EnterPin() {
  const { isAuthenticated, setIsAuthenticated, setIsPinScreenShown } = useLocalAuthState();
  const { showToast } = useToast();
  const signOutEverywhere = useSignOutEverywhere();
  const appState = useAppState();
  const [wrongPins, setWrongPins] = useState(0);
  const isSigningOut = useRef(false);

  const handleLogout = useCallback(async () => {
    if (isSigningOut.current) return;
    isSigningOut.current = true;
    // Otherwise the screens would load once more before the restart
    if (!(await signOutEverywhere())) setIsPinScreenShown(false);
  }, [signOutEverywhere, setIsPinScreenShown]);

  const checkAttempts = useCallback(() => {
    if (isSigningOut.current || hasAttemptsLeft()) return;
    showToast({ variant: 'error', bottomText: t('PinCode.attemptsFailed') });
    void handleLogout();
  }, [showToast, handleLogout]);

  // The last attempt may have been used in another tab
  // biome-ignore lint/correctness/useExhaustiveDependencies: each return to the app counts
  useEffect(checkAttempts, [checkAttempts, appState]);

  useEffect(() => {
    if (isAuthenticated && !isSigningOut.current) setIsPinScreenShown(false);
  }, [isAuthenticated, setIsPinScreenShown]);

  const enter = (pin: string) => {
    if (isSigningOut.current) return false;
    const storedPin = readPin();
    if (!storedPin) {
      // Nothing to compare with: an older build's PIN could not be moved yet, or another tab is signing out
      void reloadApp();
      return false;
    }
    const isRight = pin === storedPin;
    if (isRight) {
      forgetWrongPins();
      setIsAuthenticated(true);
    } else {
      countWrongPin();
      setWrongPins(wrongPins + 1);
      checkAttempts();
    }
    return isRight;
  };

  const message = wrongPins ? t('pinCode.pinInvalid') : t('pinCode.pinEnter');
  return (
    <PinLayout
      title={t('authMethod.pinCode.title')}
      message={message}
      attempt={wrongPins}
      headerRight={
        <Pressable role="button" biggerHitbox onPress={handleLogout}>
          <Typography variant="body2">{t('pinCode.signOut')}</Typography>
        </Pressable>
      }
    >
      <CodeField label={message} onEnter={enter} />
    </PinLayout>
  );
}
