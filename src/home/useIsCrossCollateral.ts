/*
 * Compares the store's margin model with two values, so any other or missing one gives false.
 */
import { useAppSelector } from '../store/hooks';
import { marginModelSelector } from '../store/selectors/userSelectors';

/** Whether the account uses cross collateral. */
export function useIsCrossCollateral(): boolean {
  const marginModel = useAppSelector(marginModelSelector);
  return marginModel === 'cross_pm' || marginModel === 'cross_sm';
}
