import { type PropsWithChildren, useMemo } from 'react';
import { SafeAreaInsetsContext, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';

/** px. In a window without a status bar, headers would else stick to the edge. */
export const LEAST_TOP_INSET = 8;

/** Says to everything inside how far to stay away from the edges of the screen. */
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
