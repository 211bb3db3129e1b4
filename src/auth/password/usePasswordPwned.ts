import { useCallback, useRef, useState } from 'react';
import { describeError } from '../../api-client/connection/apiErrors';
import { useConfig } from '../../config/ConfigContext';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { isPasswordPwned } from './isPasswordPwned';

const PAUSE_MS = 1000;

type Check = {
  password: string;
  /** The result. Undefined until the check has started, and after it has failed. */
  verdict?: Promise<boolean | null>;
};

/** Checks a password for leaks when the user stops typing, while the screen has the focus. */
export function usePasswordPwned() {
  const { breachedPasswordsApi } = useConfig();
  /** Null until it is known, and after a failed check. */
  const [isPasswordCompromised, setIsPasswordCompromised] = useState<boolean | null>(null);
  /** The check of the current text; results of older ones are ignored. */
  const latest = useRef<Check>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  /**
   * Checks the current text immediately, unless that was done. Null if the check failed or the text has changed since.
   */
  const finishCheck = useCallback(async (): Promise<boolean | null> => {
    clearTimeout(timer.current);
    const check = latest.current;
    if (!check) return null;
    const look = async () => {
      try {
        const isPwned = await isPasswordPwned(check.password, breachedPasswordsApi);
        if (latest.current !== check) return null;
        setIsPasswordCompromised(isPwned);
        return isPwned;
      } catch (error) {
        check.verdict = undefined;
        console.error(`The password was not checked: ${describeError(error)}`);
        return null;
      }
    };
    check.verdict ??= look();
    return check.verdict;
  }, [breachedPasswordsApi]);

  const checkIfPasswordCompromised = useCallback(
    (password: string) => {
      clearTimeout(timer.current);
      setIsPasswordCompromised(null);
      latest.current = { password };
      timer.current = setTimeout(finishCheck, PAUSE_MS);
    },
    [finishCheck],
  );

  const setInitialState = useCallback(() => setIsPasswordCompromised(null), []);

  useIsomorphicEffect(
    () => () => {
      clearTimeout(timer.current);
      // Drops pending results, as the user has left the screen
      if (latest.current) latest.current = { password: latest.current.password };
    },
    [],
  );

  return { isPasswordCompromised, checkIfPasswordCompromised, finishCheck, setIsPasswordCompromised, setInitialState };
}
