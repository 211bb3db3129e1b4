import type { Page } from '@playwright/test';

/** Everything that the app leaves in the browser: stores, cookies, caches, the address bar and the history state. */
export const readTraces = (page: Page) =>
  page.evaluate(async () => {
    const answerOf = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const traces: unknown[] = [
      { ...localStorage },
      { ...sessionStorage },
      history.state,
      location.href,
      document.cookie,
    ];
    for (const { name = '' } of await indexedDB.databases()) {
      const database = await answerOf(indexedDB.open(name));
      for (const store of database.objectStoreNames) {
        traces.push(name, store, await answerOf(database.transaction(store).objectStore(store).getAll()));
      }
    }
    for (const name of await caches.keys())
      traces.push(
        name,
        (await (await caches.open(name)).keys()).map(({ url }) => url),
      );
    return JSON.stringify(traces);
  });
