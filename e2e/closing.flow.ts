import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import type { App } from './App.ts';
import { boxAtRest } from './boxAtRest.ts';
import { compose } from './compose.ts';
import { findInstrumentNames } from './findInstrumentNames.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';

const PERPETUAL = 'BTC-PERPETUAL';
const SHORT = 'ETH-PERPETUAL';
const NO_ANSWER = 'No answer came to your request. Check your orders and positions.';
const CLOSE = { method: 'private/close_position' };

/** Opens the details of a position and presses one of the buttons there. */
const start = async (app: App, page: Page, name: string, way: 'Limit Close' | 'Market Close' | 'Share your Trade') => {
  await app.find(`position-card-${name}`).click();
  await page.getByRole('button', { name: way }).last().click();
};

const requests = (app: App, method: string) => app.sent(method).map(({ params }) => params);

test('positions close as their sheets show, and a result is shared as a picture', async ({
  app,
  page,
  exchange,
  console,
}) => {
  const [option = ''] = await findInstrumentNames(exchange, /^SOL_USDC-.*-C$/);
  exchange.control.placeOrder({
    account: 'trader',
    instrument_name: option,
    direction: 'buy',
    type: 'market',
    amount: 50,
  });
  exchange.control.freeze();
  await app.start({ as: 'trader' });
  await app.open('PositionsScreen');
  const { ticker } = exchange.control.readInstrument({ name: PERPETUAL });

  await test.step('half of a perpetual by limit', async () => {
    await start(app, page, PERPETUAL, 'Limit Close');
    const amount = app.find('positionCloseLimit.amount');
    await amount.selectText();
    for (const key of ['2', '0', 'ArrowLeft', '5', '3']) await amount.press(key);
    await expect(amount).toBeFocused();
    await app.press('positionCloseLimit.price.plus');
    const price = Number((await app.find('positionCloseLimit.price').inputValue()).replace(',', ''));
    expect(price).toBe(Math.round(ticker.mark_price * 2) / 2 + 0.5);
    await app.press('positionCloseLimit.post');
    await app.press('PositionCloseLimit.confirm');
    await expect(page.getByRole('dialog', { name: 'Create Order' })).toBeFocused();
    for (const text of [
      `$${price.toLocaleString('en-US', { minimumFractionDigits: 1 })}`,
      '$2,530',
      'Limit (Reduce, Post)',
    ]) {
      await expect(page.getByText(text, { exact: true }).last()).toBeVisible();
    }
    await app.find('PositionCloseLimit.create').dblclick();
    await expect(app.find('PositionCloseLimit.create')).toHaveCount(0);
    expect(requests(app, 'private/sell')).toEqual([
      {
        instrument_name: PERPETUAL,
        amount: 2530,
        type: 'limit',
        price,
        time_in_force: 'good_til_cancelled',
        direction: 'sell',
        post_only: true,
        reduce_only: true,
      },
    ]);
    exchange.control.forgetRequests();
  });

  await test.step('an option by limit, in contracts', async () => {
    await start(app, page, option, 'Limit Close');
    const contracts = Number(await app.find('positionCloseLimit.amount').inputValue());
    await app.find('positionCloseLimit.amount').fill(String(contracts - 1));
    // An input method would write its text twice if the field changed it meanwhile
    const field = app.find('positionCloseLimit.price');
    const price = Math.ceil(Number(await field.inputValue())) + 0.5;
    await field.selectText();
    await compose(page, String(price));
    await app.press('PositionCloseLimit.confirm');
    await expect(page.getByText('Contracts:').last()).toBeVisible();
    await app.press('PositionCloseLimit.create');
    await expect(app.find('PositionCloseLimit.create')).toHaveCount(0);
    expect(requests(app, 'private/sell')).toMatchObject([
      { instrument_name: option, contracts: contracts - 1, amount: ((contracts - 1) * 50) / contracts, price },
    ]);
  });

  await test.step('a short position by market', async () => {
    await start(app, page, SHORT, 'Market Close');
    await expect(page.getByText('Buy', { exact: true })).toBeVisible();
    await app.find('PositionCloseMarket.create').dblclick();
    await expect(app.find(`position-card-${SHORT}`)).toHaveCount(0);
    expect(requests(app, CLOSE.method)).toEqual([{ instrument_name: SHORT, type: 'market' }]);
  });

  await test.step('the picture', async () => {
    await start(app, page, PERPETUAL, 'Share your Trade');
    const download = page.waitForEvent('download');
    await app.press('SharePNL.share');
    const file = await download;
    expect(file.suggestedFilename()).toBe(`zolvant-${PERPETUAL}-pnl.png`);
    const picture = await readFile(await file.path(), 'base64');
    const brightPixels = await page.evaluate(async (data) => {
      const image = new Image();
      image.src = `data:image/png;base64,${data}`;
      await image.decode();
      const canvas = document.createElement('canvas').getContext('2d');
      if (!canvas || image.width !== 1200 || image.height !== 1179) return 0;
      Object.assign(canvas.canvas, { width: image.width, height: image.height });
      canvas.drawImage(image, 0, 0);
      // The area of the instrument's name
      const { data: bytes } = canvas.getImageData(71, 220, 400, 36);
      return bytes.filter((_, index) => index % 4 === 1 && (bytes[index] ?? 0) > 200).length;
    }, picture);
    expect(brightPixels).toBeGreaterThan(1000);

    console.allowed.push(/^A result was not shared: /);
    await page.evaluate(() => {
      HTMLCanvasElement.prototype.toDataURL = () => {
        throw new Error('No room');
      };
    });
    await app.press('SharePNL.share');
    await expect(page.getByText('Your request was not carried out. Please try again.')).toBeVisible();
  });
});

for (const hasTouch of [true, false]) {
  test.describe(hasTouch ? 'on a phone' : 'on a computer', () => {
    test.use({ hasTouch });
    test(`the sheet of a limit close ${hasTouch ? 'makes room for the keyboard' : 'keeps its place'}`, async ({
      app,
      page,
    }) => {
      await app.start({ as: 'trader' });
      await app.open('PositionsScreen');
      await start(app, page, PERPETUAL, 'Limit Close');
      const confirm = app.find('PositionCloseLimit.confirm');
      await confirm.click({ trial: true });
      const before = await boxAtRest(confirm);
      await app.press('positionCloseLimit.amount');
      await expect.poll(async () => (await boxAtRest(confirm)).y < before.y - 100).toBe(hasTouch);
    });
  });
}

test('an unconfirmed close is discarded when its position closes, the app locks or the user changes', async ({
  app,
  page,
  exchange,
}) => {
  const hold = (account: string) =>
    exchange.control.placeOrder({ account, instrument_name: SHORT, direction: 'sell', type: 'market', amount: 100 });
  hold('srp_user');
  await app.start({ as: 'trader' });
  await app.setPin('1234');
  await app.open('PositionsScreen');

  // The position closes as if by a stop order
  await start(app, page, SHORT, 'Market Close');
  await expect(app.find('PositionCloseMarket.create')).toBeVisible();
  exchange.control.placeOrder({
    account: 'trader',
    instrument_name: SHORT,
    direction: 'buy',
    type: 'market',
    amount: 100_000,
    reduce_only: true,
  });
  await expect(app.find('PositionCloseMarket.create')).toHaveCount(0);

  const unlock = async () => {
    await app.goToBackground();
    await app.comeBack(5);
    await app.find('pin-code').fill('1234');
    await expect(app.find('pin-code')).toHaveCount(0);
  };
  await start(app, page, PERPETUAL, 'Market Close');
  await expect(app.find('PositionCloseMarket.create')).toBeVisible();
  await unlock();
  await expect(app.find('PositionCloseMarket.create')).toHaveCount(0);
  await start(app, page, PERPETUAL, 'Limit Close');
  await app.press('PositionCloseLimit.confirm');
  await expect(app.find('PositionCloseLimit.create')).toBeVisible();
  await unlock();
  await expect(app.find('PositionCloseLimit.create')).toHaveCount(0);

  hold('trader');
  await start(app, page, SHORT, 'Market Close');
  await expect(app.find('PositionCloseMarket.create')).toBeVisible();
  exchange.control.endSessions({ account: 'trader', reason: 'logout' });
  await expect(app.find('PositionCloseMarket.create')).toHaveCount(0);
  await app.open('LoginStack');
  await app.logIn({ email: 'srp@zolvant.example', password: 'Srp-demo-1' });
  await app.open('PositionsScreen');
  await expect(app.find(`position-card-${SHORT}`)).toBeVisible();
  await expect(app.find('PositionCloseMarket.create')).toHaveCount(0);
  expect([CLOSE.method, 'private/sell', 'private/buy'].flatMap((method) => app.sent(method))).toEqual([]);
});

test('limit and market closes work without prices, and a close without an answer is looked up', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST);
  // After 7 s without prices the status screen covers the app, and a busy machine needs longer for these presses
  await page.addInitScript(() => {
    const start = globalThis.setTimeout;
    globalThis.setTimeout = ((call: () => void, ms?: number) =>
      start(call, ms === 7000 ? 600_000 : ms)) as typeof setTimeout;
  });
  await app.start({ as: 'trader' });
  await app.open('PositionsScreen');
  exchange.control.refuseConnections();
  exchange.control.dropConnections({ connection: 'public' });

  await start(app, page, PERPETUAL, 'Limit Close');
  await app.press('PositionCloseLimit.confirm');
  await app.press('PositionCloseLimit.create');
  await expect(app.find('PositionCloseLimit.create')).toHaveCount(0);
  expect(app.sent('private/sell')).toHaveLength(1);

  exchange.control.addFault({ ...CLOSE, isLost: true });
  await start(app, page, SHORT, 'Market Close');
  await app.press('PositionCloseMarket.create');
  await expect.poll(() => app.sent(CLOSE.method).length).toBe(1);
  exchange.control.dropConnections();
  await expect(app.find('PositionCloseMarket.create')).toHaveCount(0);
  exchange.control.clearFaults();
  await app.goToBackground();
  await app.comeBack();
  await expect(page.getByText(NO_ANSWER)).toHaveCount(1);
  await expect(app.find(`position-card-${SHORT}`)).toHaveCount(0);
  expect(app.sent(CLOSE.method)).toHaveLength(1);
});
