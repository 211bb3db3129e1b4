/** Phones lay out and report by themselves. */
export function batchLayoutMeasurements(): void {}
