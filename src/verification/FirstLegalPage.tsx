/*
 * Holds back its children on a main account until the terms are known to be accepted, and sends
 * the user to the legal page if they are not. Other accounts, and devices where the page was
 * shown, skip the acceptance check entirely.
 */
import type { ReactNode } from 'react';
import { useSetting } from '../config/useSetting';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { Screens, useAppNavigation } from '../navigation/routes';
import { useIsAppCovered } from '../session/useIsAppCovered';
import { useAppSelector } from '../store/hooks';
import { accountTypeSelector } from '../store/selectors/userSelectors';
import { useTermsAcceptance } from './useTermsAcceptance';

/** Opens the legal page once per device if there are terms to accept. Its children render once that is settled. */
export function FirstLegalPage({ children }: { children: ReactNode }) {
  const [wasShown] = useSetting('wasLegalPageShown');
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  return isMain && !wasShown ? <UnlessAccepted>{children}</UnlessAccepted> : children;
}

function UnlessAccepted({ children }: { children: ReactNode }) {
  const navigation = useAppNavigation();
  const isCovered = useIsAppCovered();
  const { isAccepted, hasFailed } = useTermsAcceptance();
  // An undefined answer isn't a refusal. While the app is covered navigation waits, and the effect
  // runs once the cover goes.
  const isDue = isAccepted === false && !isCovered;
  useIsomorphicEffect(() => {
    if (isDue) navigation.navigate(Screens.Legal);
  }, [isDue, navigation]);
  // A failed request lets the user through only while no answer is known; a known false still
  // blocks.
  return isAccepted || (isAccepted === undefined && hasFailed) ? children : null;
}
