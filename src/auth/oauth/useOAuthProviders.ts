import { useEffect, useState } from 'react';
import { describeError } from '../../api-client/connection/apiErrors';
import { useConfig } from '../../config/ConfigContext';
import { useEnvironment } from '../../config/EnvironmentContext';
import type { OAuthProvider } from '../types';
import { socialLogin } from './socialLogin';

const PROVIDERS = ['apple', 'google'] as const;

/** The providers that are available on this device and for the given network. */
export function useOAuthProviders(isTestnet: boolean): OAuthProvider[] {
  const { appEnv, env, featureToggles } = useConfig();
  const environment = useEnvironment();
  const [available, setAvailable] = useState<OAuthProvider[]>([]);

  useEffect(() => {
    const check = async () => {
      const apple = await socialLogin.apple.isAvailable();
      const google = await socialLogin.google.isAvailable();
      setAvailable(PROVIDERS.filter((provider) => ({ apple, google })[provider]));
    };
    check().catch((error) => console.info(`No sign-in with Apple or Google: ${describeError(error)}`));
  }, []);

  // They log in the app's own client, and each build is registered with the providers for one network only
  const isOwnNetwork = isTestnet === environment.isTestnet;
  const isKnown = appEnv === 'dev' || isTestnet === env.isTest;
  return featureToggles.isOAuthEnabled && isOwnNetwork && isKnown ? available : [];
}
