import { useCallback, useRef, useState } from 'react';
import { describeError } from '../../api-client/connection/apiErrors.ts';
import { useConfig } from '../../config/ConfigContext';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { isPasswordPwned } from './isPasswordPwned';

const PAUSE_MS = 1000;

type Check = {
  password: string;
  /** What became of it. Missing before it has begun and after it has failed. */
  verdict?: Promise<boolean | null>;
};

/** Looks a password up once the typing pauses, while the screen has the focus. */
export function usePasswordPwned() {
  const { breachedPasswordsApi } = useConfig();
  /** Null as long as it isn't known, also after a check that failed. */
  const [isPasswordCompromised, setIsPasswordCompromised] = useState<boolean | null>(null);
  /** An answer to an older check says nothing about the present text. */
  const latest = useRef<Check>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  /** Checks the latest text at once, unless that has been done. Null if it failed or there is another text by then. */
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
      // Whoever waits for an answer has left
      if (latest.current) latest.current = { password: latest.current.password };
    },
    [],
  );

  return { isPasswordCompromised, checkIfPasswordCompromised, finishCheck, setIsPasswordCompromised, setInitialState };
}
