import { useCallback } from 'react';
import { refusalToast } from '../session/actions/refusals';
import { useToast } from '../store/toasts/useToast';
import { useReportNetworkFailure } from './useReportNetworkFailure';

/** Tells the user that their request was lost or refused, even if the app has no text for the refusal. */
export function useReportFailure(): (error: unknown) => Promise<void> {
  const { showToast } = useToast();
  const reportNetworkFailure = useReportNetworkFailure();
  return useCallback(
    async (error) => {
      if (reportNetworkFailure(error)) return;
      const toast = await refusalToast(error, { params: {} });
      if (toast) showToast(toast);
    },
    [showToast, reportNetworkFailure],
  );
}
