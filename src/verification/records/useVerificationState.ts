import type { VerificationStateRecord } from '../../api-client/types/verification';
import { useVerificationRecord } from '../../session/useVerificationRecord';

/** The state of the verification as a whole. */
export const useVerificationState = () => useVerificationRecord<VerificationStateRecord>('verification.state');
