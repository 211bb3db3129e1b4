/** Icon keys of the currencies with a logo: their codes in lower case. */
export const COIN_LOGOS = [
  'btc',
  'bnb',
  'eth',
  'sol',
  'usdc',
  'usdt',
  'doge',
  'avax',
  'algo',
  'ltc',
  'ada',
  'shib',
  'matic',
  'trx',
  'link',
  'bch',
  'dot',
  'uni',
  'near',
  'xrp',
  'zivx',
  'ethw',
  'eurr',
  'steth',
  'usyc',
  'paxg',
  'trump',
  'usde',
  'buidl',
  // Last, as the names of other currencies begin with it
  'usd',
] as const;
export type CoinLogo = (typeof COIN_LOGOS)[number];

/** The icon key of a currency, by its whole code; "btc" if it has no logo. */
export function getCurrencyIconName(currency: string | null | undefined): CoinLogo {
  const code = currency?.toLowerCase() ?? '';
  if (code.includes('zivx')) return 'zivx';
  return COIN_LOGOS.find((logo) => logo === code) ?? 'btc';
}

// ETHW gets the logo of ETH, which it begins with; the others are only matched by their whole code
const NEVER_BY_PREFIX: readonly CoinLogo[] = ['btc', 'ethw', 'near', 'trump', 'zivx'];
const LOGOS_BY_PREFIX = COIN_LOGOS.filter((logo) => !NEVER_BY_PREFIX.includes(logo));

/** The icon key of a currency or pair in upper case, by the start of its name; "btc" if none matches. */
export const getCoinLogoByPrefix = (currencyName: string): CoinLogo =>
  LOGOS_BY_PREFIX.find((logo) => currencyName.startsWith(logo.toUpperCase())) ?? 'btc';
