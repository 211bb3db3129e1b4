import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { whenIdle } from './whenIdle';

interface AfterInteractionsProps {
  children: ReactNode;
  PlaceholderComponent?: ComponentType;
}

/** Renders heavy content once the app is idle, so that the screen's opening transition runs smoothly. */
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
