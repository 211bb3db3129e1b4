/*
 * Waits in one effect for three values from the store, shows a toast once they are all there, and
 * then clears the flag that asked for it.
 */
import { useEffect } from 'react';
import { t } from '../../i18n/translate';
import { dayjs } from '../../platform/dates/dayjs';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import {
  lastLoginInfoSelector,
  showWelcomeMessageSelector,
  usernameSelector,
} from '../../store/selectors/userSelectors';
import { useToast } from '../../store/toasts/useToast';
import { userActions } from '../../store/user/userSlice';

/** Greets users after they log in, and mentions their previous login. */
export function useWelcomeBack(): void {
  const username = useAppSelector(usernameSelector);
  const lastLogin = useAppSelector(lastLoginInfoSelector);
  const isAwaited = useAppSelector(showWelcomeMessageSelector);
  const dispatch = useAppDispatch();
  const { showToast } = useToast();

  useEffect(() => {
    // The values may arrive in any order, as the effect runs again after each change. A timestamp
    // of 0 counts as missing.
    if (!username || !isAwaited || !lastLogin.timestamp) return;
    const { timestamp, ip, city, country } = lastLogin;
    const date = dayjs.utc(timestamp).format('YYYY-MM-DD HH:mm');
    showToast({
      variant: 'success',
      bottomText: t('loginModal.notification.loginSuccessMessage', { username, date, ip, city, country }),
    });
    // Without this, the next change of `lastLogin` would greet the user again.
    dispatch(userActions.setShowWelcomeMessage(false));
  }, [username, isAwaited, lastLogin, showToast, dispatch]);
}
