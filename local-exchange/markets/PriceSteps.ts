/** Prices set by hand: from a moment on, a factor on the price that the rules give. */
export class PriceSteps {
  /** Grows with each step, so that figures from before can be recognised. */
  count = 0;
  private readonly steps = new Map<string, { from: number; factor: number }[]>();

  factorAt(key: string, time: number): number {
    return this.steps.get(key)?.findLast(({ from }) => from <= time)?.factor ?? 1;
  }

  add(key: string, from: number, change: number): void {
    const steps = this.steps.get(key) ?? [];
    steps.push({ from, factor: this.factorAt(key, from) * change });
    this.steps.set(key, steps);
    this.count += 1;
  }
}
