import { useCallback, useRef, useState } from 'react';
import { describeError } from '../../api-client/connection/apiErrors';
import { useConfig } from '../../config/ConfigContext';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { isPasswordPwned } from './isPasswordPwned';

const PAUSE_MS = 1000;

/** "outdated": the text has changed since, or the user has left. */
type Verdict = 'safe' | 'leaked' | 'failed' | 'outdated';

type Check = {
  password: string;
  /** Undefined until the check has started, and after it has failed. */
  verdict?: Promise<Verdict>;
};

/** Checks a password for leaks when the user stops typing, while the screen has the focus. */
export function usePasswordPwned() {
  const { breachedPasswordsApi } = useConfig();
  /** Null until it is known, and after a failed check. */
  const [isPasswordCompromised, setIsPasswordCompromised] = useState<boolean | null>(null);
  /** The check of the current text; results of older ones are ignored. */
  const latest = useRef<Check>({ password: '' });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  /** Checks the current text immediately, unless that was done. */
  const finishCheck = useCallback(async (): Promise<Verdict> => {
    clearTimeout(timer.current);
    const check = latest.current;
    const look = async (): Promise<Verdict> => {
      try {
        const isPwned = await isPasswordPwned(check.password, breachedPasswordsApi);
        if (latest.current !== check) return 'outdated';
        setIsPasswordCompromised(isPwned);
        return isPwned ? 'leaked' : 'safe';
      } catch (error) {
        check.verdict = undefined;
        console.error(`The password was not checked: ${describeError(error)}`);
        return latest.current === check ? 'failed' : 'outdated';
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
      latest.current = { password: latest.current.password };
    },
    [],
  );

  return {
    isPasswordCompromised,
    checkIfPasswordCompromised,
    finishCheck,
    // No screen uses these two
    setIsPasswordCompromised,
    setInitialState,
  };
}
