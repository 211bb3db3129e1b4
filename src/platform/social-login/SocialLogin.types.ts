type Provider = {
  isAvailable(): Promise<boolean>;
  /** Opens the provider's own sign-in where it is needed. Resolves the code that the exchange takes, or none. */
  readCode(): Promise<string | null | undefined>;
};

export type SocialLogin = Record<'apple' | 'google', Provider>;

/** The app's ids at the provider. */
export type GoogleIds = { webClientId: string; iosClientId: string };
