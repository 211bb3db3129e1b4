import type { Clock } from '../Clock.ts';
import type { Publish } from '../Connections.ts';
import type { Markets } from '../markets/Markets.ts';

/** Shared by everything that trades. */
export type TradingContext = { clock: Clock; markets: Markets; publish: Publish };
