import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import type { TickerRecord } from '../../api-client/types/instruments';
import type { ComboLeg } from '../../model/combos/comboNames';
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

/** A leg as a position that was opened at the current mark price. */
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
 * The profit of one unit of a combo at expiry, for a range of index prices. If its legs have different expiries, the
 * first one counts: the other legs are valued at that time with today's volatility.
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
