/** The exchange's clock: this machine's time plus an offset that tests set. */
export class Clock {
  offset = 0;
  now(): number {
    return Date.now() + this.offset;
  }
}
