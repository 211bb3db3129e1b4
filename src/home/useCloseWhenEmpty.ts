import { useEffect } from 'react';

type OpenState = { isOpen: boolean; setIsOpen: (isOpen: boolean) => void };

/** Closes a sheet that has nothing left to show, so that it doesn't reopen by itself when something new arrives. */
export function useCloseWhenEmpty(hasNews: boolean, { isOpen, setIsOpen }: OpenState): void {
  useEffect(() => {
    if (isOpen && !hasNews) setIsOpen(false);
  }, [isOpen, hasNews, setIsOpen]);
}
