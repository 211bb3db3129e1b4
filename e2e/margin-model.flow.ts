import { CONNECTION_LOST, expect, test } from './flow.ts';

const CHANGE = { method: 'private/change_margin_model' };
const NO_CONNECTION = 'There seems to be an issue with your internet connection.';
const NO_ANSWER = 'No answer came to your request. Check whether it was carried out before you repeat it.';

test('each confirmation switches the margin model once, and never after a delay', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST);
  const switches = () =>
    app
      .sent(CHANGE.method)
      .map(({ params }) => params as { margin_model: string; dry_run?: boolean })
      .filter(({ dry_run }) => !dry_run);
  const choose = async (name: string) => {
    await app.press('margin-model');
    await page.getByRole('radio', { name }).click();
    await expect(page.getByText(`Switch to ${name}`)).toBeVisible();
  };
  const expectActive = (model: string) => expect(app.find(`margins-${model}`).getByText('Active')).toBeVisible();

  await app.start({ as: 'trader' });
  await app.setPin('1234');
  await app.open('MarginTypesScreen');
  await expectActive('segregated_sm');
  await choose('Cross: Portfolio Margin');
  exchange.control.addFault({ ...CHANGE, isHeld: true });
  await app.find('switch-margin-model').dblclick();
  await expect(app.find('switch-margin-model')).toBeDisabled();
  exchange.control.clearFaults(CHANGE);
  await expect(app.find('switch-margin-model')).toHaveCount(0);
  await expectActive('cross_pm');
  expect(switches()).toEqual([{ margin_model: 'cross_pm' }]);

  await choose('Segregated: Portfolio Margin');
  await app.goToBackground();
  await app.comeBack(5);
  await app.find('pin-code').fill('1234');
  await expect(app.find('pin-code')).toHaveCount(0);
  await expect(app.find('switch-margin-model')).toHaveCount(0);
  expect(switches()).toHaveLength(1);

  await choose('Segregated: Portfolio Margin');
  exchange.control.addFault({ ...CHANGE, isLost: true });
  await app.press('switch-margin-model');
  await expect.poll(() => switches().length).toBe(2);
  exchange.control.clearFaults(CHANGE);
  exchange.control.dropConnections();
  await expect(page.getByText(NO_ANSWER)).toBeVisible();
  await expectActive('segregated_pm');

  await choose('Cross: Standard Margin');
  const hasFailedToConnect = page.waitForEvent('console', (message) => message.text().includes('WebSocket'));
  exchange.control.refuseConnections();
  exchange.control.dropConnections();
  await hasFailedToConnect;
  await app.press('switch-margin-model');
  await expect(page.getByText(NO_CONNECTION)).toBeVisible();
  exchange.control.clearFaults();
  await app.goToBackground();
  await app.comeBack();
  await expectActive('segregated_pm');
  expect(switches()).toHaveLength(2);
});
