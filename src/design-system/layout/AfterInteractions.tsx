import { type ComponentType, type ReactNode, useEffect, useState } from 'react';

interface AfterInteractionsProps {
  children: ReactNode;
  PlaceholderComponent?: ComponentType;
}

// Safari and jsdom know no idle callbacks
const whenIdle = (call: () => void) => {
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(call, 50);
    return () => clearTimeout(timer);
  }
  // A screen with live prices may never be idle
  const request = requestIdleCallback(call, { timeout: 1000 });
  return () => cancelIdleCallback(request);
};

/** Keeps heavy content back until the interface is idle, so that a screen's transition runs smoothly. */
export function AfterInteractions({ children, PlaceholderComponent }: AfterInteractionsProps) {
  const [isReady, setIsReady] = useState(false);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const cancel = whenIdle(() => {
      timer = setTimeout(() => setIsReady(true), 0);
    });
    return () => {
      cancel();
      clearTimeout(timer);
    };
  }, []);

  if (isReady) return children;
  return PlaceholderComponent ? <PlaceholderComponent /> : null;
}
