import { useEffect, useState } from 'react';
import { useSetting } from '../../config/useSetting';
import { t } from '../../i18n/translate';
import { onAppStateChange } from '../../platform/app-state/appState';
import { useToast } from '../../store/toasts/useToast';
import { forgetWrongPins, hasAttemptsLeft } from './storedPin';

/** Other browser tabs restart at the same moment, and each explains it. */
const RESTARTS_MS = 10_000;

/** Explains after the start why all accounts were logged out, if wrong PINs were the reason. */
export function useExplainSignOut(): void {
  const [isPinEnabled] = useSetting('pinEnabled');
  const [isDue] = useState(() => !isPinEnabled && !hasAttemptsLeft());
  const { showToast } = useToast();
  useEffect(() => {
    if (!isDue) return;
    showToast({ variant: 'error', bottomText: t('PinCode.attemptsFailed') });
    const forget = () => {
      forgetWrongPins();
      // Only once, as wrong entries of a later PIN have to count
      stop();
    };
    const timer = setTimeout(forget, RESTARTS_MS);
    // Whoever leaves earlier has also read it
    const stopListening = onAppStateChange(forget);
    const stop = () => {
      clearTimeout(timer);
      stopListening();
    };
    return stop;
  }, [isDue, showToast]);
}
