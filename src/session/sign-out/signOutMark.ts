import { shortUniqueID } from '../../api-client/connection/shortUniqueID';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { SIGN_OUT_MARK } from '../../api-client/storage/storageKeys';

let knownMark: string | null | undefined;

/** Tells the app's other browser tabs, also those that sleep, that all logins have ended. */
export function markSignOut(): void {
  knownMark = shortUniqueID();
  MMKVStorage.setItem(SIGN_OUT_MARK, knownMark);
}

/** Whether another tab has ended all logins since this was first asked. */
export function isSignedOutElsewhere(): boolean {
  const mark = MMKVStorage.getItem(SIGN_OUT_MARK);
  if (knownMark === undefined) knownMark = mark;
  return mark !== knownMark;
}
