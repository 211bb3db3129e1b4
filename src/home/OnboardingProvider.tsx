/*
 * Runs the guided tours and holds the state they share: the current run, its step and the layout
 * of the step's target. A screen starts a tour through the context; for each step an event then
 * asks the target to register, and its layout comes back through `onRegisterComponent`. The step
 * appears over the covered children once there is a layout, found or substituted. Going past the
 * last step or skipping stores the tour as completed, while leaving the screen or logging out ends
 * it without that.
 */
import { type PropsWithChildren, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Dimensions } from 'react-native';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { useConfig } from '../config/ConfigContext';
import { settings } from '../config/settings';
import { useSetting } from '../config/useSetting';
import { globalStyles } from '../design-system/theme/globalStyles';
import { OnboardingContext } from '../design-system/tour/OnboardingContext';
import { OnboardingEventEmitter } from '../design-system/tour/OnboardingEventEmitter';
import type { OnboardingProcessId } from '../design-system/tour/OnboardingProcessId';
import type { ViewLayout } from '../platform/layout/ViewLayout';
import { CoverableView } from '../platform/modal/CoverableView';
import { useLocalAuthState } from '../session/LocalAuthStateContext';
import { useIsAppCovered } from '../session/useIsAppCovered';
import { useAppSelector } from '../store/hooks';
import { isLoggedInSelector } from '../store/selectors/userSelectors';
import { Onboarding } from './tour/Onboarding';
import type { OnboardingProcess } from './tour/OnboardingStep';
import { getProcess } from './tour/processes';

/**
 * `owner` identifies whoever started the tour and is compared by reference, so it must be the same
 * object when leaving.
 */
type Run = OnboardingProcess & { owner: object; index: number };

const { key, toRecord } = settings.onboardingCompletionState;

/** After this many ms without a visible target, the step is shown without one */
const SEARCH_TIMEOUT_MS = 1500;

/**
 * An empty area as a substitute for a target, centred horizontally and a third of the way down: a
 * window of 390 by 840 gives `pageX` 195 and `pageY` 280.
 */
const middleOfWindow = (): ViewLayout => {
  const { width, height } = Dimensions.get('window');
  return { x: 0, y: 0, width: 0, height: 0, pageX: width / 2, pageY: height / 3 };
};

/** Shows the guided tours on top of its children, one at a time. Each tour is shown once per device. */
export function OnboardingProvider({ children }: PropsWithChildren) {
  const { isOnboardingEnabled } = useConfig().featureToggles;
  const [completed, setCompleted] = useSetting('onboardingCompletionState');
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const { isLoggingIn, isConnecting } = useLocalAuthState();
  const isCovered = useIsAppCovered();
  const canStart = isOnboardingEnabled && isLoggedIn && !isCovered && !isLoggingIn && !isConnecting;

  const [onboardingEventEmitter] = useState(() => new OnboardingEventEmitter());
  const [componentLayoutData, setLayout] = useState<ViewLayout>();
  const [run, setRun] = useState<Run>();
  // A ref, as several screens may start a tour before the next render
  const currentRun = useRef<Run>(undefined);
  // The only place that writes the run, which keeps the ref and the state in step.
  const change = useCallback((next: Run | undefined) => {
    currentRun.current = next;
    setRun(next);
  }, []);

  const startOnboardingProcess = useCallback(
    (id: OnboardingProcessId, owner: object) => {
      if (currentRun.current || !canStart || completed[id]) return;
      // Drops the layout of the previous tour, or the first step would appear at once in the wrong
      // place.
      setLayout(undefined);
      change({ ...getProcess(id), owner, index: 0 });
    },
    [canStart, completed, change],
  );
  const leaveOnboardingProcess = useCallback(
    (owner: object) => {
      // A screen that goes away can't end a tour that another one has started.
      if (currentRun.current?.owner === owner) change(undefined);
    },
    [change],
  );
  useEffect(() => {
    if (!isLoggedIn) change(undefined);
  }, [isLoggedIn, change]);

  const currentStep = run?.steps[run.index];
  // Runs after the effects of the targets, some of which only exist while a tour is running
  useEffect(() => {
    if (!currentStep) return;
    const { componentId } = currentStep;
    onboardingEventEmitter.emit('REGISTER_COMPONENT', componentId);
    // The updater keeps a layout that has been reported by then.
    const timeout = setTimeout(() => setLayout((found) => found ?? middleOfWindow()), SEARCH_TIMEOUT_MS);
    return () => {
      clearTimeout(timeout);
      onboardingEventEmitter.emit('UNREGISTER_COMPONENT', componentId);
    };
  }, [currentStep, onboardingEventEmitter]);

  // An index without a step ends the tour as completed. With 3 steps, both skipping and continuing
  // from the last one (index 2) lead to index 3.
  const goTo = (index: number) => {
    if (!run) return;
    if (run.steps[index]) return change({ ...run, index });
    // Read from the storage, as the user may have reset the tours since the app started
    const stored = toRecord(MMKVStorage.getItem(key));
    setCompleted({ ...stored, [run.id]: true });
    change(undefined);
  };

  // True from the start of the run, before any step is visible, as some targets are only rendered
  // during a tour and have to appear before they can register.
  const isOnboardingActive = run !== undefined;
  const value = useMemo(
    () => ({
      isOnboardingActive,
      onboardingEventEmitter,
      onRegisterComponent: setLayout,
      startOnboardingProcess,
      leaveOnboardingProcess,
    }),
    [isOnboardingActive, onboardingEventEmitter, startOnboardingProcess, leaveOnboardingProcess],
  );
  // Stays undefined until there is a layout, and the children aren't covered while the target is
  // being looked for.
  const shown = run && currentStep && componentLayoutData && { run, currentStep, componentLayoutData };

  return (
    <OnboardingContext value={value}>
      <CoverableView isCovered={shown !== undefined} style={globalStyles.flex}>
        {children}
      </CoverableView>
      {shown && (
        <Onboarding
          componentLayoutData={shown.componentLayoutData}
          goToNextStep={() => goTo(shown.run.index + 1)}
          onBack={() => goTo(shown.run.index - 1)}
          onSkipProcess={() => goTo(shown.run.steps.length)}
          currentStep={shown.currentStep}
          currentStepIndex={shown.run.index}
          maxStepsNo={shown.run.steps.length}
        />
      )}
    </OnboardingContext>
  );
}
