/*
 * Registers a listener with the shared handler of the browser's history, updates it when its
 * inputs change and withdraws it on unmount.
 */
import { useEffect, useRef } from 'react';
import { type BackListener, browserBackButton } from './BrowserBackButton';

export function useBrowserBackButton(steps: number, press: () => void, isLast = false): void {
  // One object for the component's lifetime, since the handler finds it by identity. It starts at
  // 0 steps because only a change from 0 adds it to the list.
  const listener = useRef<BackListener>({ steps: 0, press, isLast });
  useEffect(() => {
    listener.current.press = press;
    browserBackButton.change(listener.current, steps);
  }, [steps, press]);
  useEffect(() => () => browserBackButton.change(listener.current, 0), []);
}
