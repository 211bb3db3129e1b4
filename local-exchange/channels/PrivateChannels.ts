import type { Account } from '../accounts/Account.ts';
import type { Exchange } from '../Exchange.ts';

/**
 * By the start of a channel's name: what a new subscriber gets at once. `rest` is what follows in the name, between the
 * dots. Channels that are missing here wait for news.
 */
export type PrivateChannels = Record<string, (account: Account, rest: string[], exchange: Exchange) => unknown>;
