import { type ComponentType, useEffect, useState } from 'react';

/** A component whose code is fetched when it first shows. */
export function lazyScreen(load: () => Promise<ComponentType>): ComponentType {
  let Loaded: ComponentType | undefined;

  // Not React's own `lazy`: that holds a screen back for 300 ms after another one was loaded
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, outside of components
  return function LazyScreen() {
    const [Screen, setScreen] = useState(() => Loaded);
    useEffect(() => {
      if (Screen) return;
      load()
        .then((loaded) => {
          Loaded = loaded;
          setScreen(() => loaded);
        })
        .catch((error) => console.error('A screen could not be loaded', error));
    }, [Screen]);
    return Screen ? <Screen /> : null;
  };
}
