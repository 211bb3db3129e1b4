/** Time of the exchange: the machine's, moved by the control interface. */
export class Clock {
  offset = 0;
  now(): number {
    return Date.now() + this.offset;
  }
}
