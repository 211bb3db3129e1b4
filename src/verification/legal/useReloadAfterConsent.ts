import { useEffect } from 'react';
import { useActions } from '../../session/actions/ActionsContext';

/** Under which an acceptance of terms or a consent goes out, and nothing beside it. */
export const CONSENT = 'verification/consent';

/** The questionnaire carries a consent, too. */
const KEYS = [CONSENT, 'verification/answers'];

/** Loads again after each consent, wherever it was given and whatever came of it: what was accepted may be outdated. */
export function useReloadAfterConsent(reload: () => Promise<unknown>): void {
  const actions = useActions();
  // Not by a render, which a screen that is covered may skip
  useEffect(() => {
    const isGiven = () => KEYS.some((key) => actions.isUnderWay(key));
    let wasGiven = isGiven();
    return actions.subscribe(() => {
      if (wasGiven && !isGiven()) void reload();
      wasGiven = isGiven();
    });
  }, [actions, reload]);
}
