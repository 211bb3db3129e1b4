import type { Page } from '@playwright/test';

/** Types into the focused field with an input method, which writes the whole text anew with each key. Doesn't finish it. */
export async function compose(page: Page, text: string): Promise<void> {
  const input = await page.context().newCDPSession(page);
  for (let end = 1; end <= text.length; end++)
    await input.send('Input.imeSetComposition', { text: text.slice(0, end), selectionStart: end, selectionEnd: end });
}
