type Provider = {
  isAvailable(): Promise<boolean>;
  /** Opens the provider's sign-in if needed. Resolves to the code that the exchange accepts, if there is one. */
  readCode(): Promise<string | null | undefined>;
};

export type SocialLogin = Record<'apple' | 'google', Provider>;

/** The app's client ids at Google. */
export type GoogleIds = { webClientId: string; iosClientId: string };
