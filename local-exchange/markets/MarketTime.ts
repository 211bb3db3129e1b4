import type { Clock } from '../Clock.ts';

/** The time that prices are calculated for. Stands still while the market is frozen. */
export class MarketTime {
  readonly start: number;
  private readonly clock: Clock;
  private stoppedAt: number | undefined;

  constructor(clock: Clock) {
    this.clock = clock;
    this.start = clock.now();
  }

  now(): number {
    return this.stoppedAt ?? this.clock.now();
  }

  freeze(isFrozen: boolean): void {
    this.stoppedAt = isFrozen ? this.now() : undefined;
  }
}
