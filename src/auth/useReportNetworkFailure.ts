import { useCallback } from 'react';
import { isUserGoneError } from '../api-client/connection/apiErrors';
import { t } from '../i18n/translate';
import { useToast } from '../store/toasts/useToast';
import { isTransportFailure } from './isTransportFailure';

/**
 * Shows a message if a request of the user was lost on its way, and returns true in that case. The exchange may have
 * carried it out or not.
 */
export function useReportNetworkFailure(): (error: unknown) => boolean {
  const { showToast } = useToast();
  return useCallback(
    (error) => {
      const isLost = isTransportFailure(error);
      if (isLost && !isUserGoneError(error))
        showToast({ variant: 'error', bottomText: t('loginModal.notification.networkError') });
      return isLost;
    },
    [showToast],
  );
}
