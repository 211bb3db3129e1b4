import type { AuthPlugins } from '../../api-client/auth/authTypes';
import { randomBytes } from '../../platform/random/random';
import { sharedMap } from '../../platform/storage/sharedMap';
import { takeTurns } from '../../platform/storage/takeTurns';

/** What each client gets from the platform. */
export const clientPlugins: Omit<AuthPlugins, 'sessionsManager'> = {
  randomBytes,
  takeTurns,
  renewals: sharedMap('zolvant.renewals'),
};
