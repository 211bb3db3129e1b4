import { useCallback, useRef, useState } from 'react';
import { describeError } from '../../api-client/connection/apiErrors.ts';
import { useConfig } from '../../config/ConfigContext';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { isPasswordPwned } from './isPasswordPwned';

const PAUSE_MS = 1000;

type Check = {
  password: string;
  /** Set while the check waits for a pause in the typing. */
  timer?: ReturnType<typeof setTimeout>;
  wasDropped?: boolean;
};

/** Looks a password up once the typing pauses, while the screen has the focus. */
export function usePasswordPwned() {
  const { breachedPasswordsApi } = useConfig();
  /** Null as long as it isn't known, also after a check that failed. */
  const [isPasswordCompromised, setIsPasswordCompromised] = useState<boolean | null>(null);
  /** An answer to an older check says nothing about the present text. */
  const latest = useRef<Check>(undefined);

  const schedule = useCallback(
    (password: string, pauseMs: number) => {
      clearTimeout(latest.current?.timer);
      setIsPasswordCompromised(null);
      const check: Check = { password };
      latest.current = check;
      check.timer = setTimeout(async () => {
        check.timer = undefined;
        try {
          const isPwned = await isPasswordPwned(password, breachedPasswordsApi);
          if (latest.current === check) setIsPasswordCompromised(isPwned);
        } catch (error) {
          check.wasDropped = true;
          console.error(`The password was not checked: ${describeError(error)}`);
        }
      }, pauseMs);
    },
    [breachedPasswordsApi],
  );

  const checkIfPasswordCompromised = useCallback((password: string) => schedule(password, PAUSE_MS), [schedule]);

  /** Checks the latest text at once if its check failed or never started. Otherwise it does nothing. */
  const retryCheck = useCallback(() => {
    if (latest.current?.wasDropped) schedule(latest.current.password, 0);
  }, [schedule]);

  const setInitialState = useCallback(() => setIsPasswordCompromised(null), []);

  useIsomorphicEffect(
    () => () => {
      const check = latest.current;
      if (!check?.timer) return;
      clearTimeout(check.timer);
      check.wasDropped = true;
    },
    [],
  );

  return { isPasswordCompromised, checkIfPasswordCompromised, retryCheck, setIsPasswordCompromised, setInitialState };
}
