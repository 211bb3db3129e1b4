export type LockInputs = {
  /** In ms. */
  now: number;
  isActive: boolean;
  isConnected: boolean;
  /** The app-status screen stands in the place of all others. */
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
  startedOffline: boolean;
  /** "opening" from the moment it was asked for. */
  pinScreen: 'closed' | 'opening' | 'open';
  lastInactiveAt: number | undefined;
};

export type LockVerdict = {
  memory: LockMemory;
  isAuthenticated: boolean;
  /** What to ask the user for now. */
  ask?: 'biometrics' | 'pin';
  endsAccountSwitch?: boolean;
  forgivesPrompt?: boolean;
};

const LONGEST_ABSENCE_MS = 5 * 60_000;

export const newLockMemory = ({ isActive, isAppStatusShown }: LockInputs): LockMemory => ({
  wasActive: isActive,
  wasAppStatusShown: isAppStatusShown,
  hasAuthenticatedOnce: false,
  startedOffline: false,
  pinScreen: 'closed',
  lastInactiveAt: undefined,
});

/** Whether the user has to show up again, and how. To be asked after each change of an input. */
export function judgeLock(inputs: LockInputs, before: LockMemory): LockVerdict {
  const { now, isActive, isConnected, isAppStatusShown, isPinEnabled, hasPromptFailed } = inputs;
  const hasBiometricLock = inputs.isBiometricAuthEnabled && inputs.biometrics !== 'none';
  const hasLock = isPinEnabled || hasBiometricLock;
  const memory: LockMemory = { ...before, wasActive: isActive, wasAppStatusShown: isAppStatusShown };
  const verdict: LockVerdict = { memory, isAuthenticated: inputs.isAuthenticated };

  if (inputs.isPinScreenShown) memory.pinScreen = 'open';
  else if (before.pinScreen === 'open' || isAppStatusShown || inputs.isAuthenticated) memory.pinScreen = 'closed';
  if (before.wasActive && !isActive) memory.lastInactiveAt = now;

  if (inputs.forceNativeVersionUpdate) return verdict;

  if (inputs.isAuthenticated) {
    memory.hasAuthenticatedOnce = true;
    memory.startedOffline = false;
  } else if (!isConnected && !memory.hasAuthenticatedOnce) memory.startedOffline = true;

  // With nothing to ask for, the user counts as known as soon as it is clear who that is
  if (!hasLock) {
    const isSettled = !inputs.isConnecting && !inputs.isLoggingIn;
    if (isSettled && (isConnected || memory.hasAuthenticatedOnce)) verdict.isAuthenticated = true;
    return verdict;
  }

  const isBack = isActive && !before.wasActive;
  const absenceMs = now - (memory.lastInactiveAt ?? now);
  if (isBack && inputs.isLoggedIn && absenceMs >= LONGEST_ABSENCE_MS) verdict.isAuthenticated = false;
  if (before.wasAppStatusShown && !isAppStatusShown && inputs.hasSavedLogin) verdict.isAuthenticated = false;
  if (verdict.isAuthenticated) verdict.forgivesPrompt = hasPromptFailed;
  if (verdict.isAuthenticated || !isActive) return verdict;

  if (inputs.isSwitchingAccount) return { ...verdict, isAuthenticated: true, endsAccountSwitch: true };
  if (isAppStatusShown || (inputs.isBiometricAuthEnabled && inputs.biometrics === 'probing')) return verdict;
  if (hasBiometricLock && !hasPromptFailed) {
    if (inputs.isLoggedIn && !inputs.isPromptOpen) verdict.ask = 'biometrics';
  } else if (isPinEnabled && inputs.hasSavedLogin && memory.pinScreen === 'closed' && !inputs.isConnecting) {
    memory.pinScreen = 'opening';
    verdict.ask = 'pin';
  }
  return verdict;
}
