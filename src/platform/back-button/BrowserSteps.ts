export interface StepTaker {
  steps: number;
  press: () => void;
  /** Gets a press only when nobody else takes it */
  isLast?: boolean;
}

/**
 * Keeps an entry in the browser's history for each step that the back button can take inside the app. Without any, the
 * button leaves the page as usual.
 *
 * One entry for all steps would do, if it were made anew after each press. But browsers skip entries that a page makes
 * without being touched in between, and a second press would leave the app.
 */
class BrowserSteps {
  /** The one at the end gets the next press. */
  private readonly takers: StepTaker[] = [];
  private current = readStep();
  /** The furthest entry that there is, for the way forward */
  private furthest = this.current;
  private isMoving = false;
  private nextUpdate: ReturnType<typeof setTimeout> | undefined;

  constructor() {
    window.addEventListener('popstate', () => {
      const before = this.current;
      this.current = readStep();
      if (this.isMoving) this.isMoving = false;
      else if (this.current < before) this.takers.at(-1)?.press();
      this.updateSoon();
    });
    // After a reload, the history still holds the steps from before
    this.updateSoon();
  }

  change(taker: StepTaker, steps: number): void {
    if (!taker.steps && steps) this.takers.splice(taker.isLast ? 0 : this.takers.length, 0, taker);
    if (taker.steps && !steps) this.takers.splice(this.takers.indexOf(taker), 1);
    taker.steps = steps;
    this.updateSoon();
  }

  /** Not at once: a sheet that gives way to the next one needs no new entry. */
  private updateSoon(): void {
    clearTimeout(this.nextUpdate);
    this.nextUpdate = setTimeout(() => this.update());
  }

  private update(): void {
    if (this.isMoving) return;
    const wanted = this.takers.reduce((sum, { steps }) => sum + steps, 0);
    const reachable = Math.min(wanted, this.furthest);
    if (reachable !== this.current) {
      this.isMoving = true;
      history.go(reachable - this.current);
      return;
    }
    while (this.current < wanted) {
      this.current += 1;
      history.pushState({ ...history.state, step: this.current }, '');
      this.furthest = this.current;
    }
  }
}

const readStep = () => Number(history.state?.step ?? 0);

export const browserSteps = new BrowserSteps();
