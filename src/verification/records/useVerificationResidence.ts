import type { VerificationCheckRecord } from '../../api-client/types/verification.ts';
import { useVerificationRecord } from '../../session/useVerificationRecord';

/** The check of the proof of residence. */
export const useVerificationResidence = () => useVerificationRecord<VerificationCheckRecord>('verification.residence');
