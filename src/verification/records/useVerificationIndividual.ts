import type { VerificationIndividualRecord } from '../../api-client/types/verification.ts';
import { useVerificationRecord } from '../../session/useVerificationRecord';

/** The answers to the questionnaire, as the exchange holds them. */
export const useVerificationIndividual = () =>
  useVerificationRecord<VerificationIndividualRecord>('verification.individual');
