import { storesWritten } from './openStores';
import { ENCRYPTED_STORE } from './storeNames';

/** Calls back when another tab has changed a setting or a saved login. Returns a function that stops it. */
export function onChangeInOtherTab(listener: () => void): () => void {
  const listen = ({ key }: StorageEvent) => {
    if (!key || key.startsWith('mmkv.default\\')) listener();
    // It has to be decrypted first
    else if (key.startsWith(`${ENCRYPTED_STORE}\\`)) void storesWritten().then(listener);
  };
  window.addEventListener('storage', listen);
  return () => window.removeEventListener('storage', listen);
}
