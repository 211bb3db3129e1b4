import { type RefObject, useEffect, useRef } from 'react';

/** For what goes on after its component has gone, and may then change nothing on screen. */
export function useIsMounted(): RefObject<boolean> {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return isMounted;
}
