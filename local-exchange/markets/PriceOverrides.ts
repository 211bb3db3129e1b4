/** Prices set by tests, kept as factors on the simulated price that apply from a certain time on. */
export class PriceOverrides {
  /** Number of overrides so far. A change of it invalidates cached figures. */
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
