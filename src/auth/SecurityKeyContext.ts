import { createContext, useContext } from 'react';
import type { SecurityKeyWrapper } from '../session/actions/Confirmations';

type SecurityKeyContextValue = { securityKeyWrapper: SecurityKeyWrapper };

export const SecurityKeyContext = createContext<SecurityKeyContextValue | null>(null);

export function useSecurityKey(): SecurityKeyContextValue {
  const value = useContext(SecurityKeyContext);
  if (!value) throw new Error('useSecurityKey must be used within a SecurityKeyProvider');
  return value;
}
