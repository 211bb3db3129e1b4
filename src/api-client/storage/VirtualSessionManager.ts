import { MobileSessionsManager } from './MobileSessionsManager.ts';

/**
 * For a second client beside the app's own: a login there joins the saved logins and becomes the current one, but the
 * client never takes up a session by itself.
 */
export class VirtualSessionManager extends MobileSessionsManager {
  override async getCurrentSessionData() {
    return null;
  }
}
