import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import type { OnboardingComponentIds } from './OnboardingComponentIds';

interface TourTarget {
  componentId: OnboardingComponentIds;
  /** Held in the caller's state, set by the view's `ref`. The view needs `collapsable={false}` to be measured. */
  view: ComponentRef<typeof View> | null;
  disabled?: boolean;
}

/** Makes a view a target of the guided tour. The app has no tour yet, so there is nobody to report to. */
export function useHandleOnboardingComponent(_target: TourTarget): void {}
