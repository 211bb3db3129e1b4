/*
 * Maps a currency code to the picture behind its card, with the bundled images collected once in a
 * lookup table.
 */
import type { ImageSourcePropType } from 'react-native';
import ada from '../assets/walletCurrency/ada.png';
import bnb from '../assets/walletCurrency/bnb.png';
import btc from '../assets/walletCurrency/btc.png';
import doge from '../assets/walletCurrency/doge.png';
import eth from '../assets/walletCurrency/eth.png';
import ethw from '../assets/walletCurrency/ethw.png';
import eurr from '../assets/walletCurrency/eurr.png';
import ltc from '../assets/walletCurrency/ltc.png';
import matic from '../assets/walletCurrency/matic.png';
import paxg from '../assets/walletCurrency/paxg.png';
import sol from '../assets/walletCurrency/sol.png';
import steth from '../assets/walletCurrency/steth.png';
import trx from '../assets/walletCurrency/trx.png';
import usdc from '../assets/walletCurrency/usdc.png';
import usdt from '../assets/walletCurrency/usdt.png';
import usyc from '../assets/walletCurrency/usyc.png';
import xrp from '../assets/walletCurrency/xrp.png';

/**
 * The shorthand properties make the import names the keys, so an import must be named exactly like
 * the currency code in lower case: 'BTC' is looked up as 'btc'. A missing currency becomes '',
 * which has no entry and so ends at the LTC picture, as does BUIDL.
 */
const pictures = new Map<string, ImageSourcePropType>(
  Object.entries({
    ...{ ada, bnb, btc, doge, eth, ethw, eurr, ltc, matic },
    ...{ paxg, sol, steth, trx, usdc, usdt, usyc, xrp },
  }),
);

/** The background of a currency's card. Currencies without their own use that of LTC. */
export const getBackground = (currency?: string): ImageSourcePropType =>
  pictures.get(currency?.toLowerCase() ?? '') ?? ltc;
