export interface BackListener {
  steps: number;
  press: () => void;
  /** Gets a press only when nobody else takes it */
  isLast?: boolean;
}

/**
 * Lets a browser's back button take steps inside the app. There is an entry in the browser's history for each of them.
 * Without steps, the button leaves the page as usual.
 *
 * One entry for all steps would do, if it were made again after each press. But browsers skip entries that a page makes
 * without being touched in between, and a second press would leave the app. Entries that were not used stay: to take
 * them away would be a navigation, which may cut off another one, such as a reload.
 */
class BrowserBackButton {
  /** The one at the end gets the next press. */
  private readonly listeners: BackListener[] = [];
  private current = readEntry();
  /** The last entry of ours. After a press it lies ahead, for the way forward. */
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

  /** Not at once: a sheet that gives way to the next one needs no further entry. */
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
