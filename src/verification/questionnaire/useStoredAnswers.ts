import { useLayoutEffect } from 'react';
import type { IndividualFormRecord } from '../../api-client/types/verification.ts';
import { useOwnedState } from '../../live/useOwnedState';
import { useVerificationIndividual } from '../records/useVerificationIndividual';
import { useVerificationState } from '../records/useVerificationState';

const NONE: IndividualFormRecord = {};

/** The answers that the exchange holds, none for a new user. Nothing until they are known. */
export function useStoredAnswers(): IndividualFormRecord | undefined {
  const record = useVerificationIndividual();
  const isNewUser = useVerificationState()?.status === 'uninitialized';
  // A form that is open stays so, whichever of the two reports comes first after it was saved
  const [{ isKnown }, { set }] = useOwnedState({ isKnown: false }, [], true);
  const answers = record?.user_info ?? (record || isNewUser || isKnown ? NONE : undefined);
  useLayoutEffect(() => {
    if (answers) set({ isKnown: true });
  }, [answers, set]);
  return answers;
}
