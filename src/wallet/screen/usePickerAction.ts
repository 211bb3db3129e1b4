import { useEffect, useState } from 'react';
import { useConfig } from '../../config/ConfigContext';
import { useSetting } from '../../config/useSetting';
import { OnboardingProcessId } from '../../design-system/tour/OnboardingProcessId';
import { useOnboarding } from '../../design-system/tour/useOnboarding';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useAppNavigation } from '../../navigation/routes';

const OPEN_DELAY_MS = 500;

export type PickerAction = 'deposit' | 'withdraw' | 'transfer';

/**
 * The action for which the user is choosing a currency, if any. `openAction` opens the list of currencies with the
 * screen, though not before the user has finished the guided tour.
 */
export function usePickerAction(openAction: PickerAction | undefined) {
  const navigation = useAppNavigation();
  const [action, setAction] = useState<PickerAction>();
  const { isOnboardingEnabled } = useConfig().featureToggles;
  const [completed] = useSetting('onboardingCompletionState');
  const { startOnboardingProcess } = useOnboarding();
  const hasTourToCome = isOnboardingEnabled && !completed[OnboardingProcessId.WALLET_PROCESS];

  useIsomorphicEffect(() => startOnboardingProcess(OnboardingProcessId.WALLET_PROCESS), [startOnboardingProcess]);

  useEffect(() => {
    if (!openAction || hasTourToCome) return;
    const timer = setTimeout(() => {
      setAction(openAction);
      // Cleared, so that the list doesn't open again for the next user
      navigation.setParams({ openAction: undefined });
    }, OPEN_DELAY_MS);
    return () => clearTimeout(timer);
  }, [navigation, openAction, hasTourToCome]);

  return [action, setAction] as const;
}
