import { useAppState } from '../platform/app-state/appState';
import { useAppSelector } from '../store/hooks';
import { isUserConnectedSelector } from '../store/selectors/inventorySelectors';
import { isLoggedInSelector } from '../store/selectors/userSelectors';

/** Whether a user is logged in, looks at the app and can be reached by the exchange. */
export function useIsUserLive(): boolean {
  const isActive = useAppState() === 'active';
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  return useAppSelector(isUserConnectedSelector) && isLoggedIn && isActive;
}
