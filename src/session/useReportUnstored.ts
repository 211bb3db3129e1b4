import { useCallback } from 'react';
import { t } from '../i18n/translate';
import { useToast } from '../store/toasts/useToast';

/**
 * Shows an error when a change could not be stored because the device is full. The returned function passes the result
 * of the change through: `if (!reportUnstored(setTestnet(true))) return;`
 */
export function useReportUnstored(): (isStored: boolean) => boolean {
  const { showToast } = useToast();
  return useCallback(
    (isStored) => {
      if (!isStored) showToast({ variant: 'error', bottomText: t('commonScreen.error.notCarriedOut') });
      return isStored;
    },
    [showToast],
  );
}
