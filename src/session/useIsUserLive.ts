import { useAppState } from '../platform/app-state/appState';
import { useAppSelector } from '../store/hooks';
import { isUserConnectedSelector } from '../store/selectors/inventorySelectors';
import { isLoggedInSelector } from '../store/selectors/userSelectors';

/** Whether a user is logged in, the app is in the foreground, and the connection for the user's data is up. */
export function useIsUserLive(): boolean {
  const isActive = useAppState() === 'active';
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  return useAppSelector(isUserConnectedSelector) && isLoggedIn && isActive;
}
