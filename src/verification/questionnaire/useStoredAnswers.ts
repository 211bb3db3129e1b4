import { useState } from 'react';
import type { IndividualFormRecord } from '../../api-client/types/verification.ts';
import { useVerificationIndividual } from '../records/useVerificationIndividual';
import { useVerificationState } from '../records/useVerificationState';

const NONE: IndividualFormRecord = {};

/** The answers that the exchange holds, none for a new user. Nothing until they are known. */
export function useStoredAnswers(): IndividualFormRecord | undefined {
  const record = useVerificationIndividual();
  const isNewUser = useVerificationState()?.status === 'uninitialized';
  // A form that is open stays so, whichever of the two reports comes first after it was saved
  const [isKnown, setIsKnown] = useState(false);
  const answers = record?.user_info ?? (isNewUser || isKnown ? NONE : undefined);
  if (answers && !isKnown) setIsKnown(true);
  return answers;
}
