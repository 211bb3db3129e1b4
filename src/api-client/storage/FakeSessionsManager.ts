import { AbstractSessionsManager } from './AbstractSessionsManager.ts';

/** Stores nothing. The default until a connection gets its session manager. */
export class FakeSessionsManager extends AbstractSessionsManager {
  async getCurrentSessionData() {
    return null;
  }

  async setSessionData() {}

  async removeSessionData() {}

  async removeSessionsData() {}
}
