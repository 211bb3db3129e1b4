/** Only needed in browsers. */
export function batchLayoutMeasurements(): void {}
