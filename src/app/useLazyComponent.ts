import { type ComponentType, useEffect, useState } from 'react';
import { useCodeLoader } from '../session/useCodeLoader';

export type LoadComponent = () => Promise<ComponentType>;

const RETRY_MS = 2000;

const loaded = new Map<LoadComponent, ComponentType>();

/** Loads a component's code before it is first used. */
export async function preloadComponent(load: LoadComponent): Promise<ComponentType> {
  const component = await load();
  loaded.set(load, component);
  return component;
}

/** Loads a component's code from the first render on, and retries until it succeeds. Undefined until then. */
export function useLazyComponent(load: LoadComponent): ComponentType | undefined {
  const [Component, setComponent] = useState(() => loaded.get(load));
  const loadCode = useCodeLoader();

  useEffect(() => {
    if (Component) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isGone = false;
    const fetchCode = async () => {
      try {
        const component = await loadCode(() => preloadComponent(load));
        setComponent(() => component);
      } catch (error) {
        // In a browser the connection may be down
        console.error('The code of a screen could not be loaded', error);
        if (!isGone) timer = setTimeout(fetchCode, RETRY_MS);
      }
    };
    void fetchCode();
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [Component, load, loadCode]);

  return Component;
}
