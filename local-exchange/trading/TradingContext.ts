import type { Clock } from '../Clock.ts';
import type { Publish } from '../Connections.ts';
import type { Markets } from '../markets/Markets.ts';

/** What orders need beside their account. */
export type TradingContext = { clock: Clock; markets: Markets; publish: Publish };
