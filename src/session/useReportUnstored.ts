import { useCallback } from 'react';
import { t } from '../i18n/translate';
import { useToast } from '../store/toasts/useToast';

/**
 * For changes that don't take place when the device has no room for them: passes on whether it had, and shows the
 * user when not. `if (!reportUnstored(setTestnet(true))) return;`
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
