/*
 * Keeps the fixed table of currencies and derives two lists from it when the module loads: `coins`
 * with the figures for the simulation, and `currencies` without them. `coinOf` finds an entry of
 * the first list by its code.
 */
import type { CurrencyRecord } from '../../src/api-client/types/instruments.ts';

export type Coin = CurrencyRecord & {
  /** Price in US dollars when the exchange starts. */
  price: number;
  /** Annualized, as a fraction. */
  volatility: number;
};

/**
 * One array shared by all the coins that have priorities, so changing it in place would change
 * them all.
 */
const priorities = [
  { name: 'low', value: 0.5 },
  { name: 'mid', value: 1 },
  { name: 'high', value: 1.5 },
];

/**
 * The last column decides two things: 'pool' puts a currency in the cross collateral pool, 'flat'
 * leaves it without withdrawal priorities. Without it, a currency has priorities but is outside
 * the pool.
 */
const rows: [currency: string, name: string, price: number, volatility: number, fee: number, more?: 'pool' | 'flat'][] =
  [
    ['BTC', 'Bitcoin', 100000, 0.5, 0.0001, 'pool'],
    ['ETH', 'Ethereum', 4000, 0.65, 0.0006, 'pool'],
    ['USDC', 'USD Coin', 1, 0, 2, 'pool'],
    ['USDT', 'Tether USD', 1, 0.001, 2, 'pool'],
    ['SOL', 'Solana', 200, 0.8, 0.001],
    ['XRP', 'XRP', 2.5, 0.85, 0.2],
    ['BNB', 'BNB', 700, 0.6, 0.001],
    ['PAXG', 'PAX Gold', 3300, 0.15, 0.002],
    ['STETH', 'Staked Ether', 3998, 0.65, 0.0006, 'pool'],
    ['USYC', 'US Yield Coin', 1.1, 0.001, 2],
    ['USDE', 'Ethena USDe', 1, 0.002, 2],
    ['BUIDL', 'BUIDL fund', 1, 0, 2],
    ['USD', 'US Dollar', 1, 0, 5, 'flat'],
    ['EURR', 'StablR Euro', 1.1, 0.07, 2, 'flat'],
    ['ETHW', 'EthereumPoW', 3, 0.9, 0.01, 'flat'],
    ['MATIC', 'Polygon', 0.5, 0.9, 2, 'flat'],
  ];

export const coins: readonly Coin[] = rows.map(
  ([currency, currency_long, price, volatility, withdrawal_fee, more]) => ({
    currency,
    currency_long,
    withdrawal_fee,
    fee_precision: price > 10 ? 6 : 2,
    withdrawal_priorities: more === 'flat' ? [] : priorities,
    in_cross_collateral_pool: more === 'pool',
    price,
    volatility,
  }),
);

/**
 * Takes out the two simulation figures, so that the records hold only currency members.
 */
export const currencies: readonly CurrencyRecord[] = coins.map(({ price, volatility, ...record }) => record);

const byCode = new Map(coins.map((coin) => [coin.currency, coin]));

/**
 * Codes are matched exactly, in upper case. An unknown one gives undefined, for which
 * `Prices.funding` falls back to a price of 1.
 */
export function coinOf(currency: string): Coin | undefined {
  return byCode.get(currency);
}
