import type { Page } from '@playwright/test';
import { compose } from './compose.ts';
import { expect, test } from './flow.ts';

/** Replaces the text of a field, as pasting from the clipboard does. */
async function paste(page: Page, testId: string, text: string): Promise<void> {
  await page.getByTestId(testId).selectText();
  await page.keyboard.insertText(text);
}

const read = (text: string) => Number(text.replaceAll(',', ''));

test('an order has the values that its fields show, whether typed, pasted or filled in', async ({
  app,
  page,
  exchange,
}) => {
  exchange.control.freeze();
  await app.start({ as: 'trader' });
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  const price = app.find('orderForm.limitPrice');
  const amount = app.find('orderForm.amount');
  const buy = app.find('orderForm.buy');
  await expect(price).toHaveValue(/\d/);
  const start = Math.floor(read(await price.inputValue()));

  const expectOrder = async (expected: { amount: number; price: number }) => {
    const before = app.sent('private/buy').length;
    // Straight from the field that was edited last
    await app.startAnotherBuy();
    await app.press('ProcessOrder.create');
    await expect.poll(() => app.sent('private/buy').length).toBe(before + 1);
    // Or the next order would be looked for in this sheet
    await expect(app.find('ProcessOrder.create')).toHaveCount(0);
    expect(app.sent('private/buy').at(-1)?.params).toMatchObject(expected);
    expect([await amount.inputValue(), await price.inputValue()].map(read)).toEqual([expected.amount, expected.price]);
    await expect(buy).toBeEnabled();
  };

  await test.step('typed, with a sign that the field refuses and an amount that is not a multiple of the step', async () => {
    await price.selectText();
    await page.keyboard.type(`$${start - 10}`);
    await amount.selectText();
    await page.keyboard.type('1234');
    await expectOrder({ amount: 1230, price: start - 10 });
  });

  await test.step('typed with an input method', async () => {
    await amount.selectText();
    await compose(page, '１２３４０');
    await page.keyboard.insertText('１２３４０');
    await expectOrder({ amount: 12_340, price: start - 10 });

    // The field refuses the whole text, not only its last part
    await amount.selectText();
    await compose(page, '2,345.6');
    await expect(buy).toBeDisabled();
    await page.keyboard.insertText('2,345.6');
    await expect(amount).toHaveValue('12,340');
    await expect(buy).toBeEnabled();
  });

  await test.step('pasted with separators', async () => {
    await paste(page, 'orderForm.amount', '1,500');
    await paste(page, 'orderForm.limitPrice', (start - 20).toLocaleString('en-US'));
    await expectOrder({ amount: 1500, price: start - 20 });
  });

  await test.step('the same price pasted again, without its separators', async () => {
    await paste(page, 'orderForm.limitPrice', String(start - 20));
    await expectOrder({ amount: 1500, price: start - 20 });
  });

  await test.step('a separator deleted, and a digit typed in the middle', async () => {
    await amount.selectText();
    await page.keyboard.press('ArrowRight');
    for (const key of ['ArrowLeft', 'ArrowLeft', 'ArrowLeft', 'Backspace', '7', '5']) await page.keyboard.press(key);
    await expectOrder({ amount: 75_500, price: start - 20 });
  });

  await test.step('in coins', async () => {
    await app.press('orderForm.amount.currency');
    await paste(page, 'orderForm.amount', '0,01');
    await expect(amount).toHaveValue('0.01');
    await app.press('orderForm.amount.currency');
    await expectOrder({ amount: Math.round((start - 20) / 1000) * 10, price: start - 20 });
  });

  await test.step('emptied', async () => {
    for (const field of [amount, price]) {
      const before = await field.inputValue();
      await field.selectText();
      await page.keyboard.press('Backspace');
      await expect(buy).toBeDisabled();
      await field.blur();
      await expect(field).toHaveValue('');
      await expect(buy).toBeDisabled();
      await field.focus();
      await page.keyboard.insertText(before);
      await expect(buy).toBeEnabled();
    }
  });

  await test.step('none while the pair is locked', async () => {
    const report = (locked: boolean) =>
      exchange.control.notify({ channel: 'platform_state', data: { price_index: 'btc_usd', locked } });
    report(true);
    await expect(buy).toHaveCount(0);
    report(false);
    await expect(buy).toBeEnabled();
  });
});
