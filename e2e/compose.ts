import type { Page } from '@playwright/test';

/** Types into the focused field with an input method, which replaces its text with each key. The last text is not finished. */
export async function compose(page: Page, texts: string[]): Promise<void> {
  const input = await page.context().newCDPSession(page);
  for (const text of texts)
    await input.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
}
