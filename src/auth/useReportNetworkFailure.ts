import { useCallback } from 'react';
import { isUserGoneError } from '../api-client/connection/apiErrors.ts';
import { t } from '../i18n/translate';
import { useToast } from '../store/toasts/useToast';
import { isTransportFailure } from './isTransportFailure';

/**
 * For the failure of what a user has asked for. When the request got lost on its way, which nothing else reports, it
 * says so and gives true: the exchange may have done it or not.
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
