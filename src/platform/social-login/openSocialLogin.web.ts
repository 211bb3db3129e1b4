import type { GoogleIds, SocialLogin } from './SocialLogin.types';

declare global {
  interface Window {
    /** Replaces a phone's sign-in with a provider in browser flows. */
    socialLoginStandIn?: Partial<SocialLogin>;
  }
}

// Only builds that use one exchange host for everything, as tests do, look for a stand-in
const standIn = (provider: keyof SocialLogin) =>
  process.env.EXPO_PUBLIC_EXCHANGE_HOST ? window.socialLoginStandIn?.[provider] : undefined;

const withStandIn = (provider: keyof SocialLogin) => ({
  isAvailable: async () => standIn(provider)?.isAvailable() ?? false,
  readCode: async () => standIn(provider)?.readCode(),
});

export const openSocialLogin = (_ids: GoogleIds): SocialLogin => ({
  apple: withStandIn('apple'),
  google: withStandIn('google'),
});
