import { coins } from '../markets/currencies.ts';
import { round } from '../markets/round.ts';
import type { Service } from './Service.ts';

const DAY = 24 * 60 * 60 * 1000;
/** US dollars that clients hold in each coin, and the exchange's holdings as a multiple of that. */
const CLIENTS_HOLD = 2e8;
const COVERAGE = 1.07;

const listed = coins.filter(({ in_cross_collateral_pool, currency }) => in_cross_collateral_pool || currency === 'SOL');

const liabilityIn = (price: number) => round(CLIENTS_HOLD / price, 8);

/** Proof of reserves: client liabilities as of midnight UTC, wallet balances, index prices and snapshot files. */
export const reserves: Service = (path, _query, { clock, markets }, origin) => {
  const midnight = new Date(Math.floor(clock.now() / DAY) * DAY).toISOString();
  if (path === '/v1/snapshots') {
    return listed.map(({ currency, price }) => ({
      currency: currency.toLowerCase(),
      total: liabilityIn(price),
      seed: midnight.slice(0, 19).replace('T', ' '),
      url: `${origin}/services/reserves/snapshots/${currency}`,
    }));
  }
  if (path === '/v1/balances') {
    // STETH stands for coins at external custodians, which are missing from the exchange's wallets
    const held = listed.filter(({ currency }) => currency !== 'STETH');
    return Object.fromEntries(
      held.map(({ currency, price }) => [currency.toLowerCase(), round(liabilityIn(price) * COVERAGE, 8)]),
    );
  }
  if (path === '/v1/balances/index-prices') {
    const names = listed.map(({ currency }) => `${currency.toLowerCase()}_usd`);
    return Object.fromEntries(names.map((name) => [name, { index_price: markets.indexes.price(name) }]));
  }
  const coin = listed.find(({ currency }) => path === `/snapshots/${currency}`);
  return coin ? { currency: coin.currency, seed: midnight, total: liabilityIn(coin.price) } : { error: 'not found' };
};
