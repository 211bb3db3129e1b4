import type { OnboardingComponentIds } from '../../design-system/tour/OnboardingComponentIds';
import type { OnboardingProcessId } from '../../design-system/tour/OnboardingProcessId';

export interface OnboardingStep {
  /** The component that the step points at */
  componentId: OnboardingComponentIds;
  title: string;
  content: string;
  /** Defaults to "topLeft" */
  illustrationPosition?: 'topLeft' | 'bottomLeft';
}

export interface OnboardingProcess {
  id: OnboardingProcessId;
  steps: OnboardingStep[];
}
