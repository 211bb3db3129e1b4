import { useLayoutEffect } from 'react';
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { useOwnedState } from '../../live/useOwnedState';
import { useVerificationIndividual } from '../records/useVerificationIndividual';
import { useVerificationState } from '../records/useVerificationState';

const NONE: IndividualFormRecord = {};

/** The user's answers as stored by the exchange; empty for new users, undefined until they have loaded. */
export function useStoredAnswers(): IndividualFormRecord | undefined {
  const record = useVerificationIndividual();
  const isNewUser = useVerificationState()?.status === 'uninitialized';
  // Keeps an open form open, whichever of the two records arrives first after it was saved
  const [{ isKnown }, { set }] = useOwnedState({ isKnown: false }, [], true);
  const answers = record?.user_info ?? (record || isNewUser || isKnown ? NONE : undefined);
  useLayoutEffect(() => {
    if (answers) set({ isKnown: true });
  }, [answers, set]);
  return answers;
}
