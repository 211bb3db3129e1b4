import type { VerificationLevelRecord } from '../api-client/types/verification';
import { useVerificationRecord } from './useVerificationRecord';

export const useVerificationLevel = () => useVerificationRecord<VerificationLevelRecord>('verification.level');
