import { useCallback, useEffect, useRef, useState } from 'react';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { Screens, Stacks, useAppNavigation, useAppRoute } from '../../navigation/routes';
import { useAppState } from '../../platform/app-state/appState';
import { useBackButton } from '../../platform/back-button/useBackButton';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useToast } from '../../store/toasts/useToast';
import { CodeField } from './CodeField';
import { PinLayout } from './PinLayout';
import { countWrongPin, forgetWrongPins, hasAttemptsLeft, readPin } from './storedPin';
import { useSignOutEverywhere } from './useSignOutEverywhere';

/** Asks for the PIN. The third wrong one in a row ends all logins of the device. */
export function EnterPin() {
  const navigation = useAppNavigation();
  const forcePush = useAppRoute<'PinCodeScreen'>().params?.forcePush;
  const { isAuthenticated, setIsAuthenticated } = useLocalAuthState();
  const { showToast } = useToast();
  const signOutEverywhere = useSignOutEverywhere();
  const appState = useAppState();
  const [isWrong, setIsWrong] = useState(false);
  const isSigningOut = useRef(false);

  const goHome = useCallback(() => {
    const home = { screen: Stacks.Home, params: { screen: Screens.Home } } as const;
    navigation.navigate(Stacks.BottomTabs, home, { pop: true });
  }, [navigation]);

  const handleLogout = useCallback(async () => {
    if (isSigningOut.current) return;
    isSigningOut.current = true;
    await signOutEverywhere();
    goHome();
  }, [signOutEverywhere, goHome]);

  const checkAttempts = useCallback(() => {
    if (isSigningOut.current || hasAttemptsLeft()) return;
    showToast({ variant: 'error', bottomText: t('PinCode.attemptsFailed') });
    void handleLogout();
  }, [showToast, handleLogout]);

  // Another page of a browser may have counted the last one
  // biome-ignore lint/correctness/useExhaustiveDependencies: each return to the app counts
  useEffect(checkAttempts, [checkAttempts, appState]);

  useBackButton(1, stayHere);

  // A login that was under way may unlock the app, too
  useEffect(() => {
    if (!isAuthenticated || isSigningOut.current) return;
    if (forcePush || !navigation.canGoBack()) goHome();
    else navigation.goBack();
  }, [isAuthenticated, forcePush, navigation, goHome]);

  const enter = (pin: string) => {
    if (isSigningOut.current) return false;
    const isRight = pin === readPin();
    setIsWrong(!isRight);
    if (isRight) {
      forgetWrongPins();
      setIsAuthenticated(true);
    } else {
      countWrongPin();
      checkAttempts();
    }
    return isRight;
  };

  const message = isWrong ? t('pinCode.pinInvalid') : t('pinCode.pinEnter');
  return (
    <PinLayout
      title={t('authMethod.pinCode.title')}
      message={message}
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

const stayHere = () => {};
