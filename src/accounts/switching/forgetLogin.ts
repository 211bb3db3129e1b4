import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import { forgetKeys } from '../../session/sign-out/forgetKeys';

/** Removes a saved login with its API key from the device. The exchange isn't told. */
export function forgetLogin(name: string): void {
  forgetKeys(name);
  void mobileSessionsManager.removeSessionData(name);
}
