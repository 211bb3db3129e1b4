import type { VerificationLevelRecord } from '../api-client/types/verification.ts';
import { useVerificationRecord } from './useVerificationRecord';

export const useVerificationLevel = () => useVerificationRecord<VerificationLevelRecord>('verification.level');
