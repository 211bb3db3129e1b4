import { useContext } from 'react';
import { CoveredContext } from '../modal/CoveredContext';
import { useStepTaker } from './useStepTaker';

export function useBackButton(steps: number, onPress: () => void): void {
  useStepTaker(useContext(CoveredContext) ? 0 : steps, onPress);
}
