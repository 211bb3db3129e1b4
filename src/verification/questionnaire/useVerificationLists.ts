import { useEffect } from 'react';
import { useLoaded } from '../../live/useLoaded';
import { NO_LISTS, readLists, type VerificationLists } from './verificationLists';

/**
 * The options of the questionnaire's lists. No step can be validated without them: until they have loaded, `loading` is
 * true and the lists are empty.
 */
export function useVerificationLists(): { loading: boolean; hasFailed: boolean; lists: VerificationLists } {
  const { value, error, reload } = useLoaded(async (client) => readLists(await client.getKYCEnums()), [], {
    failure: 'The answers to choose from were not loaded',
  });
  useEffect(() => void reload(), [reload]);
  return { loading: !value, hasFailed: error !== undefined, lists: value ?? NO_LISTS };
}
