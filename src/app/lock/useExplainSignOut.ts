import { useEffect, useState } from 'react';
import { useSetting } from '../../config/useSetting';
import { t } from '../../i18n/translate';
import { useToast } from '../../store/toasts/useToast';
import { forgetWrongPins, hasAttemptsLeft } from './storedPin';

/** Explains after the start why all accounts were logged out, if wrong PINs were the reason. */
export function useExplainSignOut(): void {
  const [isPinEnabled] = useSetting('pinEnabled');
  const [isDue] = useState(() => !isPinEnabled && !hasAttemptsLeft());
  const { showToast } = useToast();
  useEffect(() => {
    if (!isDue) return;
    forgetWrongPins();
    showToast({ variant: 'error', bottomText: t('PinCode.attemptsFailed') });
  }, [isDue, showToast]);
}
