import { useCallback, useEffect, useState } from 'react';
import { describeError } from '../../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { TrustedDeviceRecord } from '../../api-client/types/security.ts';

/** The devices on which the account trusts the user without a second factor, by their ids. */
export function useTrustedSessions() {
  const client = useZolvantClient();
  const [trustedSessions, setTrustedSessions] = useState<Record<string, TrustedDeviceRecord>>({});

  const fetchTrustedSessions = useCallback(async () => {
    try {
      setTrustedSessions(await client.getRememberedSecureDevices());
    } catch (error) {
      console.info(`No trusted sessions: ${describeError(error)}`);
    }
  }, [client]);

  useEffect(() => {
    void fetchTrustedSessions();
  }, [fetchTrustedSessions]);

  return { trustedSessions, fetchTrustedSessions };
}
