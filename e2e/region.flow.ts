import { expect, test } from './flow.ts';

test('a user moves to the region that answers faster', async ({ app, page }) => {
  await page.addInitScript(() => {
    localStorage.removeItem('mmkv.default\\zolvant.dontShowRegionSwitch');
    const Socket = WebSocket;
    globalThis.WebSocket = class extends Socket {
      override set onopen(open: WebSocket['onopen']) {
        const delayMs = this.url.includes('asia') ? 0 : 2000;
        super.onopen = open && ((event) => setTimeout(() => open.call(this, event), delayMs));
      }
    };
  });
  await app.start();
  const offer = page.getByText('Switch to Asia');
  await expect(offer).toBeVisible();

  const change = page.waitForEvent('websocket', (socket) => new URL(socket.url()).hostname === 'asia.localhost');
  await offer.click();
  await change;
  await expect(offer).toHaveCount(0);
  await app.isReady();
  await expect(app.find('total-volume')).toHaveText(/[1-9]/);
});
