import type { Account } from '../accounts/Account.ts';
import type { Exchange } from '../Exchange.ts';

/**
 * Initial notifications of private channels, by the start of the channel's name. `rest` has the remaining parts of the
 * name. Channels that are not listed send nothing until something changes.
 */
export type PrivateChannels = Record<string, (account: Account, rest: string[], exchange: Exchange) => unknown>;
