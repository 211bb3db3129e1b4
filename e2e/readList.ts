import { expect, type Locator, type Page } from '@playwright/test';

/** Test ids of the rendered cards, from top to bottom. */
export const renderedCards = (cards: Locator): Promise<string[]> =>
  cards.evaluateAll((elements) =>
    elements
      .map((card) => ({ id: card.dataset.testid ?? '', y: card.getBoundingClientRect().y }))
      .sort((a, b) => a.y - b.y)
      .map(({ id }) => id),
  );

export async function scrollList(page: Page, y: number): Promise<void> {
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, y);
}

/**
 * Scrolls down until `count` different cards have been rendered, and returns their test ids. Fails if one shows twice.
 */
export async function readList(cards: Locator, count: number): Promise<string[]> {
  const seen: string[] = [];
  const reachOldest = async () => {
    const rendered = await renderedCards(cards);
    expect(new Set(rendered).size).toBe(rendered.length);
    seen.push(...rendered.filter((id) => !seen.includes(id)));
    await scrollList(cards.page(), 300);
    return seen.length;
  };
  await expect.poll(reachOldest, { intervals: [50], timeout: 30_000 }).toBe(count);
  return seen;
}
