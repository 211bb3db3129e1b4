const LONGEST_RELOAD_MS = 60_000;

/**
 * The value of `IS_SWITCHING_ACCOUNT` while the app reloads into another account of the user. It contains the time, so
 * that it doesn't unlock the app much later if the reload never happened.
 */
export const accountSwitchMark = (): string => String(Date.now());

/** Whether the app has just reloaded for a switch of account and may skip the lock, which then resets the mark. */
export function isAccountSwitch(mark: string): boolean {
  const age = Date.now() - Number(mark);
  return age >= 0 && age < LONGEST_RELOAD_MS;
}
