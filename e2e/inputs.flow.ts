import { expect, test } from './gallery.ts';

test('a text field and a select work inside a sheet', async ({ page }) => {
  await page.goto('/?page=selects');
  await page.getByTestId('open sheet').tap();
  const note = page.getByTestId('note');
  await page.getByText('Label of the order').tap();
  await expect(note).toBeFocused();
  await page.keyboard.type('first st');
  for (const _letter of 'st') await page.keyboard.press('ArrowLeft');
  await page.keyboard.type('te');
  await expect(note).toHaveValue('first test');

  const type = page.getByTestId('Type');
  await type.tap();
  await expect(note).not.toBeFocused();
  await page.getByRole('radio', { name: 'Market' }).tap();
  await expect(type).toContainText('Market');
  await expect(page.getByTestId('Type reports')).toHaveText('market blur');
  await expect(note).toHaveValue('first test');
});

test('a list that is too long for its sheet scrolls', async ({ page }) => {
  await page.goto('/?page=selects');
  const country = page.getByTestId('Country');
  await country.tap();
  const last = page.getByRole('radio', { name: 'Country 40' });
  await expect(page.getByRole('button', { name: 'Cancel' })).toBeInViewport();
  await last.scrollIntoViewIfNeeded();
  await last.tap();
  await expect(country).toContainText('Country 40');

  await country.tap();
  await page.getByRole('button', { name: 'Cancel' }).tap();
  await expect(page.getByTestId('Country reports')).toHaveText('40 blur blur');
});

test('several values are reported with each press while the list stays open', async ({ page }) => {
  await page.goto('/?page=selects');
  const chosen = page.getByTestId('chosen');
  await page.getByTestId('Coins').tap();
  await page.getByRole('checkbox', { name: 'SOL' }).tap();
  await expect(chosen).toHaveText('BTC,SOL');
  await page.getByRole('checkbox', { name: 'Select all' }).tap();
  await expect(chosen).toHaveText('BTC,ETH,SOL');
  await page.getByRole('button', { name: 'Apply' }).tap();
  await expect(page.getByTestId('Coins')).toContainText('BTC + 2 more');
});

test('copying and pasting report success or failure', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.goto('/?page=inputs');
  const address = page.getByTestId('address');
  await page.getByRole('button', { name: 'Copy an address' }).tap();
  await expect(page.getByText('Saved to clipboard')).toBeVisible();
  await page.getByRole('button', { name: 'Paste' }).tap();
  await expect(page.getByText('Pasted from clipboard')).toBeVisible();
  await expect(address).toHaveValue('bc1qexample');

  await page.evaluate(() => {
    const refuse = () => Promise.reject(new DOMException('Refused', 'NotAllowedError'));
    Object.assign(navigator.clipboard, { readText: refuse, writeText: refuse });
  });
  await page.getByRole('button', { name: 'Copy 0' }).tap();
  await expect(page.getByText('Could not copy to the clipboard')).toBeVisible();
  await page.getByRole('button', { name: 'Paste' }).tap();
  await expect(page.getByText('Could not read the clipboard')).toBeVisible();
  await expect(address).toHaveValue('bc1qexample');
  await expect(page.getByText('Saved to clipboard')).toHaveCount(1);
});

test('a countdown follows an expiry that changes', async ({ page }) => {
  await page.clock.install();
  await page.goto('/?page=status');
  const countdown = page.getByTestId('countdown');
  await expect(countdown).toHaveText(/^01:0/);
  await page.clock.pauseAt(Date.now() + 60_000);
  await page.getByRole('button', { name: '30 seconds' }).tap();
  await expect(countdown).toHaveText('00:00:30');
  await page.getByRole('button', { name: '100 hours' }).tap();
  await expect(countdown).toHaveText('100:00:00');
  await page.getByRole('button', { name: 'Over' }).tap();
  await expect(countdown).toHaveText('00:00:00');
  await expect(page.getByTestId('expirations')).toHaveText('1');
});
