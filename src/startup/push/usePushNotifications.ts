/*
 * Starts a registration of the device when the component mounts and again whenever the user, their
 * trade setting, their scopes, the language or the client's send changes. Each run owns a flag
 * that its cleanup turns off, and registerPushToken reads this flag between its requests, so an
 * outdated run stops early. Taps are handled by the other hook, whatever the feature toggle says.
 */
import { useEffect } from 'react';
import { describeError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { buildSettings } from '../../config/buildSettings';
import { useConfig } from '../../config/ConfigContext';
import { useSetting } from '../../config/useSetting';
import { openPush } from '../../platform/push/openPush';
import { pushRegistration } from '../../session/pushRegistration';
import { useAccountScopes } from '../../session/useAccountScopes';
import { useAppSelector } from '../../store/hooks';
import { usernameSelector } from '../../store/selectors/userSelectors';
import { registerPushToken } from './registerPushToken';
import { useLastNotificationResponse } from './useLastNotificationResponse';

/** Keeps the device registered for push notifications. `isReady` is true once the user's data have loaded. */
export function usePushNotifications(isReady: boolean): void {
  useLastNotificationResponse();
  const { isPushNotificationsEnabled } = useConfig().featureToggles;
  const { send } = useZolvantClient();
  const [tradeNotificationsEnabled] = useSetting('tradeNotificationsEnabled');
  const [language] = useSetting('language');
  const username = useAppSelector(usernameSelector);
  const canReadTrades = useAccountScopes().trade.read;

  useEffect(() => {
    const push = isPushNotificationsEnabled ? openPush(buildSettings.pushProjectId) : null;
    const isLoggedIn = username !== '';
    // A logged-in user has to wait for their data, but without a user the device is registered at
    // once.
    if (!push || (isLoggedIn && !isReady)) return;
    let isWanted = true;
    const user = { isLoggedIn, tradeNotificationsEnabled, canReadTrades, language };
    const registration = registerPushToken(push, { send, isWanted: () => isWanted, ...user });
    registration.catch((error) => console.info('The push token was not registered:', describeError(error)));
    // Gets the original promise, so a failure reaches it as well, although the line above logs it.
    pushRegistration.start(registration);
    return () => {
      isWanted = false;
    };
  }, [isPushNotificationsEnabled, send, username, isReady, tradeNotificationsEnabled, canReadTrades, language]);
}
