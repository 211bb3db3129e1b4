import { useStepTaker } from './useStepTaker';

export function useBackButton(steps: number, onPress: () => void): void {
  useStepTaker(steps, onPress);
}
