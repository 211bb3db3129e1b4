import { type ReactNode, useEffect, useState } from 'react';

interface DelayedProps {
  children: ReactNode;
  isWanted: boolean;
  delayMs: number;
}

/** Renders its children after `delayMs`, or as soon as `isWanted` is true, and keeps them from then on. */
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
