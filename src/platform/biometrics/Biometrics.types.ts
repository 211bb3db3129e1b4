export type BiometricMethod = 'facial' | 'fingerprint' | 'iris';

export type PromptResult = { success: boolean; error?: string };

/** In the app's language, which may differ from the phone's. */
export type PromptTexts = { title: string; cancel: string };

export type Biometrics = {
  /** Empty without the hardware. */
  readMethods(): Promise<BiometricMethod[]>;
  /** Opens the phone's own prompt, which also accepts its passcode. */
  prompt(texts: PromptTexts): Promise<PromptResult>;
};
