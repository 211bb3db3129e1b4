import type { Biometrics } from './Biometrics.types';

declare global {
  interface Window {
    /** Replaces a phone's sensor in browser flows. */
    biometricsStandIn?: Biometrics;
  }
}

// Only builds that use one exchange host for everything, as tests do, look for a stand-in
const standIn = () => (process.env.EXPO_PUBLIC_EXCHANGE_HOST ? window.biometricsStandIn : undefined);

export const biometrics: Biometrics = {
  readMethods: async () => standIn()?.readMethods() ?? [],
  prompt: async (texts) => standIn()?.prompt(texts) ?? { success: false, error: 'not_available' },
};
