import { ToastContainer } from '../design-system/toasts/ToastContainer';
import { useTradingNotifications } from '../orders/useTradingNotifications';
import { useLocalAuthState } from '../session/LocalAuthStateContext';

/** The toasts over all screens, including those about orders and trades. */
export function AppToasts() {
  useTradingNotifications();
  const { isLocked } = useLocalAuthState();
  return <ToastContainer isLocked={isLocked} />;
}
