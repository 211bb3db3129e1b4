import { useAppSelector } from '../store/hooks';
import { marginModelSelector } from '../store/selectors/userSelectors';

/** Whether the account's currencies answer for each other. */
export function useIsCrossCollateral(): boolean {
  const marginModel = useAppSelector(marginModelSelector);
  return marginModel === 'cross_pm' || marginModel === 'cross_sm';
}
