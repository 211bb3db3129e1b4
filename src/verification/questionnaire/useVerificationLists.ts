import { useEffect } from 'react';
import { useInterval } from '../../live/useInterval';
import { useLoaded } from '../../live/useLoaded';
import { NO_LISTS, readLists, type VerificationLists } from './verificationLists';

const RETRY_MS = 5000;

/**
 * The answers that the questionnaire offers. They load again after a pause when that failed, since no step can be judged
 * without them; until then `loading` is true and the lists are empty.
 */
export function useVerificationLists(): { loading: boolean; hasFailed: boolean; lists: VerificationLists } {
  const { value, error, isLoading, reload } = useLoaded(async (client) => readLists(await client.getKYCEnums()), [], {
    failure: 'The answers to choose from were not loaded',
  });
  useEffect(() => void reload(), [reload]);
  useInterval(() => void reload(), error && !isLoading ? RETRY_MS : null);
  return { loading: !value, hasFailed: error !== undefined, lists: value ?? NO_LISTS };
}
