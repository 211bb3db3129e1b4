import { AbstractSessionsManager } from './AbstractSessionsManager.ts';

/** Keeps nothing; stands in until a connection gets its manager. */
export class FakeSessionsManager extends AbstractSessionsManager {
  async getCurrentSessionData() {
    return null;
  }

  async setSessionData() {}

  async removeSessionData() {}

  async removeSessionsData() {}
}
