import type { ClientDetails } from '../../api-client/types/tokens';
import { appVersion } from '../../platform/device/device';

/** Tells the exchange which app connects. */
export const clientDetails: ClientDetails = {
  client_name: 'Zolvant Mobile',
  client_version: `android-v${appVersion ?? 'versionError'}`,
  extensions: ['connection_close_on_session_drop', 'subscriptions'],
};
