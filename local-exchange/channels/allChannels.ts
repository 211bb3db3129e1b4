/*
 * Gathers the channel tables of the exchange and picks the private handler that makes a channel's
 * first notification.
 */
import type { Account } from '../accounts/Account.ts';
import type { Exchange } from '../Exchange.ts';
import { accountChannels } from './accountChannels.ts';
import { marketChannels } from './marketChannels.ts';
import type { PrivateChannels } from './PrivateChannels.ts';
import type { PublicChannel } from './PublicChannel.ts';
import { verificationChannels } from './verificationChannels.ts';

/** By the first part of the channel's name. */
export const publicChannels: Record<string, PublicChannel<unknown>> = { ...marketChannels };

/** Public channels without a state, which only send events. */
export const eventChannels = ['announcements', 'instrument', 'platform_state', 'rfq'];

const privateChannels: PrivateChannels = { ...accountChannels, ...verificationChannels };

/**
 * The dot added to both sides lets a name match whole parts only: "user.portfolio.btc" finds
 * "user.portfolio" and passes ['btc'], while the bare name passes ['']. An unlisted channel gives
 * undefined.
 */
export function firstPrivateData(channel: string, account: Account, exchange: Exchange): unknown {
  const start = Object.keys(privateChannels).find((name) => `${channel}.`.startsWith(`${name}.`));
  return start && privateChannels[start]?.(account, channel.slice(start.length + 1).split('.'), exchange);
}
