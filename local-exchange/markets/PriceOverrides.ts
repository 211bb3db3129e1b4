/** Prices set by hand: from a moment on, a factor on the price that the rules give. */
export class PriceOverrides {
  /** Grows with each step, so that figures from before can be recognised. */
  count = 0;
  private readonly overrides = new Map<string, { from: number; factor: number }[]>();

  factorAt(key: string, time: number): number {
    return this.overrides.get(key)?.findLast(({ from }) => from <= time)?.factor ?? 1;
  }

  add(key: string, from: number, change: number): void {
    const overrides = this.overrides.get(key) ?? [];
    overrides.push({ from, factor: this.factorAt(key, from) * change });
    this.overrides.set(key, overrides);
    this.count += 1;
  }
}
