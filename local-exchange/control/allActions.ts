import type { Exchange } from '../Exchange.ts';
import type { ExchangeLoop } from '../ExchangeLoop.ts';
import { accountActions } from './accountActions.ts';
import { blockRfqActions } from './blockRfqActions.ts';
import { brokerActions } from './brokerActions.ts';
import { faultActions } from './faultActions.ts';
import { marketActions } from './marketActions.ts';
import { orderActions } from './orderActions.ts';
import { trafficActions } from './trafficActions.ts';
import { verificationActions } from './verificationActions.ts';
import { walletActions } from './walletActions.ts';

/**
 * Actions by which tests control the exchange. Each takes one record, so that the same names and parameters work over
 * HTTP: POST /control/setPrice with {"name": "btc_usd", "price": 90000}.
 */
export function allActions(exchange: Exchange, loop: ExchangeLoop) {
  return {
    ...marketActions(exchange, loop),
    ...faultActions(exchange, loop),
    ...trafficActions(exchange),
    ...accountActions(exchange),
    ...orderActions(exchange),
    ...walletActions(exchange),
    ...verificationActions(exchange),
    ...blockRfqActions(exchange),
    ...brokerActions(exchange),
  };
}

export type Control = ReturnType<typeof allActions>;
