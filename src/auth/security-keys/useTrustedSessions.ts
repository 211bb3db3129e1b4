import { useEffect } from 'react';
import type { TrustedDeviceRecord } from '../../api-client/types/security';
import { useLoaded } from '../../live/useLoaded';

const NONE: Record<string, TrustedDeviceRecord> = {};

/** The devices on which the user logs in without a second factor, by id. */
export function useTrustedSessions() {
  const {
    value: trustedSessions = NONE,
    status,
    reload: fetchTrustedSessions,
  } = useLoaded((client) => client.getRememberedSecureDevices(), [], {
    failure: 'The trusted sessions were not loaded',
    isPrivate: true,
  });

  useEffect(() => void fetchTrustedSessions(), [fetchTrustedSessions]);

  return { trustedSessions, status, fetchTrustedSessions };
}
