import { parseScope } from './scopes.ts';

const PUBLIC_PREFIXES = new Set([
  'announcements',
  'book',
  'chart',
  'zolvant_price_index',
  'zolvant_price_ranking',
  'zolvant_price_statistics',
  'zolvant_volatility_index',
  'estimated_expiration_price',
  'incremental_ticker',
  'instrument',
  'markprice',
  'perpetual',
  'platform_state',
  'quote',
  'rfq',
  'ticker',
  'trades',
  'volume',
]);

/** Parts of channel names, with the scope whose read right the channel needs. The first match counts. */
const GUARDED = [
  ['custody_account', 'account'],
  ['user.portfolio', 'account'],
  ['user.trailing_orders.trigger_price', 'trade'],
  ['user.orders', 'trade'],
  ['user.trades', 'trade'],
  ['user.changes', 'trade'],
  ['user.access_log', 'account'],
  ['user.account_balance_review', 'account'],
  ['address_book', 'wallet'],
  ['deposit', 'wallet'],
  ['withdrawal', 'wallet'],
  ['transfer', 'wallet'],
  ['block_trade_confirmations', 'block_trade'],
  ['block_rfq', 'block_rfq'],
] as const;

export function isPublicSubscription(channel: string): boolean {
  return PUBLIC_PREFIXES.has(channel.split('.', 1)[0] ?? '');
}

export function isPrivateSubscription(channel: string): boolean {
  return !isPublicSubscription(channel);
}

/** Whether the session's scopes don't allow a channel. Without tokens, every channel in `GUARDED` is forbidden. */
export function isChannelForbidden(channel: string, tokens: { scope?: string } | null): boolean {
  const area = GUARDED.find(([text]) => channel.includes(text))?.[1];
  return area !== undefined && !parseScope(tokens?.scope ?? '')[area].read;
}
