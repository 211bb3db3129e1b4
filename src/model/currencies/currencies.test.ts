/*
 * Checks the settings, links, logos and glyphs of currencies, partly against data kept elsewhere:
 * the currency list of the local exchange and the two font files. The checks over whole tables
 * collect the codes that break a rule and compare that list with the expected one, so a failure
 * names the codes. The font paths are relative, so the tests must run from the project's root.
 */
import { readFileSync } from 'node:fs';
// @ts-expect-error: it has no types
import opentype from 'opentype.js';
import { currencies } from '../../../local-exchange/markets/currencies.ts';
import { getCoinLogoByPrefix, getCurrencyIconName } from './coinLogos.ts';
import { currencySettings, defaultSettings, getCurrencySettings } from './currencySettings.ts';
import { CryptoIcons, CryptoIconsCustom, getCryptoIcon } from './getCryptoIcon.ts';

test('settings are found in any case, with defaults for other codes', () => {
  expect(getCurrencySettings('Btc')).toBe(getCurrencySettings('btc'));
  expect(getCurrencySettings('BTC').decimals).toEqual({ index: 0, equity: 4, transfers: 8 });
  // "constructor" exists on every plain object by inheritance, so a lookup without the own-key
  // check would return a function instead of the defaults.
  for (const code of ['doge', '', 'constructor']) expect(getCurrencySettings(code)).toBe(defaultSettings);
});

test("transaction links open the page of the currency's chain", () => {
  const pathOf = (code: string, id: string) => {
    const link = getCurrencySettings(code).links?.getDepositInfo(id);
    // Cuts off the origin, leaving the path and query; a currency without links gives undefined.
    return link?.slice(new URL(link).origin.length);
  };
  expect(pathOf('btc', 'ab12')).toBe('/bitcoin/transaction/ab12?from=zolvant');
  expect(pathOf('usdt', 'ab12')).toBe('/ethereum/transaction/ab12?from=zolvant');
  expect(pathOf('ethw', 'ab12')).toBe('/ethw/tx/ab12');
  // The id must stay one path segment, so its slash and question mark are escaped.
  expect(pathOf('sol', '../x?y')).toBe('/tx/..%2Fx%3Fy');
  expect(pathOf('usd', 'ab12')).toBeUndefined();
});

// "btc" is also the fallback: lower-case "eth" gets it by prefix, as that match is case-sensitive,
// and SOL_USDC gets it by code, as no logo has that whole name.
test.each([
  ['ETHW', 'eth', 'ethw'],
  ['STETH', 'steth', 'steth'],
  ['SOL_USDC', 'sol', 'btc'],
  ['USDE', 'usde', 'usde'],
  ['BUIDL', 'buidl', 'buidl'],
  ['BNB', 'bnb', 'bnb'],
  ['USD', 'usd', 'usd'],
  ['eth', 'btc', 'eth'],
  ['BTCZIVX', 'btc', 'zivx'],
  ['NEWCOIN', 'btc', 'btc'],
  ['', 'btc', 'btc'],
])('%p has the logo %s by its prefix and %s by its code', (currency, byPrefix, byCode) => {
  expect(getCoinLogoByPrefix(currency)).toBe(byPrefix);
  expect(getCurrencyIconName(currency)).toBe(byCode);
});

test('a glyph comes with its font', () => {
  expect(getCryptoIcon('btc')).toEqual({ font: 'Icon-Font', icon: '\uEA07' });
  expect(getCryptoIcon('BNB')).toEqual({ font: 'Crypto-Font', icon: '\uE996' });
  expect(getCryptoIcon('ethw')).toEqual({ font: '', icon: '' });
  expect(getCryptoIcon(undefined)).toEqual({ font: '', icon: '' });
});

test('currencySettings.ts has all currencies of the local exchange', () => {
  const codes = currencies.map(({ currency }) => currency.toLowerCase());
  expect(codes.filter((code) => !Object.hasOwn(currencySettings, code))).toEqual([]);
});

test('getCryptoIcon.ts has a sign for each currency', () => {
  const withoutSign = Object.keys(currencySettings).filter((code) => !getCryptoIcon(code).icon);
  // These two have no glyph in either table; a new currency without one fails here.
  expect(withoutSign).toEqual(['ethw', 'buidl']);
});

test.each([
  ['iconFont.ttf', CryptoIconsCustom],
  ['Crypto-Font.ttf', CryptoIcons],
])('scripts/fonts.mjs has drawn all signs into %s', (file, signs) => {
  // The copy gives the parser a buffer with exactly the file's bytes, while a Node buffer may be a
  // view into a larger one.
  const font = opentype.parse(Uint8Array.from(readFileSync(`src/assets/fonts/${file}`)).buffer);
  expect(Object.keys(signs).filter((code) => !font.hasChar(signs[code]))).toEqual([]);
});
