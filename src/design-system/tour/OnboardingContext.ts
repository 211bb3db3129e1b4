import { createContext } from 'react';
import type { ViewLayout } from '../../platform/layout/ViewLayout';
import type { OnboardingEventEmitter } from './OnboardingEventEmitter';
import type { OnboardingProcessId } from './OnboardingProcessId';

export interface Onboarding {
  isOnboardingActive: boolean;
  /** Asks the targets of the current step for their position */
  onboardingEventEmitter: OnboardingEventEmitter;
  onRegisterComponent: (layout: ViewLayout) => void;
  /** Does nothing if the tour may not run, e.g. for users who have seen it. The tour belongs to `owner`. */
  startOnboardingProcess: (process: OnboardingProcessId, owner: object) => void;
  /** Ends the tour of an owner that is gone. It doesn't count as seen. */
  leaveOnboardingProcess: (owner: object) => void;
}

/** Null where there are no tours, as in the gallery. Screens use `useOnboarding`. */
export const OnboardingContext = createContext<Onboarding | null>(null);
