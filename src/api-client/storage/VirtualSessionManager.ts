import { MobileSessionsManager } from './MobileSessionsManager.ts';

/**
 * For a second client besides the app's own. A login on it is saved and becomes the current one, but the client never
 * restores a session by itself.
 */
export class VirtualSessionManager extends MobileSessionsManager {
  override async getCurrentSessionData() {
    return null;
  }
}
