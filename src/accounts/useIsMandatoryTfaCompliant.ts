import { useAppSelector } from '../store/hooks';
import { loadStatusSelector, mandatoryTfaSelector, securityKeysSelector } from '../store/selectors/userSelectors';

const REQUIRED_ASSIGNMENTS = ['wallet', 'login', 'account'];

/**
 * Whether the user's security keys together cover all the assignments that the account requires. True until the keys
 * have loaded, so that nobody is asked for more too early.
 */
export function useIsMandatoryTfaCompliant(): boolean {
  const isMandatory = useAppSelector(mandatoryTfaSelector);
  const areLoaded = useAppSelector((state) => loadStatusSelector(state, 'fetchSecurityKeys') === 'loaded');
  const keys = useAppSelector(securityKeysSelector);
  if (!isMandatory || !areLoaded) return true;
  const guarded = new Set<string>(
    keys.flatMap(({ assignments = [] }) => assignments.map(({ assignment }) => assignment)),
  );
  return REQUIRED_ASSIGNMENTS.every((assignment) => guarded.has(assignment));
}
