import type { ComponentType } from 'react';
import { type LoadComponent, useLazyComponent } from '../useLazyComponent';

/** A component whose code is fetched when it first shows. */
export function lazyScreen(load: LoadComponent): ComponentType {
  // Not React's own `lazy`: that holds a screen back for 300 ms after another one was loaded
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, outside of components
  return function LazyScreen() {
    const Screen = useLazyComponent(load);
    return Screen ? <Screen /> : null;
  };
}
