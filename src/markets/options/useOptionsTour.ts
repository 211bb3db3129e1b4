import { OnboardingProcessId } from '../../design-system/tour/OnboardingProcessId';
import { useOnboarding } from '../../design-system/tour/useOnboarding';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useAppSelector } from '../../store/hooks';
import { usernameSelector } from '../../store/selectors/userSelectors';

const PAUSE_MS = 500;

/** Offers the guided tour of the option chain. Returns whether any tour is running. */
export function useOptionsTour(): boolean {
  const { isOnboardingActive, startOnboardingProcess } = useOnboarding();
  const username = useAppSelector(usernameSelector);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the tour starts again for another user
  useIsomorphicEffect(() => {
    const timer = setTimeout(() => startOnboardingProcess(OnboardingProcessId.OPTIONS_PROCESS), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [startOnboardingProcess, username]);
  return isOnboardingActive;
}
