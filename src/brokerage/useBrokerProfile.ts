import type { BrokerProfileRecord } from '../api-client/types/brokers';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useLoaded } from '../live/useLoaded';

type BrokerProfile = {
  /** Null before the first answer. For users who are not brokers, the record has no `state`. */
  brokerProfile: BrokerProfileRecord | null;
  isLoading: boolean;
  fetchBrokerProfile: () => Promise<boolean>;
};

/** The user's own profile as a broker, loaded whenever the screen gains the focus. */
export function useBrokerProfile(): BrokerProfile {
  const {
    value: brokerProfile = null,
    isLoading,
    reload: fetchBrokerProfile,
  } = useLoaded((client) => client.getBrokerProfile(), [], {
    failure: 'The broker profile was not loaded',
    isPrivate: true,
  });
  useIsomorphicEffect(() => void fetchBrokerProfile(), [fetchBrokerProfile]);
  return { brokerProfile, isLoading, fetchBrokerProfile };
}
