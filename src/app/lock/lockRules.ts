export type LockInputs = {
  /** In ms. */
  now: number;
  isActive: boolean;
  isConnected: boolean;
  /** The status screen lies over the app, and over the lock. */
  isAppStatusShown: boolean;
  isPinScreenShown: boolean;
  isConnecting: boolean;
  isLoggingIn: boolean;
  isLoggedIn: boolean;
  /** Counts the one who is logged in. */
  hasSavedLogin: boolean;
  isAuthenticated: boolean;
  isPinEnabled: boolean;
  isBiometricAuthEnabled: boolean;
  /** What the device has to offer, as far as it is known. */
  biometrics: 'probing' | 'available' | 'none';
  isPromptOpen: boolean;
  hasPromptFailed: boolean;
  /** The app has just reloaded into another account of the same user. */
  isSwitchingAccount: boolean;
  forceNativeVersionUpdate: boolean;
};

export type LockMemory = {
  wasActive: boolean;
  wasAppStatusShown: boolean;
  hasAuthenticatedOnce: boolean;
  lastInactiveAt: number | undefined;
  hadLock: boolean;
  wasPromptOpen: boolean;
  promptClosedAt: number | undefined;
};

export type LockDecision = {
  memory: LockMemory;
  isAuthenticated: boolean;
  /** What to ask the user for now. */
  ask?: 'biometrics' | 'pin';
  endsAccountSwitch?: boolean;
  resetsPromptFailure?: boolean;
  /** Another page of the browser has taken the lock off. Only a new start shows whom that lets in. */
  restartsApp?: boolean;
};

const LONGEST_ABSENCE_MS = 5 * 60_000;

/** So long after the biometric prompt, a return to the app is one from that prompt. */
const PROMPT_RETURN_MS = 1000;

/** A clock that was set back may hide any time. */
const hasPassed = (ms: number, since: number, now: number) => now < since || now - since >= ms;

export const newLockMemory = ({ isActive, isAppStatusShown }: LockInputs): LockMemory => ({
  wasActive: isActive,
  wasAppStatusShown: isAppStatusShown,
  hasAuthenticatedOnce: false,
  lastInactiveAt: undefined,
  hadLock: false,
  wasPromptOpen: false,
  promptClosedAt: undefined,
});

/** Whether the user has to show up again, and how. To be asked after each change of an input. */
export function evaluateLock(inputs: LockInputs, before: LockMemory): LockDecision {
  const { now, isActive, isConnected, isAppStatusShown, isPinEnabled, hasPromptFailed } = inputs;
  const hasBiometricLock = inputs.isBiometricAuthEnabled && inputs.biometrics !== 'none';
  const hasLock = isPinEnabled || hasBiometricLock;
  const memory: LockMemory = {
    ...before,
    wasActive: isActive,
    wasAppStatusShown: isAppStatusShown,
    hadLock: isPinEnabled || inputs.isBiometricAuthEnabled,
    wasPromptOpen: inputs.isPromptOpen,
    promptClosedAt: before.wasPromptOpen && !inputs.isPromptOpen ? now : before.promptClosedAt,
  };
  const verdict: LockDecision = { memory, isAuthenticated: inputs.isAuthenticated };

  if (before.wasActive && !isActive) memory.lastInactiveAt = now;

  if (inputs.forceNativeVersionUpdate) return verdict;

  if (inputs.isAuthenticated) memory.hasAuthenticatedOnce = true;

  if (before.hadLock && !memory.hadLock && !inputs.isAuthenticated && inputs.isLoggedIn) {
    return { ...verdict, memory: { ...memory, hadLock: true }, restartsApp: true };
  }

  // With nothing to ask for, the user counts as known as soon as it is clear who that is
  if (!hasLock) {
    const isSettled = !inputs.isConnecting && !inputs.isLoggingIn;
    if (isSettled && (isConnected || memory.hasAuthenticatedOnce)) verdict.isAuthenticated = true;
    return verdict;
  }

  const isBack = isActive && !before.wasActive;
  const wasAwayForLong = isBack && hasPassed(LONGEST_ABSENCE_MS, memory.lastInactiveAt ?? now, now);
  if (wasAwayForLong && inputs.hasSavedLogin) verdict.isAuthenticated = false;
  if (before.wasAppStatusShown && !isAppStatusShown && inputs.hasSavedLogin) verdict.isAuthenticated = false;
  if (verdict.isAuthenticated) verdict.resetsPromptFailure = hasPromptFailed;
  if (verdict.isAuthenticated || !isActive) return verdict;

  if (inputs.isSwitchingAccount) return { ...verdict, isAuthenticated: true, endsAccountSwitch: true };
  if (isAppStatusShown || (inputs.isBiometricAuthEnabled && inputs.biometrics === 'probing')) return verdict;
  // Without a PIN, the prompt is the only way in
  if (isBack && hasPromptFailed && !isPinEnabled) {
    verdict.resetsPromptFailure = hasPassed(PROMPT_RETURN_MS, memory.promptClosedAt ?? 0, now);
  }
  if (hasBiometricLock && !hasPromptFailed) {
    if (inputs.isLoggedIn && !inputs.isPromptOpen) verdict.ask = 'biometrics';
  } else if (isPinEnabled && inputs.hasSavedLogin && !inputs.isPinScreenShown && !inputs.isConnecting) {
    verdict.ask = 'pin';
  }
  return verdict;
}
