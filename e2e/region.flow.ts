import type { Page } from '@playwright/test';
import { expect, test } from './flow.ts';
import { openTab } from './openTab.ts';

test.beforeEach(async ({ page }) => {
  await page.addInitScript(() => {
    // The pages of other origins that the app shows in frames have no storage
    if (parent !== window) return;
    localStorage.removeItem('mmkv.default\\zolvant.dontShowRegionSwitch');
    const Socket = WebSocket;
    globalThis.WebSocket = class extends Socket {
      override set onopen(open: WebSocket['onopen']) {
        const delayMs = this.url.includes('asia') ? 0 : 2000;
        super.onopen = open && ((event) => setTimeout(() => open.call(this, event), delayMs));
      }
    };
  });
});

/** Accepts the offer, and waits until the new region's server is used. */
async function switchToAsia(page: Page) {
  const offer = page.getByText('Switch to Asia');
  await expect(offer).toBeVisible();
  const change = page.waitForEvent('websocket', (socket) => new URL(socket.url()).hostname === 'asia.localhost');
  await offer.click();
  await change;
  await expect(offer).toHaveCount(0);
}

test('a user moves to the region that answers faster', async ({ app, page }) => {
  await app.start();
  await switchToAsia(page);
  await app.isReady();
  await expect(app.find('total-volume')).toHaveText(/[1-9]/);
});

test('a tab that moves to another region stays in its login, though another tab has a newer one', async ({
  app,
  page,
  exchange,
}) => {
  await app.start({ as: 'client' });
  const { page: otherPage } = await openTab(page, exchange, 'trader');
  await otherPage.close();
  exchange.control.forgetRequests();
  await switchToAsia(page);
  await expect.poll(() => app.sent('private/get_account_summaries')[0]?.account).toBe('client');
  await expect(app.find('account-switcher')).toHaveText('client');
});
