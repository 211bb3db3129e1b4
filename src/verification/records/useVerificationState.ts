import type { VerificationStateRecord } from '../../api-client/types/verification.ts';
import { useVerificationRecord } from '../../session/useVerificationRecord';

/** How far the verification as a whole has come. */
export const useVerificationState = () => useVerificationRecord<VerificationStateRecord>('verification.state');
