import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useMemo, useState } from 'react';
import { OnboardingContext } from './OnboardingContext';
import type { OnboardingProcessId } from './OnboardingProcessId';

/**
 * Lets a screen start a guided tour. `startOnboardingProcess` changes whenever it is worth trying again. The tour ends
 * when the caller is unmounted or its screen loses the focus.
 */
export function useOnboarding() {
  const tours = useContext(OnboardingContext);
  if (!tours) throw new Error('useOnboarding should be used within OnboardingProvider');
  const { leaveOnboardingProcess } = tours;
  const navigation = useContext(NavigationContext);
  const [owner] = useState(() => ({}));

  useEffect(() => {
    const leave = () => leaveOnboardingProcess(owner);
    const stopBlur = navigation?.addListener('blur', leave);
    return () => {
      stopBlur?.();
      leave();
    };
  }, [leaveOnboardingProcess, navigation, owner]);

  return useMemo(
    () => ({
      ...tours,
      startOnboardingProcess: (process: OnboardingProcessId) => tours.startOnboardingProcess(process, owner),
    }),
    [tours, owner],
  );
}
