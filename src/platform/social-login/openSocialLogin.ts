import type { GoogleIds, SocialLogin } from './SocialLogin.types';

const unavailable = { isAvailable: async () => false, readCode: async () => undefined };

export const openSocialLogin = (_ids: GoogleIds): SocialLogin => ({ apple: unavailable, google: unavailable });
