import type { ClockReading, Moment } from '../../api-client/client/exchangeClock';

export type LockInputs = Moment & {
  /** The latest reading of the exchange's clock. */
  clockReading: ClockReading | undefined;
  isActive: boolean;
  isConnected: boolean;
  /** The status screen lies over the app, and over the lock. */
  isAppStatusShown: boolean;
  isPinScreenShown: boolean;
  isConnecting: boolean;
  isLoggingIn: boolean;
  isLoggedIn: boolean;
  /** Includes the account that is logged in. */
  hasSavedLogin: boolean;
  isAuthenticated: boolean;
  isPinEnabled: boolean;
  /** False if the device's encrypted store can't be opened. The logins saved in it are then missing, too. */
  isPinReadable: boolean;
  isBiometricAuthEnabled: boolean;
  /** What the device offers, as far as it is known. */
  biometrics: 'probing' | 'available' | 'none';
  isPromptOpen: boolean;
  hasPromptFailed: boolean;
  /** The app has just reloaded into another account of the same user. Only true for the first evaluation. */
  isSwitchingAccount: boolean;
  forceNativeVersionUpdate: boolean;
};

export type LockMemory = {
  wasActive: boolean;
  wasAppStatusShown: boolean;
  wasAuthenticated: boolean;
  hasAuthenticatedOnce: boolean;
  /** When the user left the app, or unlocked it without being back, and how far the exchange's clock was ahead. */
  left: (Moment & { aheadMs: number | undefined }) | undefined;
  /** When they came back. */
  back: Moment | undefined;
  wasPromptOpen: boolean;
  promptClosedAt: number | undefined;
};

export type LockDecision = {
  memory: LockMemory;
  isAuthenticated: boolean;
  /** What to ask the user for now. */
  ask?: 'biometrics' | 'pin';
  resetsPromptFailure?: boolean;
  /** Only a restart can tell who may use the app, as the PIN can't be read. */
  restartsApp?: boolean;
};

const LONGEST_ABSENCE_MS = 5 * 60_000;

/** A return to the app within this time after the biometric prompt was caused by the prompt. */
const PROMPT_RETURN_MS = 1000;

/** If the clock was set back, any amount of time may have passed. */
const hasPassed = (ms: number, since: number, now: number) => now < since || now - since >= ms;

/** By how much the phone's clock was set back between two moments, if the phone didn't sleep. */
const setBackMs = (from: Moment, to: Moment) => to.runningMs - from.runningMs - (to.now - from.now);

/** How far the exchange's clock is ahead when the user leaves. The phone's may have changed since the last reading. */
function aheadMs(inputs: LockInputs, { wasActive, back }: LockMemory): number | undefined {
  const { clockReading } = inputs;
  if (!wasActive || !clockReading || clockReading.runningMs < (back?.runningMs ?? 0)) return clockReading?.aheadMs;
  return clockReading.aheadMs + setBackMs(clockReading, inputs);
}

/**
 * How long the user was away, by the clock that shows the longest time. The exchange's clock is only read after the
 * return, and then shows by how much the phone's was set back meanwhile.
 */
function absenceMs({ left, back }: LockMemory, reading: ClockReading | undefined): number {
  if (!left || !back) return 0;
  const byPhone = back.now - left.now;
  if (byPhone < 0) return Number.POSITIVE_INFINITY;
  const longestMs = Math.max(byPhone, back.runningMs - left.runningMs);
  if (!reading || left.aheadMs === undefined || reading.runningMs < left.runningMs) return longestMs;
  const setBackSinceMs = Math.max(0, setBackMs(back, reading));
  return Math.max(longestMs, byPhone + reading.aheadMs - left.aheadMs - setBackSinceMs);
}

export const newLockMemory = ({ isActive, isAppStatusShown }: LockInputs): LockMemory => ({
  wasActive: isActive,
  wasAppStatusShown: isAppStatusShown,
  wasAuthenticated: false,
  hasAuthenticatedOnce: false,
  left: undefined,
  back: undefined,
  wasPromptOpen: false,
  promptClosedAt: undefined,
});

/** Decides whether the user has to authenticate again, and how. Call it after each change of an input. */
export function evaluateLock(inputs: LockInputs, before: LockMemory): LockDecision {
  const { now, runningMs, clockReading, isActive, isConnected, isAppStatusShown, isPinEnabled, hasPromptFailed } =
    inputs;
  const hasBiometricLock = inputs.isBiometricAuthEnabled && inputs.biometrics !== 'none';
  const hasLock = isPinEnabled || hasBiometricLock;
  const memory: LockMemory = {
    ...before,
    wasActive: isActive,
    wasAppStatusShown: isAppStatusShown,
    wasAuthenticated: inputs.isAuthenticated,
    wasPromptOpen: inputs.isPromptOpen,
    promptClosedAt: before.wasPromptOpen && !inputs.isPromptOpen ? now : before.promptClosedAt,
  };
  const decision: LockDecision = { memory, isAuthenticated: inputs.isAuthenticated };

  const isBack = isActive && !before.wasActive;
  if (isBack) memory.back = inputs;
  // An unlock proves that the user is there, also if the phone's passcode was asked for above the app
  const isUnlocked = inputs.isAuthenticated && !before.wasAuthenticated;
  if (isUnlocked || (before.wasActive && !isActive)) {
    memory.left = isActive ? undefined : { now, runningMs, aheadMs: aheadMs(inputs, before) };
  }
  const wasAwayForLong = isActive && absenceMs(memory, clockReading) >= LONGEST_ABSENCE_MS;
  // The same absence doesn't lock the app again
  if (wasAwayForLong) memory.left = undefined;

  if (inputs.forceNativeVersionUpdate) return decision;

  if (inputs.isAuthenticated) memory.hasAuthenticatedOnce = true;

  const isSettled = !inputs.isConnecting && !inputs.isLoggingIn;
  // Without a lock, the user is authenticated as soon as it is clear who they are
  if (!hasLock) {
    if (isSettled && (isConnected || memory.hasAuthenticatedOnce)) decision.isAuthenticated = true;
    return decision;
  }
  // Nobody could enter a PIN that can't be read. There is nothing to lock yet, so a login that follows stays open
  if (!inputs.isPinReadable && !inputs.hasSavedLogin && !inputs.isLoggingIn) {
    return { ...decision, isAuthenticated: true };
  }

  // The answer to a login may come after the return
  if (wasAwayForLong && (inputs.hasSavedLogin || inputs.isLoggingIn)) decision.isAuthenticated = false;
  if (before.wasAppStatusShown && !isAppStatusShown && inputs.hasSavedLogin) decision.isAuthenticated = false;
  if (decision.isAuthenticated) decision.resetsPromptFailure = hasPromptFailed;
  if (inputs.isSwitchingAccount) return { ...decision, isAuthenticated: true };
  if (decision.isAuthenticated || !isActive) return decision;

  if (isAppStatusShown || (inputs.isBiometricAuthEnabled && inputs.biometrics === 'probing')) return decision;
  // Without a PIN, the prompt is the only way to unlock the app
  if (isBack && hasPromptFailed && !isPinEnabled) {
    decision.resetsPromptFailure = hasPassed(PROMPT_RETURN_MS, memory.promptClosedAt ?? 0, now);
  }
  if (hasBiometricLock && !hasPromptFailed) {
    // A saved login may have to be restored first, and the status screen would ask for another prompt
    const isOwnerKnown = inputs.isLoggedIn || (inputs.hasSavedLogin && isConnected && isSettled);
    if (isOwnerKnown && !inputs.isPromptOpen) decision.ask = 'biometrics';
  } else if (isPinEnabled && inputs.hasSavedLogin && !inputs.isPinScreenShown && !inputs.isConnecting) {
    // The next start may read the PIN. If not, it is without the logins since this one, which could not be saved
    if (inputs.isPinReadable) decision.ask = 'pin';
    else decision.restartsApp = true;
  }
  return decision;
}
