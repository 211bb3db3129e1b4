import { useEffect, useState } from 'react';
import { useSetting } from '../../config/useSetting';
import { t } from '../../i18n/translate';
import { useToast } from '../../store/toasts/useToast';
import { forgetWrongPins, hasAttemptsLeft } from './storedPin';

/** After a start: explains why all logins are gone, when wrong PINs ended them just before. */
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
