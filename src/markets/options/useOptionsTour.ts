import { useContext } from 'react';
import { OnboardingContext } from '../../design-system/tour/OnboardingContext';
import { OnboardingProcessId } from '../../design-system/tour/OnboardingProcessId';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useAppSelector } from '../../store/hooks';
import { usernameSelector } from '../../store/selectors/userSelectors';

const PAUSE_MS = 500;

/** Offers the guided tour of the option chain. Says whether any tour is running. */
export function useOptionsTour(): boolean {
  const tour = useContext(OnboardingContext);
  const username = useAppSelector(usernameSelector);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the tour starts again for another user
  useIsomorphicEffect(() => {
    const timer = setTimeout(() => tour?.startOnboardingProcess(OnboardingProcessId.OPTIONS_PROCESS), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [tour, username]);
  return tour?.isOnboardingActive ?? false;
}
