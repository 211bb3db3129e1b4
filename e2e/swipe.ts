import type { Page } from '@playwright/test';

export type Point = { x: number; y: number };

/**
 * Swipes with real touch events, which also scroll. For the page the swipe takes `durationMs`, however long a busy
 * machine needs for it.
 */
export async function swipe(page: Page, from: Point, by: Partial<Point>, durationMs = 160) {
  const session = await page.context().newCDPSession(page);
  const startMs = Date.now();
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      timestamp: (startMs + share * durationMs) / 1000,
      touchPoints: type === 'touchEnd' ? [] : [{ x: from.x + share * (by.x ?? 0), y: from.y + share * (by.y ?? 0) }],
    });
  await touch('touchStart', 0);
  for (let step = 1; step <= 10; step++) await touch('touchMove', step / 10);
  // The session stays open, as closing any session removes the page's passkeys
  await touch('touchEnd', 1);
}
