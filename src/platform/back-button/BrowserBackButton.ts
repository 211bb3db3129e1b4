export interface BackListener {
  steps: number;
  press: () => void;
  /** Only gets a press if no other listener has steps */
  isLast?: boolean;
}

/**
 * Makes a browser's back button go back inside the app, with one history entry for each step. Without steps, the button
 * leaves the page as usual.
 *
 * A single entry, added again after each press, is not enough: browsers skip entries that a page adds without a click
 * in between, and a second press would leave the app. Unused entries stay in the history, since removing them is a
 * navigation, which could cancel another one, such as a reload.
 */
class BrowserBackButton {
  /** The last one gets the next press. */
  private readonly listeners: BackListener[] = [];
  private current = readEntry();
  /** The last history entry of the app. After a press it is ahead of the current one. */
  private furthest = this.current;
  private isReturning = false;
  private nextUpdate: ReturnType<typeof setTimeout> | undefined;

  constructor() {
    window.addEventListener('popstate', () => {
      const before = this.current;
      this.current = readEntry();
      if (this.isReturning) this.isReturning = false;
      else if (this.current < before) this.goBack();
      this.updateSoon();
    });
  }

  change(listener: BackListener, steps: number): void {
    if (!listener.steps && steps) this.listeners.splice(listener.isLast ? 0 : this.listeners.length, 0, listener);
    if (listener.steps && !steps) this.listeners.splice(this.listeners.indexOf(listener), 1);
    listener.steps = steps;
    this.updateSoon();
  }

  private goBack(): void {
    const listener = this.listeners.at(-1);
    if (listener) listener.press();
    else history.go(-this.current - 1);
  }

  /** Delayed, as a sheet that is replaced by the next one needs no further entry. */
  private updateSoon(): void {
    clearTimeout(this.nextUpdate);
    this.nextUpdate = setTimeout(() => this.update());
  }

  private update(): void {
    const wanted = this.listeners.reduce((sum, { steps }) => sum + steps, 0);
    if (this.isReturning || this.current >= wanted) return;
    if (this.current < this.furthest) {
      this.isReturning = true;
      history.go(Math.min(wanted, this.furthest) - this.current);
      return;
    }
    while (this.current < wanted) {
      this.current += 1;
      history.pushState({ ...history.state, entry: this.current }, '');
    }
    this.furthest = this.current;
  }
}

const readEntry = () => Number(history.state?.entry ?? 0);

export const browserBackButton = new BrowserBackButton();
