/*
 * Finds the picture behind a currency's card by its code in upper or lower case.
 */
import type { ImageSourcePropType } from 'react-native';
import bnb from '../../assets/accountSummary/bnb.png';
import btc from '../../assets/accountSummary/btc.png';
import eth from '../../assets/accountSummary/eth.png';
import ethw from '../../assets/accountSummary/ethw.png';
import matic from '../../assets/accountSummary/matic.png';
import paxg from '../../assets/accountSummary/paxg.png';
import sol from '../../assets/accountSummary/sol.png';
import steth from '../../assets/accountSummary/steth.png';
import usdc from '../../assets/accountSummary/usdc.png';
import usdt from '../../assets/accountSummary/usdt.png';
import usyc from '../../assets/accountSummary/usyc.png';
import xrp from '../../assets/accountSummary/xrp.png';

/**
 * The import names become the keys, so a new picture must be imported under the currency's code in
 * lower case. A Map holds just these entries, whereas a plain object would also answer to
 * inherited names such as "constructor".
 */
const pictures = new Map<string, ImageSourcePropType>(
  Object.entries({ btc, eth, ethw, sol, usdc, usdt, xrp, matic, steth, paxg, usyc, bnb }),
);

/** The background of a currency's card; undefined for currencies without one. */
export const getBackground = (currency?: string): ImageSourcePropType | undefined =>
  pictures.get(currency?.toLowerCase() ?? '');
