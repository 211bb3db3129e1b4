import type { VerificationCheckRecord } from '../../api-client/types/verification';
import { useVerificationRecord } from '../../session/useVerificationRecord';

/** The state of the ID check. */
export const useVerificationId = () => useVerificationRecord<VerificationCheckRecord>('verification.id');
