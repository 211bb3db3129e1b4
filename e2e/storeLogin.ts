import type { Page } from '@playwright/test';
import type { RunningExchange } from '../local-exchange/server.ts';

/** Leaves the browser as a login on an earlier visit would: the next page finds the session. */
export async function storeLogin(page: Page, exchange: RunningExchange, username: string): Promise<void> {
  const name = 'stored';
  const { tokens, ...owner } = exchange.control.startSession({ account: username, name });
  const records = {
    currentSession: name,
    activeSessions: JSON.stringify([name]),
    [`sessionData.${name}`]: JSON.stringify({ ...tokens, creationTimestamp: Date.now() }),
    [`sessionInfo.${name}`]: JSON.stringify({ ...owner, name, isTest: false, isSwitchingFromMainAccount: false }),
  };

  // The app makes the key that its stored secrets are encrypted with
  await page.goto('/');
  await page.getByTestId('tab-HomeStack').waitFor();
  await page.evaluate(async (values) => {
    const answerOf = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const database = await answerOf(indexedDB.open('zolvant'));
    const key = await answerOf<CryptoKey>(database.transaction('keys').objectStore('keys').get('store'));
    for (const [entry, value] of Object.entries(values)) {
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(value));
      const text = btoa(String.fromCharCode(...iv, ...new Uint8Array(data)));
      localStorage.setItem(`ZOLVANT_SECURE_STORAGE\\zolvant.sessionManager.${entry}`, text);
    }
  }, records);
}
