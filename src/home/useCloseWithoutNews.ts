import { useEffect } from 'react';

type OpenState = { isOpen: boolean; setIsOpen: (isOpen: boolean) => void };

/** Closes a sheet that has nothing left to show: what is new later must not open it by itself. */
export function useCloseWithoutNews(hasNews: boolean, { isOpen, setIsOpen }: OpenState): void {
  useEffect(() => {
    if (isOpen && !hasNews) setIsOpen(false);
  }, [isOpen, hasNews, setIsOpen]);
}
