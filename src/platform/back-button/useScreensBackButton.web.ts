import { useStepTaker } from './useStepTaker';

export function useScreensBackButton(steps: number, goBack: () => void): void {
  useStepTaker(steps, goBack, true);
}
