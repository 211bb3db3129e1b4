import { useEffect } from 'react';
import { useActions } from '../../session/actions/ActionsContext';

/** The action key shared by all consents, so that only one is sent at a time. */
export const CONSENT_ACTION = 'verification/consent';

/** The questionnaire can include a consent. */
const KEYS = [CONSENT_ACTION, 'verification/answers'];

/**
 * Reloads after every consent, wherever it was given and even if it failed, since the accepted terms may be outdated.
 */
export function useReloadAfterConsent(reload: () => Promise<unknown>): void {
  const actions = useActions();
  // A subscription, as covered screens may skip renders
  useEffect(() => {
    const isGiven = () => KEYS.some((key) => actions.isUnderWay(key));
    let wasGiven = isGiven();
    return actions.subscribe(() => {
      if (wasGiven && !isGiven()) void reload();
      wasGiven = isGiven();
    });
  }, [actions, reload]);
}
