// What the bench measures. A new screen adds a line or two.

const DAY_MS = 24 * 3600 * 1000;

/**
 * What a user does, one after the other in the same app; each is measured until its page is at rest. `app` is the
 * driver of the browser flows.
 */
export const presses = [
  { name: 'Futures', act: ({ app }) => app.press('tab-FuturesStack') },
  { name: 'Options', act: ({ app }) => app.press('tab-OptionsStack') },
  { name: 'Blocks', act: ({ app }) => app.press('tab-BlocksStack') },
  { name: 'Menu', act: ({ app }) => app.press('tab-MenuStack') },
  { name: 'Options again', act: ({ app }) => app.press('tab-OptionsStack') },
  { name: 'Calls', act: ({ page }) => page.getByRole('tab', { name: 'Calls' }).click() },
  { name: 'Sheet of currencies', act: ({ app }) => app.press('chain-index') },
  { name: 'Another currency', act: ({ page }) => page.getByText('Ethereum', { exact: true }).click() },
  { name: 'An expiry', act: ({ exchange }) => exchange.control.moveClock({ ms: DAY_MS }) },
  {
    name: '1,000 cancelled orders',
    prepare: ({ exchange }) => exchange.control.burst({ account: 'trader@zolvant.example', count: 1000 }),
    async act({ page, exchange }, ids) {
      for (const order_id of ids) exchange.control.cancelOrder({ order_id });
      // The app gathers such changes for a second
      await page.waitForTimeout(1500);
    },
  },
];

/** Lists that are scrolled by so many px while prices come in. */
export const lists = [
  { name: 'Futures', open: ({ app }) => app.press('tab-FuturesStack'), distance: 700 },
  { name: 'Option chain', open: ({ app }) => app.press('tab-OptionsStack'), distance: 2000 },
  { name: 'Calls', open: ({ page }) => page.getByRole('tab', { name: 'Calls' }).click(), distance: 2000 },
];
