import { useEnvironment } from '../config/EnvironmentContext';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useLoaded } from '../live/useLoaded';

const NONE: string[] = [];

/** Currencies with deposits whose sender the user still has to name. The app asks for it only on the test network. */
export function useMissingDepositInfo(): string[] {
  const { isTestnet } = useEnvironment();
  const { value = NONE, reload } = useLoaded((client) => client.getMissingInfoDepositsCurrencies(), [], {
    failure: 'The deposits without information were not loaded',
    isPrivate: true,
  });
  useIsomorphicEffect(() => {
    if (isTestnet) void reload();
  }, [isTestnet, reload]);
  return value;
}
