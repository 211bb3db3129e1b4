import { currencySettings, type SupportedCurrency } from './currencySettings.ts';

/** Logos besides those of the supported currencies. */
const OTHER_LOGOS = [
  'doge',
  'avax',
  'algo',
  'ltc',
  'ada',
  'shib',
  'trx',
  'link',
  'bch',
  'dot',
  'uni',
  'near',
  'zivx',
  'trump',
] as const;

/** Icon key of a currency with a logo: its code in lower case. */
export type CoinLogo = SupportedCurrency | (typeof OTHER_LOGOS)[number];

const COIN_LOGOS = [...(Object.keys(currencySettings) as SupportedCurrency[]), ...OTHER_LOGOS];

/** The icon key of a currency, by its whole code; "btc" if it has no logo. */
export function getCurrencyIconName(currency: string | null | undefined): CoinLogo {
  const code = currency?.toLowerCase() ?? '';
  if (code.includes('zivx')) return 'zivx';
  return COIN_LOGOS.find((logo) => logo === code) ?? 'btc';
}

// ETHW gets the logo of ETH, which it begins with; the others are only matched by their whole code
const NEVER_BY_PREFIX: readonly CoinLogo[] = ['btc', 'ethw', 'near', 'trump', 'zivx'];
// The longest first, as USDC also begins with USD
const LOGOS_BY_PREFIX = COIN_LOGOS.filter((logo) => !NEVER_BY_PREFIX.includes(logo)).sort(
  (a, b) => b.length - a.length,
);

/** The icon key of a currency or pair in upper case, by the start of its name; "btc" if none matches. */
export const getCoinLogoByPrefix = (currencyName: string): CoinLogo =>
  LOGOS_BY_PREFIX.find((logo) => currencyName.startsWith(logo.toUpperCase())) ?? 'btc';
