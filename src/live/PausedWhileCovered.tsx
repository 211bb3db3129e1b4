import { type PropsWithChildren, useMemo } from 'react';
import { Provider } from 'react-redux';
import { type SelectorStore, useAppStore } from '../store/hooks';
import type { AppStore } from '../store/store';
import { useIsomorphicEffect } from './useIsomorphicEffect';

/**
 * Pauses store updates for its content while another screen covers this one: rendering what nobody sees would slow down
 * the screen in view. The content catches up when the screen regains focus, or at once when the user changes.
 */
export function PausedWhileCovered({ children }: PropsWithChildren) {
  const store = useAppStore();
  const { view, pause, resume } = useMemo(() => pausable(store), [store]);

  useIsomorphicEffect(() => {
    resume();
    return pause;
  }, [resume, pause]);

  return <Provider store={view}>{children}</Provider>;
}

function pausable(store: AppStore) {
  const listeners = new Set<() => void>();
  let held: ReturnType<AppStore['getState']> | undefined;
  const notify = () => {
    for (const listener of [...listeners]) listener();
  };
  const view: SelectorStore = {
    ...store,
    present: store,
    getState: () => {
      const state = store.getState();
      if (held && held.user.id !== state.user.id) held = state;
      return held ?? state;
    },
    subscribe: (listener) => {
      const onChange = () => {
        if (!held || held.user.id !== store.getState().user.id) listener();
      };
      listeners.add(listener);
      const stop = store.subscribe(onChange);
      return () => {
        listeners.delete(listener);
        stop();
      };
    },
  };
  return {
    view,
    pause: () => {
      held = store.getState();
    },
    resume: () => {
      if (!held) return;
      held = undefined;
      notify();
    },
  };
}
