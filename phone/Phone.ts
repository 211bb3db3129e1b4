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
  /** px that the notch and the system's own bars take */
  insets: { top: number; bottom: number; left: number; right: number };
  /** The user's setting for the size of all texts */
  fontScale: number;
  /** As the app calls it */
  language: string;
};

export const DEFAULT_PHONE: Omit<Device, 'system'> = {
  screen: { width: 390, height: 844 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
  fontScale: 1,
  language: 'en',
};

/** A text on the screen. `files` names the components that it stands in, the innermost first. */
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

const BUNDLES = join(import.meta.dirname, '../dist/phones/_expo/static/js');

/** The app on a phone that isn't there, as its user sees it. They find things by test id, text or name. */
export class Phone {
  /** What the app threw or logged, with the source files it came through. */
  readonly errors: string[] = [];
  private readonly device: Device;
  private readonly exchange: RunningExchange;
  private readonly waiting = new Map<number, (answer: Answer) => void>();
  private thread?: Worker;
  private calls = 0;

  constructor(device: Device, exchange: RunningExchange) {
    this.device = device;
    this.exchange = exchange;
  }

  /** Opens the app, once more if it was open, and waits for its first screen. `as` names a user who logged in earlier. */
  async start({ as: username }: { as?: string } = {}): Promise<void> {
    await this.close();
    const folder = join(BUNDLES, this.device.system);
    const bundle = readdirSync(folder).find((name) => name.endsWith('.js'));
    if (!bundle) throw new Error('The bundles for phones have to be built first');
    const settings = { ...PROMPTS_SEEN, 'zolvant.lang': this.device.language };
    const workerData = {
      ...this.device,
      bundle: join(folder, bundle),
      exchange: this.exchange.url,
      stored: {
        'mmkv.default': settings,
        ZOLVANT_SECURE_STORAGE: username ? sessionRecords(this.exchange, username) : {},
      },
      secrets: { ZOLVANT_SECURE_STORAGE_ENCRYPTION_KEY: 'key' },
    };
    // Without the options of whoever started this process: the thread needs no test runner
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
  /** Waits until a finger can reach it, scrolls there if need be, and touches it. */
  press = (name: string) => this.call<void>('press', name);
  fill = (field: string, text: string) => this.call<void>('fill', field, text);
  /** Types into the field that has the focus. */
  type = (text: string) => this.call<void>('type', text);
  /** Android's own button. */
  pressBack = () => this.call<void>('pressBack');
  /** Opens a mailed link with the app. */
  followLink = (link: string) => this.call<void>('followLink', new URL(link, this.exchange.url).href);

  /** Waits until it is on the screen, and answers what it says. */
  waitFor = (name: string) => this.call<string>('waitFor', name);
  /** Waits until it is gone. */
  waitUntilGone = (name: string) => this.call<void>('waitUntilGone', name);
  /** What it says now, or nothing if it isn't there. */
  read = (name: string) => this.call<string | undefined>('read', name);
  /** All texts on the screen, and the names of what takes no room, so that nobody sees or presses it. */
  readScreen = () => this.call<{ texts: ShownText[]; sizeless: string[] }>('readScreen');
  /** The screen as a web page. */
  draw = () => this.call<string>('draw');

  goToBackground = () => this.call<void>('leave');
  /** Shows the app again, some minutes later by its own clock. */
  comeBack = (minutes = 0) => this.call<void>('comeBack', minutes * 60_000);

  /** What the exchange received, the oldest first, without secrets. */
  sent = (method: string) => this.exchange.control.requests({ method });

  private async call<Result>(action: string, ...values: unknown[]): Promise<Result> {
    const id = ++this.calls;
    const { result, failure } = await new Promise<Answer>((resolve) => {
      this.waiting.set(id, resolve);
      this.thread?.postMessage({ id, action, values });
    });
    // Thrown here, it names the line of the flow
    if (failure) throw new Error(failure);
    return result as Result;
  }

  private receive(message: { error: string } | Answer): void {
    if ('error' in message) this.errors.push(message.error);
    else this.waiting.get(message.id)?.(message);
  }
}
