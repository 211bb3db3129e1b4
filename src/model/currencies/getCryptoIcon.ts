export type GlyphFont = 'Icon-Font' | 'Crypto-Font';

/** Glyphs of "Icon-Font". */
export const CryptoIconsCustom: Readonly<Record<string, string>> = {
  ADA: '\uEA01',
  AVAX: '\uEA04',
  BTC: '\uEA07',
  DOGE: '\uEA09',
  DOT: '\uEA0A',
  ETH: '\uEA0B',
  EURR: '\uEA0C',
  LTC: '\uEA0D',
  MATIC: '\uEA0E',
  PAXG: '\uEA0F',
  SOL: '\uEA11',
  STETH: '\uEA12',
  TRX: '\uEA13',
  UNI: '\uEA14',
  USD: '\uEA15',
  USDC: '\uEA16',
  USDE: '\uEA17',
  USDT: '\uEA18',
  USYC: '\uEA19',
  XRP: '\uEA1A',
};

/** Glyphs of "Crypto-Font". */
export const CryptoIcons: Readonly<Record<string, string>> = {
  ALGO: '\uE928',
  BCH: '\uE971',
  BNB: '\uE996',
  LINK: '\uEB72',
  NEAR: '\uEBDB',
  SHIB: '\uECC0',
};

/** The glyph of a coin and its font; both are empty if it has none. */
export function getCryptoIcon(currency: string | null | undefined): { font: GlyphFont | ''; icon: string } {
  const code = currency?.toUpperCase() ?? '';
  const custom = CryptoIconsCustom[code];
  if (custom) return { font: 'Icon-Font', icon: custom };
  const icon = CryptoIcons[code];
  return icon ? { font: 'Crypto-Font', icon } : { font: '', icon: '' };
}
