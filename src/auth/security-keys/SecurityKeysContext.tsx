import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react';
import type { SecurityKeyRecord } from '../../api-client/types/security';
import type { TfaMethod } from '../types';
import { useSecurityKeys } from './useSecurityKeys';

type SecurityKeysContextValue = {
  securityKeys: SecurityKeyRecord[];
  fetchSecurityKeys: () => Promise<unknown>;
  /** The kind of key that is being added, if any. */
  tfaMethod: TfaMethod | null;
  setTfaMethod: (method: TfaMethod | null) => void;
};

export const SecurityKeysContext = createContext<SecurityKeysContextValue | null>(null);

/** Shares the keys and the `tfaMethod` of a key that is being added. Each provider has its own `tfaMethod`. */
export function SecurityKeysProvider({ children }: PropsWithChildren) {
  const { securityKeys, fetchSecurityKeys } = useSecurityKeys();
  const [tfaMethod, setTfaMethod] = useState<TfaMethod | null>(null);
  const value = useMemo(
    () => ({ securityKeys, fetchSecurityKeys, tfaMethod, setTfaMethod }),
    [securityKeys, fetchSecurityKeys, tfaMethod],
  );
  return <SecurityKeysContext value={value}>{children}</SecurityKeysContext>;
}

export function useSecurityKeysProvider(): SecurityKeysContextValue {
  const value = useContext(SecurityKeysContext);
  if (!value) throw new Error('useSecurityKeysProvider must be used within a SecurityKeysContext');
  return value;
}
