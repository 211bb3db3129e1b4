export type BiometricMethod = 'facial' | 'fingerprint' | 'iris';

export type PromptResult = { success: boolean; error?: string };

/** In the app's language, which may be another one than the phone's. */
export type PromptTexts = { title: string; cancel: string };

export type Biometrics = {
  /** None without the hardware. */
  readMethods(): Promise<BiometricMethod[]>;
  /** The platform's own prompt, which also takes the device's passcode. */
  prompt(texts: PromptTexts): Promise<PromptResult>;
};
