import { type PropsWithChildren, useMemo } from 'react';
import { SafeAreaInsetsContext, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';

/** px. Keeps headers off the edge in windows without a status bar. */
export const LEAST_TOP_INSET = 8;

/** Provides the safe-area insets, with a minimum at the top. */
export function SafeArea({ children }: PropsWithChildren) {
  return (
    <SafeAreaProvider>
      <Insets>{children}</Insets>
    </SafeAreaProvider>
  );
}

function Insets({ children }: PropsWithChildren) {
  const measured = useSafeAreaInsets();
  const insets = useMemo(() => ({ ...measured, top: Math.max(measured.top, LEAST_TOP_INSET) }), [measured]);
  return <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>;
}
