import { NavigationContext } from '@react-navigation/native';
import { type ComponentRef, type RefObject, useContext, useEffect } from 'react';
import type { View } from 'react-native';
import { followLayout } from './followLayout';
import type { OnboardingComponentIds } from './OnboardingComponentIds';
import { OnboardingContext } from './OnboardingContext';

interface TourTarget {
  componentId: OnboardingComponentIds;
  /**
   * The view needs `collapsable={false}` to be measured. It is a ref, as a view in state would render everything twice.
   */
  view: RefObject<ComponentRef<typeof View> | null>;
  disabled?: boolean;
}

/**
 * Makes a view a target of the guided tour. There may be others with the same id, on other screens or scrolled away:
 * only the one that the user sees counts.
 */
export function useHandleOnboardingComponent({ componentId, view, disabled = false }: TourTarget): void {
  const tours = useContext(OnboardingContext);
  const events = tours?.onboardingEventEmitter;
  const report = tours?.onRegisterComponent;
  const navigation = useContext(NavigationContext);

  useEffect(() => {
    if (!events || !report || disabled) return;
    let stop = () => {};
    const releases = [
      events.on('REGISTER_COMPONENT', componentId, () => {
        stop();
        if (!view.current) return;
        stop = followLayout(view.current, (layout) => {
          if (navigation?.isFocused() ?? true) report(layout);
        });
      }),
      events.on('UNREGISTER_COMPONENT', componentId, () => stop()),
    ];
    return () => {
      for (const release of releases) release();
      stop();
    };
  }, [events, report, view, disabled, componentId, navigation]);
}
