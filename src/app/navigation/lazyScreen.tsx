import { type LoadComponent, preloadComponent, useLazyComponent } from '../useLazyComponent';

/** ms after the start in which only the app's first screen loads. The code of others is preloaded afterwards. */
export const FIRST_SCREEN_MS = 2000;

/** A component whose code is loaded when it is first rendered, or preloaded. */
export function lazyScreen(load: LoadComponent) {
  // Not React's `lazy`, which delays a screen by 300 ms after another one was loaded
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, outside of components
  function LazyScreen() {
    const Screen = useLazyComponent(load);
    return Screen ? <Screen /> : null;
  }
  return Object.assign(LazyScreen, { preload: () => preloadComponent(load) });
}
