type Provider = {
  isAvailable(): Promise<boolean>;
  /** Opens the provider's sign-in if needed. Resolves to the code that the exchange accepts; to none if the user cancels. */
  readCode(): Promise<string | null | undefined>;
};

export type SocialLogin = Record<'apple' | 'google', Provider>;

/** The app's client ids at Google. */
export type GoogleIds = { webClientId: string; iosClientId: string };
