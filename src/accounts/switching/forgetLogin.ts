import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager.ts';
import { forgetKeys } from '../../session/sign-out/forgetKeys';

/** Removes all from the device that leads into a saved login. The exchange doesn't hear of it. */
export function forgetLogin(name: string): void {
  forgetKeys(name);
  void mobileSessionsManager.removeSessionData(name);
}
