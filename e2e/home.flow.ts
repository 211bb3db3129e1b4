import type { Page } from '@playwright/test';
import { addressFor } from '../local-exchange/wallet/addresses.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';

const SERVICES = ['landing-page', 'news'];

/** Serves the external pages, which open in tabs of their own. */
const serveOutside = (page: Page) =>
  page.context().route(/^https:/, (route) => route.fulfill({ contentType: 'text/html', body: 'Outside' }));

test('the home screen works while news and other services are down, and shows their lists once they are up', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(/not loaded/, /Failed to load resource/);
  await serveOutside(page);
  const list = app.find('popular-instruments');
  for (const [fault, shown] of [
    [{ error: { code: 503, message: 'down' } }, list.getByText('Something went wrong when refreshing')],
    [
      { result: [null, 7, { title: {} }, { stats: {} }, { instrument_name: 'X', stats: null }] },
      list.getByText('Nothing here...'),
    ],
    [{ isIgnored: true }, list.getByRole('progressbar')],
  ] as const) {
    for (const method of SERVICES) exchange.control.addFault({ method, ...fault });
    await app.start();
    await expect(shown.first()).toBeVisible();
    await expect(app.find('news')).toContainText('Latest News');
    await expect(app.find('total-volume')).toHaveText(/[1-9]/);
    exchange.control.clearFaults();
  }
  await page.getByText('View Details').click();
  await expect(page.getByRole('dialog').getByTestId('volume-BTC').first()).toBeVisible();
  await page.getByRole('dialog').getByText('Close', { exact: true }).click();

  await app.start();
  const article = page.waitForEvent('popup');
  await app.find('news').getByRole('link').first().click();
  await (await article).waitForURL(/^https:\/\/news\.zolvant\.example\//);
  await (await article).close();

  const option = app.find(/^popular-BTC-.*-[CP]$/).first();
  await list.getByRole('tab', { name: 'Options' }).click();
  await list.getByText('Highest volume').click();
  await option.click();
  await expect.poll(() => app.route()).toMatchObject({ name: 'InstrumentScreen' });
});

test("the answer to a broker's invitation is sent once, and counts only when the exchange has confirmed it", async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST);
  const account = 'trader';
  exchange.control.inviteByBroker({ account, code: 'A', name: 'Alpha Brokers' });
  exchange.control.inviteByBroker({ account, code: 'B', name: 'Beta Brokers' });
  const answers = () => app.sent('private/edit_broker_link').map(({ params }) => params);
  const accepted = page.getByText('You have accepted the invitation from Alpha Brokers');
  const invitation = page.getByRole('dialog').getByText('Broker Alpha Brokers has requested');
  await app.start({ as: account });
  await expect(invitation).toBeVisible();

  await test.step('refused', async () => {
    const error = { code: 11050, message: 'bad_request' };
    exchange.control.addFault({ method: 'private/edit_broker_link', error, once: true });
    await app.press('invitation-confirm');
    await expect(page.getByText('Request has not been parsed properly')).toBeVisible();
    await expect(invitation).toBeVisible();
  });

  await test.step('without a connection', async () => {
    exchange.control.refuseConnections();
    exchange.control.dropConnections();
    await app.press('invitation-confirm');
    await expect(page.getByText('There seems to be an issue with your internet connection').first()).toBeVisible();
    const loads = () => app.sent('private/get_account_summaries').length;
    const before = loads();
    exchange.control.clearFaults();
    // The session is restored after the connection
    await expect.poll(loads).toBeGreaterThan(before);
    await expect(invitation).toBeVisible();
    expect(answers()).toHaveLength(1);
  });

  await test.step('carried out, but the answer got lost', async () => {
    exchange.control.addFault({ method: 'private/edit_broker_link', isLost: true, once: true });
    await app.find('invitation-confirm').dblclick();
    await expect.poll(answers).toHaveLength(2);
    exchange.control.dropConnections();
    await expect(page.getByRole('dialog').getByText('Broker Beta Brokers has requested')).toBeVisible();
    await expect(invitation).toHaveCount(0);
  });

  await app.press('invitation-deny');
  await expect(page.getByText('You have rejected the invitation from Beta Brokers')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(accepted).toHaveCount(0);
  expect(answers()).toMatchObject([
    { broker_code: 'A', state: 'connected' },
    { broker_code: 'A', state: 'connected' },
    { broker_code: 'B', state: 'rejected' },
  ]);
});

test('announcements are read on the home screen or in their list', async ({ app, page, exchange }) => {
  await serveOutside(page);
  await app.start({ as: 'trader' });
  const sheet = page.getByRole('dialog');
  const body = sheet.frameLocator('iframe');
  await app.press('read-announcements');
  await expect(body.getByText('Customers of the Dubai company')).toBeVisible();
  await expect(body.getByText('Customers of the Panama company')).toHaveCount(0);
  // The frame is as high as its text, so it doesn't scroll by itself
  const hidden = async () => {
    const height = await body.locator('html').evaluate(({ scrollHeight }) => scrollHeight);
    return height - ((await sheet.locator('iframe').boundingBox())?.height ?? 0);
  };
  await expect.poll(hidden).toBeLessThan(1);
  await sheet.getByText('Mark as read and hide').click();
  await expect(sheet).toHaveCount(0);
  await expect(app.find('read-announcements')).toHaveCount(0);

  const { id } = exchange.control.announce({
    title: 'A new rulebook',
    important: true,
    body: '<p>Read it</p><script>parent.postMessage("9999", "*")</script><a href="https://rules.example">Rules</a>',
  });
  await expect(app.find('read-announcements')).toBeVisible();
  await expect(sheet).toHaveCount(0);
  await app.find('home-page').getByRole('button', { name: 'Announcements' }).click();
  await app.press(`announcement-${id}`);
  const rules = page.waitForEvent('popup');
  await app.find('Announcement').frameLocator('iframe').getByText('Rules').click();
  await (await rules).waitForURL('https://rules.example/');
  await (await rules).close();
  await expect.poll(() => app.sent('private/set_announcement_as_read').at(-1)?.params).toEqual({ announcement_id: id });
  await page.goBack();
  await expect(app.find(`announcement-${id}`)).toBeVisible();
  await page.goBack();
  await expect(app.find('read-announcements')).toHaveCount(0);

  // The sheet of pending changes closes with the last of them
  await app.press('read-personal-notifications');
  await expect(sheet.getByText(/The withdrawal address .+ for BTC will be available on .+ GMT/)).toBeVisible();
  exchange.control.setAddress({ account: 'trader', address: addressFor('BTC', 'New phone'), status: 'confirmed' });
  await expect(sheet).toHaveCount(0);
  await expect(app.find('read-personal-notifications')).toHaveCount(0);
});
