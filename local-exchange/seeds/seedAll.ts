/*
 * Runs every seeding step synchronously on the same exchange object, in a fixed order, so that a
 * later step finds what the earlier ones stored there.
 */
import type { Exchange } from '../Exchange.ts';
import { seedBlockRfqs } from './blockRfqs.ts';
import { seedBrokers, seedBrokerTrades } from './brokers.ts';
import { seedLogins } from './logins.ts';
import { seedTrading } from './trading.ts';
import { seedWallet } from './wallet.ts';

/** Fills a new exchange with demo data. */
export function seedAll(exchange: Exchange): void {
  seedLogins(exchange);
  seedBrokers(exchange);
  seedTrading(exchange);
  seedWallet(exchange);
  seedBlockRfqs(exchange);
  seedBrokerTrades(exchange);
}
