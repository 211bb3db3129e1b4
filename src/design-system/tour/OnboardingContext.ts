import { createContext } from 'react';
import type { OnboardingProcessId } from './OnboardingProcessId';

/** Where a target of the guided tour lies, in px. `pageX` and `pageY` count from the window's corner. */
export interface TargetLayout {
  width: number;
  height: number;
  pageX: number;
  pageY: number;
  x: number;
  y: number;
}

export interface Onboarding {
  isOnboardingActive: boolean;
  onRegisterComponent: (layout: TargetLayout) => void;
  /** Does nothing where the tour may not run, as for users who have seen it. */
  startOnboardingProcess: (process: OnboardingProcessId) => void;
}

/** Null until the app has a guided tour. */
export const OnboardingContext = createContext<Onboarding | null>(null);
