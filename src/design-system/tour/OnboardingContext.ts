import { createContext } from 'react';
import type { ViewLayout } from '../../platform/layout/ViewLayout';
import type { OnboardingEventEmitter } from './OnboardingEventEmitter';
import type { OnboardingProcessId } from './OnboardingProcessId';

export interface Onboarding {
  isOnboardingActive: boolean;
  /** Tells the targets of the present step that they are asked for */
  onboardingEventEmitter: OnboardingEventEmitter;
  onRegisterComponent: (layout: ViewLayout) => void;
  /** Does nothing where the tour may not run, as for users who have seen it. The tour belongs to `owner`. */
  startOnboardingProcess: (process: OnboardingProcessId, owner: object) => void;
  /** Ends the tour of an owner who has left. It doesn't count as seen. */
  leaveOnboardingProcess: (owner: object) => void;
}

/** Null where there are no tours, as in the gallery. Screens take `useOnboarding`. */
export const OnboardingContext = createContext<Onboarding | null>(null);
