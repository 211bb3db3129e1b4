import type { Page } from '@playwright/test';

/** Brings the app to the foreground, or takes it away. */
export const show = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'visibilityState', { configurable: true, value });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);

/** Shows the app again, some minutes later. */
export async function comeBack(page: Page, minutes: number): Promise<void> {
  await page.evaluate((ms) => {
    const now = Date.now;
    Date.now = () => now() + ms;
  }, minutes * 60_000);
  await show(page, 'visible');
}
