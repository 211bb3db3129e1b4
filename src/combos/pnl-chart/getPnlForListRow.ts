import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import type { TickerRecord } from '../../api-client/types/instruments.ts';
import type { ComboLeg } from '../../model/combos/comboNames.ts';
import {
  type AnalyticsPosition,
  CurrencyType,
  calculatePositionsPnl,
  getExpiryTimestampFromInstrumentString,
  getInstrumentCurrency,
  getPositionType,
  ImpliedVolatilityType,
  marketDataOf,
} from '../../risk';
import { getPriceDomain } from './getPriceDomain';

/** A leg as if it was bought, or sold, at its present mark price. */
const toPosition = ({ instrument_name: name, amount }: ComboLeg, { mark_price }: TickerRecord): AnalyticsPosition => ({
  instrument: name,
  amount,
  averagePrice: mark_price,
  positionType: getPositionType(name),
  expiryTimestamp: getExpiryTimestampFromInstrumentString(name),
  isReal: false,
  currency: getInstrumentCurrency(name),
  uuid: name,
});

/**
 * What one unit of a combo gains until its expiry, over prices of the index. Where its legs expire one after another,
 * that is the first expiry, at which the others still have the volatility of today.
 */
export async function getPnlForListRow(legs: readonly ComboLeg[], client: Pick<ZolvantClient, 'getTicker'>) {
  const tickers: TickerRecord[] = [];
  const positions: AnalyticsPosition[] = [];
  for (const leg of legs) {
    const ticker = await client.getTicker({ instrument_name: leg.instrument_name });
    tickers.push(ticker);
    positions.push(toPosition(leg, ticker));
  }
  const domain = getPriceDomain(tickers.at(-1)?.index_price ?? Number.NaN, positions);
  const expiries = positions.map(({ expiryTimestamp }) => expiryTimestamp);
  const firstExpiry = Math.min(...expiries);
  const { todayLine, expireLine } = calculatePositionsPnl(
    domain,
    positions,
    Object.fromEntries(tickers.map((ticker) => [ticker.instrument_name, marketDataOf(ticker)])),
    CurrencyType.CRYPTO,
    ImpliedVolatilityType.STICKY_STRIKE,
    firstExpiry,
    false,
    1,
  );
  return { domain, pnl: firstExpiry === Math.max(...expiries) ? expireLine : todayLine };
}
