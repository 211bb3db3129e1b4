/*
 * Reads from the store whether the product of one instrument is disabled and shares the answer
 * with the components below through a context.
 */
import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { useAppSelector } from '../store/hooks';
import { isProductDisabledSelector } from '../store/selectors/userSelectors';

/**
 * Null marks a missing provider, which a default of false would hide.
 */
const IsProductDisabledContext = createContext<{ isProductDisabled: boolean } | null>(null);

export function IsProductDisabledProvider({ instrumentName, children }: PropsWithChildren<{ instrumentName: string }>) {
  const isProductDisabled = useAppSelector((state) => isProductDisabledSelector(state, instrumentName));
  // Keeps the same object until the flag changes, so that a rerender of the provider alone doesn't
  // rerender the consumers.
  const value = useMemo(() => ({ isProductDisabled }), [isProductDisabled]);
  return <IsProductDisabledContext value={value}>{children}</IsProductDisabledContext>;
}

export function useIsProductDisabledContext(): { isProductDisabled: boolean } {
  const context = useContext(IsProductDisabledContext);
  if (!context) throw new Error('useIsProductDisabledContext must be used within a IsProductDisabledProvider');
  return context;
}
