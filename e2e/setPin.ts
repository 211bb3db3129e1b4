import type { Page } from '@playwright/test';
import { expect } from './flow.ts';

declare const appNavigation: { navigate: (name: string, params?: object) => void };

/** Locks the app with a PIN, as the settings do. */
export async function setPin(page: Page, code: string): Promise<void> {
  const pin = page.getByTestId('pin-code');
  await page.evaluate(() => appNavigation.navigate('PinCodeScreen', { setPinCodeMode: true }));
  await pin.fill(code);
  await expect(page.getByText('Please confirm your new PIN.')).toBeVisible();
  await pin.fill(code);
  await page.getByText('Confirm', { exact: true }).click();
  await expect(pin).toHaveCount(0);
}
