import type { Page } from '@playwright/test';
import { expect, test } from './flow.ts';

/** Has no trades of its own. */
const ACCOUNT = 'srp_user';

const wheel = async (page: Page, y: number) => {
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, y);
};

/** What is rendered, from top to bottom. */
const renderedCards = (page: Page, testId: RegExp) =>
  page.getByTestId(testId).evaluateAll((cards) =>
    cards
      .map((card) => ({ id: card.dataset.testid ?? '', y: card.getBoundingClientRect().y }))
      .sort((a, b) => a.y - b.y)
      .map(({ id }) => id),
  );

for (const { screen, method, card, failure } of [
  {
    screen: 'TradeHistoryScreen',
    method: 'private/get_user_trades_by_currency',
    card: /^trade-card-/,
    failure: /The trade history was not loaded/,
  },
  {
    screen: 'OrderHistoryScreen',
    method: 'private/get_order_history_by_currency',
    card: /^past-order-card-/,
    failure: /The order history was not loaded/,
  },
]) {
  test(`${screen} goes on to the oldest, past a page that fails, and shows nothing after a logout`, async ({
    app,
    page,
    exchange,
    console,
  }) => {
    exchange.control.addHistory({ account: ACCOUNT, recent: 23, historical: 22 });
    exchange.control.repeatHistory({ account: ACCOUNT });
    await app.start({ as: ACCOUNT });
    await app.open(screen);
    await expect(app.find(card).first()).toBeVisible();

    console.allowed.push(failure);
    exchange.control.addFault({ method, error: { code: 10040, message: 'retry' }, once: true });
    const requests = app.sent(method).length;
    const reachEnd = async () => {
      await wheel(page, 100_000);
      return app.sent(method).length;
    };
    await expect.poll(reachEnd).toBeGreaterThan(requests);
    await wheel(page, -100_000);

    const seen: string[] = [];
    const reachOldest = async () => {
      const cards = await renderedCards(page, card);
      expect(new Set(cards).size).toBe(cards.length);
      seen.push(...cards.filter((id) => !seen.includes(id)));
      await wheel(page, 300);
      return seen.length;
    };
    await expect.poll(reachOldest, { intervals: [50], timeout: 30_000 }).toBe(45);

    exchange.control.endSessions({ account: ACCOUNT, reason: 'logout' });
    await expect(app.find(card)).toHaveCount(0);
  });
}
