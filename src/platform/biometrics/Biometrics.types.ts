export type BiometricMethod = 'facial' | 'fingerprint' | 'iris';

export type PromptResult = { success: boolean; error?: string };

export type Biometrics = {
  /** None without the hardware. */
  readMethods(): Promise<BiometricMethod[]>;
  /** The platform's own prompt, which also takes the device's passcode. */
  prompt(): Promise<PromptResult>;
};
