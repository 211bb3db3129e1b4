import type { VerificationIndividualRecord } from '../../api-client/types/verification';
import { useVerificationRecord } from '../../session/useVerificationRecord';

/** The user's answers to the questionnaire, as stored by the exchange. */
export const useVerificationIndividual = () =>
  useVerificationRecord<VerificationIndividualRecord>('verification.individual');
