import type { VerificationCheckRecord } from '../../api-client/types/verification';
import { useVerificationRecord } from '../../session/useVerificationRecord';

/** The state of the proof of residence. */
export const useVerificationResidence = () => useVerificationRecord<VerificationCheckRecord>('verification.residence');
