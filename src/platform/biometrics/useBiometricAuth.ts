import { useCallback, useEffect, useRef, useState } from 'react';
import type { PromptResult, PromptTexts } from './Biometrics.types';
import { biometrics } from './biometrics';

const SHORTEST_PROMPT_MS = 1000;

/** The device's biometric methods and its prompt. Each caller has its own state. */
export function useBiometricAuth() {
  const [availableTypes, setAvailableTypes] = useState({ facial: false, fingerprint: false });
  const [isSupported, setIsSupported] = useState(false);
  const [isLoadingAvailableTypes, setIsLoadingAvailableTypes] = useState(true);
  const [isAuthenticating, setIsAuthenticating] = useState(false);
  const [biometricAuthFailure, setBiometricAuthFailure] = useState(false);
  const isPromptOpen = useRef(false);

  useEffect(() => {
    biometrics
      .readMethods()
      .then((methods) => {
        if (!methods.length) return;
        setAvailableTypes({ facial: methods.includes('facial'), fingerprint: methods.includes('fingerprint') });
        setIsSupported(true);
      })
      .catch((error) => console.warn('[useBiometricAuth] Failed to check biometric hardware', error))
      .finally(() => setIsLoadingAvailableTypes(false));
  }, []);

  /** Never rejects. Does nothing while a prompt is open. */
  const authenticate = useCallback(async (texts: PromptTexts): Promise<PromptResult | undefined> => {
    if (isPromptOpen.current) return;
    isPromptOpen.current = true;
    setIsAuthenticating(true);
    const openedAt = Date.now();
    const result = await biometrics.prompt(texts).catch((): PromptResult => ({ success: false, error: 'unknown' }));
    isPromptOpen.current = false;
    setIsAuthenticating(false);
    // A prompt that closed because the user left the app may open again, but not one that the system never showed
    const wasInterrupted = result.error === 'system_cancel' && Date.now() - openedAt > SHORTEST_PROMPT_MS;
    setBiometricAuthFailure(!result.success && !wasInterrupted);
    return result;
  }, []);

  return {
    availableTypes,
    isSupported,
    isLoadingAvailableTypes,
    isAuthenticating,
    biometricAuthFailure,
    setBiometricAuthFailure,
    authenticate,
  };
}
