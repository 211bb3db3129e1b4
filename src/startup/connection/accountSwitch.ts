const LONGEST_RELOAD_MS = 60_000;

/**
 * What `IS_SWITCHING_ACCOUNT` holds while the app reloads into another account of the user. With the time, so that a
 * reload that never came about opens no lock later.
 */
export const accountSwitchMark = (): string => String(Date.now());

/** Whether the app has just reloaded for another account, and needs no new unlocking. The lock then resets the mark. */
export function isAccountSwitch(mark: string): boolean {
  const age = Date.now() - Number(mark);
  return age >= 0 && age < LONGEST_RELOAD_MS;
}
