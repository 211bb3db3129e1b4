import type { CoinLogo } from '../model/currencies/coinLogos';
import { ADA } from './ADA';
import { ALGO } from './ALGO';
import { AVAX } from './AVAX';
import { BCH } from './BCH';
import { BNB } from './BNB';
import { BTC } from './BTC';
import { BUIDL } from './BUIDL';
import { DOGE } from './DOGE';
import { DOT } from './DOT';
import { ETH } from './ETH';
import { ETHW } from './ETHW';
import { EURR } from './EURR';
import { fixed, type IconEntry, tinted } from './iconEntry';
import { LINK } from './LINK';
import { LTC } from './LTC';
import { MATIC } from './MATIC';
import { NEAR } from './NEAR';
import { OptionBTC } from './OptionBTC';
import { OptionETH } from './OptionETH';
import { OptionUSD } from './OptionUSD';
import { Paxg } from './Paxg';
import { SHIB } from './SHIB';
import { SOL } from './SOL';
import { STETH } from './STETH';
import { TRUMP } from './TRUMP';
import { TRX } from './TRX';
import { UNI } from './UNI';
import { USD } from './USD';
import { USDC } from './USDC';
import { USDE } from './USDE';
import { USDT } from './USDT';
import { USYC } from './USYC';
import { XRP } from './XRP';
import { ZIVX } from './ZIVX';

/** Logos of coins and options. A coin's key is its code in lower case. */
export const currencyIconMap = {
  btc: fixed(() => BTC, '0 0 24 24'),
  optionBTC: tinted(() => OptionBTC, '0 0 16 22'),
  optionUSD: fixed(() => OptionUSD, '0 0 14 12'),
  bnb: fixed(() => BNB, '0 0 24 24'),
  eth: fixed(() => ETH, '0 0 24 24'),
  optionETH: tinted(() => OptionETH, '0 0 14 21'),
  sol: fixed(() => SOL, '0 0 24 24'),
  usdc: fixed(() => USDC, '0 0 24 24'),
  usdt: fixed(() => USDT, '0 0 24 24'),
  doge: fixed(() => DOGE, '0 0 24 24'),
  avax: fixed(() => AVAX, '0 0 24 24'),
  algo: fixed(() => ALGO, '0 0 24 24'),
  ltc: fixed(() => LTC, '0 0 24 24'),
  ada: fixed(() => ADA, '0 0 24 24'),
  shib: fixed(() => SHIB, '0 0 24 24'),
  matic: fixed(() => MATIC, '0 0 24 24'),
  trx: fixed(() => TRX, '0 0 24 24'),
  link: fixed(() => LINK, '0 0 24 24'),
  bch: fixed(() => BCH, '0 0 24 24'),
  dot: fixed(() => DOT, '0 0 24 24'),
  uni: fixed(() => UNI, '0 0 24 24'),
  near: fixed(() => NEAR, '0 0 24 24'),
  xrp: fixed(() => XRP, '0 0 24 24'),
  zivx: fixed(() => ZIVX, '0 0 84 84'),
  ethw: fixed(() => ETHW, '0 0 84 84'),
  eurr: fixed(() => EURR, '0 0 84 84'),
  steth: fixed(() => STETH, '0 0 84 84'),
  usyc: fixed(() => USYC, '0 0 84 84'),
  paxg: fixed(() => Paxg, '0 0 84 84'),
  trump: fixed(() => TRUMP, '0 0 84 84'),
  usde: fixed(() => USDE, '0 0 84 84'),
  buidl: fixed(() => BUIDL, '0 0 84 84'),
  usd: fixed(() => USD, '0 0 24 24'),
} satisfies Record<CoinLogo | 'optionBTC' | 'optionETH' | 'optionUSD', IconEntry>;
