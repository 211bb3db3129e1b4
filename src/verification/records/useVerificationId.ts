import type { VerificationCheckRecord } from '../../api-client/types/verification.ts';
import { useVerificationRecord } from '../../session/useVerificationRecord';

/** The check of the user's ID. */
export const useVerificationId = () => useVerificationRecord<VerificationCheckRecord>('verification.id');
