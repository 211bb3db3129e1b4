import type { Page } from '@playwright/test';

/** Turns on the combo books, which are off by default. */
export async function enableComboBooks(page: Page): Promise<void> {
  await page.addInitScript(() => {
    Object.assign(window, { comboBooks: true });
  });
}
