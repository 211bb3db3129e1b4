import { type ReactNode, useEffect, useState } from 'react';

interface DelayedProps {
  children: ReactNode;
  isWanted: boolean;
  delayMs: number;
}

/**
 * Renders what is out of view when it is wanted or, so as not to hold back what is in view, after a while. From then on
 * it stays.
 */
export function Delayed({ children, isWanted, delayMs }: DelayedProps) {
  const [isRendered, setIsRendered] = useState(isWanted);
  if (isWanted && !isRendered) setIsRendered(true);

  useEffect(() => {
    if (isRendered) return;
    const timer = setTimeout(() => setIsRendered(true), delayMs);
    return () => clearTimeout(timer);
  }, [isRendered, delayMs]);

  return isRendered && children;
}
