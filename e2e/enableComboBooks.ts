import type { Page } from '@playwright/test';

/** Turns on the combo books, which builds leave off. */
export async function enableComboBooks(page: Page): Promise<void> {
  await page.addInitScript(() => {
    Object.assign(window, { comboBooks: true });
  });
}
