import { useCallback } from 'react';
import { useRestartForNewBuild } from './useRestartForNewBuild';

/**
 * For code that isn't part of the app's first download: `loadCode(() => import('./large'))`. In browsers, a new build on
 * the server removes the files that an open page still needs. The app then restarts.
 */
export function useCodeLoader(): <Code>(load: () => Promise<Code>) => Promise<Code> {
  const restart = useRestartForNewBuild();
  return useCallback(
    async (load) => {
      try {
        return await load();
      } catch (error) {
        await restart();
        throw error;
      }
    },
    [restart],
  );
}
