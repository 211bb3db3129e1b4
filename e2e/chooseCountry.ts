import { expect, type Page } from '@playwright/test';

/** Picks a country in the last field with this label. */
export async function chooseCountry(page: Page, field: string, name: string): Promise<void> {
  await page.getByText(field, { exact: true }).last().locator('..').getByRole('button').click();
  await page.getByTestId('country-search').fill(name);
  await page.getByRole('radio', { name, exact: true }).click();
  await expect(page.getByTestId('country-search')).toHaveCount(0);
}
