import type { Send } from '../../api-client/methods/sentMethods';
import type { Push } from '../../platform/push/Push.types';

type Registration = {
  send: Send;
  /** False once the user or their settings have changed. Private requests would then wait for the next login. */
  isWanted: () => boolean;
  isLoggedIn: boolean;
  tradeNotificationsEnabled: boolean;
  canReadTrades: boolean;
  language: string | null;
};

/** Registers this device for push notifications, with or without those about the user's trades. */
export async function registerPushToken(push: Push, registration: Registration): Promise<void> {
  const { send, isWanted, isLoggedIn, tradeNotificationsEnabled, canReadTrades, language } = registration;
  await push.prepareChannel();
  if (!push.isPhysicalDevice) return console.info('Must use physical device for Push Notifications');
  if (!(await push.askPermission())) return console.info('Failed to get push token for push notification!');

  const token = await push.readToken();
  if (!isWanted()) return;
  const registered = await send('private/push/get_expo_tokens');
  if (!isWanted()) return;
  if (registered?.some((entry) => entry.token === token)) {
    const getsTrades = tradeNotificationsEnabled && canReadTrades;
    if (isLoggedIn && !getsTrades) await send('private/push/unregister_expo_token', { token });
    return;
  }
  await send('public/push/register_expo_token', { token });
  if (!isWanted() || !isLoggedIn || !tradeNotificationsEnabled) return;
  await send('private/push/register_expo_token', {
    token,
    preferences: {
      subscribe_trades: true,
      language: language || 'en',
      device_os: 'android',
      device_version: push.osVersion,
    },
  });
}
