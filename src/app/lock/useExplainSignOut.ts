import { useEffect, useState } from 'react';
import { useSetting } from '../../config/useSetting';
import { t } from '../../i18n/translate';
import { onEnding } from '../../platform/app-state/onEnding';
import { useToast } from '../../store/toasts/useToast';
import { forgetWrongPins, hasAttemptsLeft } from './storedPin';

/** Other browser tabs restart at the same moment, and each explains it. */
const RESTARTS_MS = 10_000;

/** Explains after the start why all accounts were logged out, if wrong PINs were the reason. */
export function useExplainSignOut(): void {
  const [isPinEnabled] = useSetting('pinEnabled');
  const [isDue, setIsDue] = useState(() => !isPinEnabled && !hasAttemptsLeft());
  const { showToast } = useToast();
  useEffect(() => {
    if (!isDue) return;
    showToast({ variant: 'error', bottomText: t('PinCode.attemptsFailed') });
    const forget = () => {
      // A browser tab that slept until now must not reset the count for a later PIN
      if (!hasAttemptsLeft()) forgetWrongPins();
      setIsDue(false);
    };
    const timer = setTimeout(forget, RESTARTS_MS);
    // Or the next start would explain it again
    const stopListening = onEnding(forget);
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [isDue, showToast]);
}
