/** Phones lay out and report by themselves. */
export function measureTogether(): void {}
