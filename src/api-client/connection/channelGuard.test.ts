/*
 * Covers the path from a session's scope text to its rights, and how a channel's name decides
 * which right it needs and whether it is public.
 */
import { isChannelForbidden, isPublicSubscription } from './channelGuard.ts';
import { parseScope } from './scopes.ts';

test('the scope is parsed into rights per area', () => {
  // The third part of the last entry is ignored, and a name without a value, such as block_trade,
  // gives no rights.
  const scope = 'session:a1 account:read trade:read_write wallet:none block_trade mainaccount account:read_write:x';
  expect(parseScope(scope)).toEqual({
    account: { read: true, write: true },
    block_trade: { read: false, write: false },
    trade: { read: true, write: true },
    wallet: { read: false, write: false },
    block_rfq: { read: false, write: false },
    mainaccount: true,
    impersonated: false,
  });
});

// Guards match any part of the name: wallet.withdrawal_delay contains withdrawal and so needs
// wallet:read, while user.lock matches nothing and is allowed even without tokens.
test.each([
  ['user.changes.any.any.100ms', 'trade:read', false],
  ['user.changes.any.any.100ms', 'account:read_write', true],
  ['user.changes.any.any.100ms', undefined, true],
  ['wallet.withdrawal_delay', 'wallet:read', false],
  ['wallet.withdrawal_delay', 'account:read', true],
  ['block_rfq.taker.any', 'block_trade:read', true],
  ['user.lock', undefined, false],
  ['book.BTC-PERPETUAL.100ms', undefined, false],
])('%s with the scope %s is forbidden: %s', (channel, scope, isForbidden) => {
  expect(isChannelForbidden(channel, scope === undefined ? null : { scope })).toBe(isForbidden);
});

test('a channel is public only if its whole first segment matches', () => {
  const channels = ['platform_state', 'trades.BTC', 'user.trades.BTC', 'tradesman.BTC', 'block_rfq.taker.any'];
  expect(channels.filter(isPublicSubscription)).toEqual(['platform_state', 'trades.BTC']);
});
