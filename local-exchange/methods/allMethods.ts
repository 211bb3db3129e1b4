/*
 * Merges the method groups into the single table that maps API names to functions. Many groups are
 * wrapped by `guarded` with a scope name, such as `account`, `trade` or `wallet`; the others go in
 * as they are. The groups that need state get the same `exchange`, so they all work on one set of
 * accounts and markets. Only the connection methods also get the public feed.
 */
import type { PublicFeed } from '../channels/PublicFeed.ts';
import type { Exchange } from '../Exchange.ts';
import { accountMethods } from './account.ts';
import { announcementMethods } from './announcements.ts';
import { blockRfqMethods, blockTradeMethods, publicBlockRfqMethods } from './blockTrades.ts';
import { connectionMethods } from './connection.ts';
import { guarded } from './guarded.ts';
import { legalDocumentMethods, legalMethods } from './legal.ts';
import { loginMethods } from './login.ts';
import type { MethodTable } from './MethodTable.ts';
import { marketMethods } from './market.ts';
import { marketHistoryMethods } from './marketHistory.ts';
import { pushMethods } from './push.ts';
import { registrationMethods } from './registration.ts';
import { securityKeyMethods } from './securityKeys.ts';
import { subaccountMethods } from './subaccounts.ts';
import { tradingMethods } from './trading.ts';
import { verificationListMethods, verificationMethods } from './verification.ts';
import { walletMethods } from './wallet.ts';
import { secondaryEmailMailMethods } from './walletSettings.ts';
import { withdrawalMailMethods } from './withdrawals.ts';

export function allMethods(exchange: Exchange, feed: PublicFeed): MethodTable {
  // Kept in a variable because it has two halves: the public methods go in as they are, the
  // private ones only through `guarded`.
  const securityKeys = securityKeyMethods(exchange);
  const announcements = announcementMethods(exchange);
  // When two groups have a method of the same name, the later spread silently replaces the earlier
  // one, so names must be unique across groups.
  return {
    ...connectionMethods(exchange, feed),
    ...marketMethods(exchange),
    ...marketHistoryMethods(exchange),
    ...loginMethods(exchange),
    ...registrationMethods(exchange),
    ...legalDocumentMethods(exchange),
    ...pushMethods(),
    ...securityKeys.publicMethods,
    ...announcements.publicMethods,
    ...guarded(exchange, 'account', accountMethods(exchange)),
    ...guarded(exchange, 'account', subaccountMethods(exchange)),
    ...guarded(exchange, 'account', securityKeys.privateMethods),
    ...guarded(exchange, 'account', announcements.privateMethods),
    ...guarded(exchange, 'account', legalMethods(exchange)),
    ...verificationListMethods,
    ...guarded(exchange, 'account', verificationMethods(exchange)),
    ...guarded(exchange, 'trade', tradingMethods(exchange)),
    ...withdrawalMailMethods(exchange),
    ...secondaryEmailMailMethods(exchange),
    ...guarded(exchange, 'wallet', walletMethods(exchange)),
    ...guarded(exchange, 'block_trade', blockTradeMethods(exchange)),
    ...guarded(exchange, 'block_rfq', blockRfqMethods(exchange)),
    ...publicBlockRfqMethods(exchange),
  };
}
