import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { Worker } from 'node:worker_threads';
import { PROMPTS_SEEN } from '../e2e/skipPrompts.ts';
import { sessionRecords } from '../e2e/storeLogin.ts';
import type { RunningExchange } from '../local-exchange/server.ts';

export type System = 'android' | 'ios';

export type Device = {
  system: System;
  /** px */
  screen: { width: number; height: number };
  /** px covered by the notch and the system bars */
  insets: { top: number; bottom: number; left: number; right: number };
  /** The user's text size setting */
  fontScale: number;
  /** The app's code for the language */
  language: string;
};

export const DEFAULT_PHONE: Omit<Device, 'system'> = {
  screen: { width: 390, height: 844 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
  fontScale: 1,
  language: 'en',
};

/** A text on the screen. `files` names the source files of the components around it, innermost first. */
export type ShownText = {
  text: string;
  x: number;
  y: number;
  width: number;
  height: number;
  isCut: boolean;
  files?: string;
};

type Answer = { id: number; result?: unknown; failure?: string };

/** How the app encrypts its logins. */
const ENCRYPTION = { encryptionKey: '0f8b2c5e6d7a4b1c9e3f5a6b7c8d9e0f', encryptionType: 'AES-256' };
/** How older versions did. */
const OLD_ENCRYPTION = { encryptionKey: '0f8b2c5e-6d7a-4b1c-9e3f-5a6b7c8d9e0f', encryptionType: 'AES-128' };

const BUNDLES = join(import.meta.dirname, '../build/phones/_expo/static/js');

/** The app on a simulated phone, as a user sees it. `name` is a test id, a text or a label for screen readers. */
export class Phone {
  /** Errors that the app threw or logged, with the source files in their stack. */
  readonly errors: string[] = [];
  /** Those that a flow expects. */
  readonly allowedErrors: RegExp[] = [];
  /** What the app had the screen reader say. */
  readonly announcements: string[] = [];
  private readonly device: Device;
  private readonly exchange: RunningExchange;
  private readonly waiting = new Map<number, (answer: Answer) => void>();
  private thread?: Worker;
  private calls = 0;

  constructor(device: Device, exchange: RunningExchange) {
    this.device = device;
    this.exchange = exchange;
  }

  /**
   * Starts or restarts the app, and waits for its first screen. `as` names a user who logged in earlier, with `isUpdated`
   * in an older version of the app.
   */
  async start({ as: username, isUpdated }: { as?: string; isUpdated?: boolean } = {}): Promise<void> {
    await this.close();
    const folder = join(BUNDLES, this.device.system);
    const bundle = readdirSync(folder).find((name) => name.endsWith('.js'));
    if (!bundle) throw new Error('The bundles for phones have to be built first');
    const settings = { ...PROMPTS_SEEN, 'zolvant.lang': this.device.language };
    const encryption = isUpdated ? OLD_ENCRYPTION : ENCRYPTION;
    const logins = username ? sessionRecords(this.exchange, username) : {};
    const workerData = {
      ...this.device,
      bundle: join(folder, bundle),
      exchange: this.exchange.url,
      stored: [
        { id: 'mmkv.default', values: settings },
        { id: 'ZOLVANT_SECURE_STORAGE', values: logins, ...encryption },
      ],
      secrets: { ZOLVANT_SECURE_STORAGE_ENCRYPTION_KEY: encryption.encryptionKey },
    };
    // Without the Node.js options of this process, which would load the test runner into the thread
    this.thread = new Worker(new URL('./engine/thread.mjs', import.meta.url), { workerData, execArgv: [] });
    this.thread.on('message', (answer) => this.receive(answer));
    this.thread.on('error', (error) => this.errors.push(`ended: ${error.message}`));
    await this.waitFor('tab-HomeStack');
  }

  async close(): Promise<void> {
    await this.thread?.terminate();
  }

  /** Opens any screen by the name of its route. */
  open = (route: string, params?: object) => this.call<void>('open', route, params);
  route = () => this.call<string>('route');

  goTo = (tab: 'Home' | 'Futures' | 'Options' | 'Blocks' | 'Menu') => this.press(`tab-${tab}Stack`);
  /** Waits until the element can be touched, scrolls to it if necessary, and presses it. */
  press = (name: string) => this.call<void>('press', name);
  /** Presses an element with the Enter key of a keyboard that is connected to an Android phone, even if it is covered. */
  pressByKey = (name: string) => this.call<void>('pressByKey', name);
  fill = (field: string, text: string) => this.call<void>('fill', field, text);
  /** Types into the field that has the focus. */
  type = (text: string) => this.call<void>('type', text);
  /** Presses Android's back button. */
  pressBack = () => this.call<void>('pressBack');
  /** Opens a mailed link with the app. */
  followLink = (link: string) => this.call<void>('followLink', new URL(link, this.exchange.url).href);

  /** Waits until the element is on the screen, and returns its text. */
  waitFor = (name: string) => this.call<string>('waitFor', name);
  waitUntilGone = (name: string) => this.call<void>('waitUntilGone', name);
  /** The element's current text, or `undefined` if it isn't on the screen. */
  read = (name: string) => this.call<string | undefined>('read', name);
  /** The name of the element to which the app has sent the screen reader. */
  readHeard = () => this.call<string | undefined>('readHeard');
  /**
   * All texts on the screen, the names of texts and controls without a size, which nobody can see or press, and the
   * controls that the phone's screen reader can't reach or has no name for.
   */
  readScreen = () => this.call<{ texts: ShownText[]; sizeless: string[]; unheard: string[] }>('readScreen');
  /** The screen as the HTML of a page. */
  draw = () => this.call<string>('draw');

  async setPin(code: string): Promise<void> {
    await this.open('PinCodeScreen', { setPinCodeMode: true });
    await this.waitFor('Set up your PIN');
    await this.type(code);
    await this.waitFor('Please confirm your new PIN.');
    await this.type(code);
    await this.press('Confirm');
    await this.waitUntilGone('Confirm');
  }

  goToBackground = () => this.call<void>('leave');
  /** Returns to the app after some minutes, by which its clock is put forward. */
  comeBack = (minutes = 0) => this.call<void>('comeBack', minutes * 60_000);

  /** The requests of a method that the exchange received, oldest first, without secrets. */
  sent = (method: string) => this.exchange.control.requests({ method });

  private async call<Result>(action: string, ...values: unknown[]): Promise<Result> {
    const id = ++this.calls;
    const { result, failure } = await new Promise<Answer>((resolve) => {
      this.waiting.set(id, resolve);
      this.thread?.postMessage({ id, action, values });
    });
    // Thrown here, so that the stack contains the line of the flow
    if (failure) throw new Error(failure);
    return result as Result;
  }

  private receive(message: { error: string } | { announcement: string } | Answer): void {
    if ('error' in message) this.errors.push(message.error);
    else if ('announcement' in message) this.announcements.push(message.announcement);
    else this.waiting.get(message.id)?.(message);
  }
}
