import { expect, type Locator, type Page } from '@playwright/test';
import type { RunningExchange } from '../local-exchange/server.ts';
import { boxAtRest } from './boxAtRest.ts';
import { storeLogin } from './storeLogin.ts';
import { type Point, swipe } from './swipe.ts';

type Route = { name: string; params?: object };

/** The app's navigator, which only builds for a local exchange expose to the page. */
declare const appNavigation: {
  navigate: (name: string, params?: object) => void;
  getCurrentRoute: () => Route;
  goBack: () => void;
};

/** Uses the app in a browser, as a user does, and reads what the exchange received. */
export class App {
  private readonly page: Page;
  private readonly exchange: RunningExchange;

  constructor(page: Page, exchange: RunningExchange) {
    this.page = page;
    this.exchange = exchange;
  }

  /** Opens the app and waits until it is connected. `as` names a user who logged in on an earlier visit. */
  async start({ as: username }: { as?: string } = {}): Promise<void> {
    if (username) await storeLogin(this.page, this.exchange, username);
    // The first request that the app sends for a logged-in user, and for a visitor
    const loads = () => this.sent(username ? 'private/get_account_summaries' : 'public/hello').length;
    const before = loads();
    await this.page.goto('/');
    await expect.poll(loads).toBeGreaterThan(before);
    await this.isReady();
  }

  /** Waits until the screens can be used. */
  async isReady(): Promise<void> {
    await expect(this.find('tab-HomeStack')).toBeVisible();
    await expect(this.page.getByText('Connecting...')).toHaveCount(0);
    // While it covers a button, Playwright scrolls the page in search of it, and then presses the header above it
    await expect(this.find('splash')).toHaveCount(0);
  }

  /** Logs out through the menu, from any tab. */
  async logOut(): Promise<void> {
    await this.goTo('Menu');
    await this.press('log-out');
    await expect(this.find('log-out')).toHaveCount(0);
  }

  /** Fills in and submits the login form, which has to be open, and waits until it has closed. */
  async logIn({ email, password }: { email: string; password: string }): Promise<void> {
    // The cover that may show while the app starts takes the focus from a field
    await expect(async () => {
      await this.find('LoginModal.input.email').fill(email);
      await this.find('LoginModal.input.password').fill(password);
      await expect(this.find('LoginModal.button.logIn')).toBeEnabled({ timeout: 2000 });
    }).toPass();
    await this.press('LoginModal.button.logIn');
    await expect(this.find('login-stack')).toHaveCount(0);
  }

  async goTo(tab: 'Home' | 'Futures' | 'Options' | 'Blocks' | 'Menu'): Promise<void> {
    await this.press(`tab-${tab}Stack`);
    await expect(this.find(`tab-${tab}Stack`)).toHaveAttribute('aria-selected', 'true');
  }

  /** Opens a screen by the name of its route. For one of another tab, go to that tab first. */
  async open(name: string, params?: object): Promise<void> {
    await this.page.evaluate(([name, params]) => appNavigation.navigate(name, params), [name, params] as const);
  }

  async goBack(): Promise<void> {
    await this.page.evaluate(() => appNavigation.goBack());
  }

  route(): Promise<Route> {
    return this.page.evaluate(() => appNavigation.getCurrentRoute());
  }

  find(testId: string | RegExp): Locator {
    return this.page.getByTestId(testId);
  }

  async press(testId: string): Promise<void> {
    await this.find(testId).click();
  }

  /** Presses Buy until the order's sheet opens: after a press, the form ignores further ones for a second. */
  async startAnotherBuy(): Promise<void> {
    const sheet = this.find('ProcessOrder.create');
    await expect(async () => {
      if (!(await sheet.isVisible())) await this.find('orderForm.buy').click({ timeout: 1000 });
      await expect(sheet).toBeVisible({ timeout: 1000 });
    }).toPass();
  }

  /** Swipes from a point in an element, once the element has stopped moving and no toast or sheet covers it. */
  async swipe(element: Locator, from: Point, by: Partial<Point>): Promise<void> {
    await element.click({ position: from, trial: true });
    const { x, y } = await boxAtRest(element);
    await swipe(this.page, { x: x + from.x, y: y + from.y }, by);
  }

  /** The requests of a method that the exchange received, oldest first, without secrets. */
  sent(method: string) {
    return this.exchange.control.requests({ method });
  }

  /** Breaks the connection, and waits until an attempt to reconnect has failed. */
  async disconnect(): Promise<void> {
    const hasFailed = this.page.waitForEvent('console', (message) => message.text().includes('WebSocket'));
    this.exchange.control.refuseConnections();
    this.exchange.control.dropConnections();
    // The pause before the next attempt may be long by now
    await this.forceReconnect();
    await hasFailed;
  }

  /** Ends all faults, and makes the app reconnect at once. */
  async reconnect(): Promise<void> {
    this.exchange.control.clearFaults();
    await this.forceReconnect();
  }

  /** Leaves the app and returns, which ends the pause before its next attempt to connect. */
  private async forceReconnect(): Promise<void> {
    await this.goToBackground();
    await this.comeBack();
  }

  /** Locks the app with a PIN, as the settings do. */
  async setPin(code: string): Promise<void> {
    const pin = this.find('pin-code');
    await this.open('PinCodeScreen');
    await pin.fill(code);
    await expect(this.page.getByText('Please confirm your new PIN.')).toBeVisible();
    await pin.fill(code);
    await this.page.getByText('Confirm', { exact: true }).click();
    await expect(pin).toHaveCount(0);
  }

  async goToBackground(): Promise<void> {
    await this.show('hidden');
  }

  /** Returns to the app after some minutes, by which its clock is put forward. */
  async comeBack(minutes = 0): Promise<void> {
    await this.page.evaluate((ms) => {
      const now = Date.now;
      Date.now = () => now() + ms;
    }, minutes * 60_000);
    await this.show('visible');
  }

  private show(state: 'hidden' | 'visible'): Promise<void> {
    return this.page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  }
}
