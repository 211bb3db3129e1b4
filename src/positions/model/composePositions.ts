/*
 * Combines each stored position with the latest ticker of its instrument and derives size, profit,
 * return, delta and liquidation price from the two. The formulas depend on whether the position is
 * a future or an option, and whether it is linear or inverse. The record's own figures stay in use
 * where the change since then matters, as in floating profit and funding. The inputs aren't
 * modified, and `dataPath` stays empty until the tree is built.
 */
import type { InstrumentRecord } from '../../api-client/types/instruments';
import type { PositionRecord } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getAmountInContracts } from '../../model/numbers/contracts';
import type { ComposedPosition } from '../ComposedPosition';
import { type ExpirationTicks, isInSettlementWindow } from '../isInSettlementWindow';
import type { LiveTickerEntry } from './liveTickerEntry';

export type PositionInputs = {
  positions: readonly PositionRecord[];
  /** By instrument name. */
  tickersData: Readonly<Record<string, LiveTickerEntry>>;
  /** By index name. */
  expirationTicksData: Readonly<Record<string, ExpirationTicks>>;
  instruments: Readonly<Record<string, Pick<InstrumentRecord, 'expiration_timestamp'>>>;
  /** By index name: the liquidation price as a multiple of the mark price. */
  estimatedLiquidationRatioMap: Readonly<Record<string, number>>;
};

/** In ms: `interest_value` is for eight hours. */
const FUNDING_PERIOD = 8 * 60 * 60 * 1000;

const isLinear = (name: string) => ZolvantTypes.isLinearInstrument(name);
const isOption = (name: string) => ZolvantTypes.isOptionInstrument(name);

/** The size of a linear future in coins, which `size` may not be in. */
const coinsOf = ({ size, size_currency = size }: PositionRecord) => size_currency;

/**
 * Only linear futures are converted. A linear option keeps `size`, from which its contracts are
 * counted as well.
 */
export const getAmount = (position: PositionRecord): number =>
  position.kind === 'future' && isLinear(position.instrument_name) ? coinsOf(position) : position.size;

export function getSizeCrypto(position: PositionRecord): number {
  const { instrument_name: name, kind, size, mark_price } = position;
  // Without this, a mark price of 0 would make an inverse future infinitely large.
  if (!size || !mark_price) return 0;
  // 100,000 dollars of an inverse future at 50,000 are 2 coins, and 2 coins of a linear one are
  // worth 100,000.
  if (kind === 'future') return isLinear(name) ? coinsOf(position) * mark_price : size / mark_price;
  return kind === 'option' && isLinear(name) ? size * mark_price : 0;
}

/** The profit in the settlement currency when the price moves from `from` to `to`. */
function getProfit(position: PositionRecord, from: number, to: number): number {
  const { instrument_name: name, kind, size } = position;
  // A short option has a negative size, so a fall in price counts as profit: -2 × (0.05 - 0.1) =
  // 0.1.
  if (kind !== 'future') return size * (to - from);
  // An inverse contract is sized in US dollars and settles in coins
  return isLinear(name) ? coinsOf(position) * (to - from) : size / from - size / to;
}

function getRealizedFunding(position: PositionRecord, interestNow = 0): number | undefined {
  const { instrument_name: name, size, interest_value: interestThen, realized_funding = 0 } = position;
  if (!ZolvantTypes.isPerpetualInstrument(name)) return undefined;
  // The change needs both values, so the recorded funding stands if either is missing or 0.
  if (!interestThen || !interestNow) return realized_funding;
  return (
    realized_funding + ((isLinear(name) ? coinsOf(position) : size) * (interestThen - interestNow)) / FUNDING_PERIOD
  );
}

function getReturn({ kind, direction, average_price, mark_price, initial_margin }: PositionRecord, profit: number) {
  const ofOption = ((mark_price - average_price) / average_price) * (direction === 'sell' ? -1 : 1);
  const share = kind === 'future' ? profit / initial_margin : ofOption;
  // A margin or average price of 0 makes the share infinite or NaN, and the return is then
  // undefined.
  const isKnown = (kind === 'future' || kind === 'option') && Number.isFinite(share);
  return isKnown ? share * 100 : undefined;
}

function getIndexName(name: string): string {
  // `BTC-27DEC24` gives `btc_usd`, and `SOL_USDC-PERPETUAL` gives `sol_usdc`.
  const parts = ZolvantTypes.splitInstrument(name);
  return (parts?.currencyPair ?? `${parts?.currency}_usd`).toLowerCase();
}

/** The positions at their latest prices, in the given order. Before the first ticker they keep the exchange's figures. */
export function composePositions(inputs: PositionInputs): ComposedPosition[] {
  return inputs.positions.map((position) => composePosition(position, inputs));
}

function composePosition(stored: PositionRecord, inputs: PositionInputs): ComposedPosition {
  const { instrument_name: name, kind, size, average_price, average_price_usd } = stored;
  const entry = inputs.tickersData[name];
  // Both prices come from the same source. With no ticker they equal the record's, so nothing is
  // added to the floating profit below.
  const { mark_price, index_price } = entry ?? stored;
  const position = { ...stored, mark_price, index_price };
  const isFuture = kind === 'future';
  const isInverseOption = kind === 'option' && !isLinear(name);

  const indexName = getIndexName(name);
  const ticks = inputs.expirationTicksData[indexName];
  // An instrument that isn't in the map counts as never expiring.
  const expiresAt = inputs.instruments[name]?.expiration_timestamp ?? Number.POSITIVE_INFINITY;
  const isSettling = isInSettlementWindow(expiresAt, ticks);
  // Each tick of the estimation fixes a part of the settlement price, and so reduces the exposure
  const exposure = isSettling ? (ticks?.left_ticks ?? 0) / (ticks?.total_ticks || 1) : 1;

  const size_crypto = getSizeCrypto(position);
  const profit = getProfit(position, average_price, mark_price);
  const ratio = inputs.estimatedLiquidationRatioMap[indexName];
  // A ratio of 0 is kept and gives a price of 0, while a negative price is dropped in the result
  // below.
  const liquidationPrice = isFuture && ratio !== undefined ? mark_price * ratio : undefined;

  let delta = entry?.delta ?? stored.delta;
  // The coins of a linear future are its delta, even during settlement. The delta of an inverse
  // future is replaced only then, by the part of its size in coins that is still exposed: 2 × 0.25
  // = 0.5.
  if (isFuture && isLinear(name)) delta = coinsOf(position);
  else if (isFuture && isSettling) delta = size_crypto * exposure;

  // The spread comes first, so that the fields after it replace the record's. For an inverse
  // option, `net_delta` takes off the option's own value in coins, as far as it is still exposed:
  // 0.9 - 1 × 0.2 × 0.25 = 0.85.
  return {
    ...position,
    realized_funding: getRealizedFunding(stored, entry?.interest_value),
    estimated_liquidation_price: liquidationPrice !== undefined && liquidationPrice >= 0 ? liquidationPrice : undefined,
    amount: getAmount(position),
    contracts:
      isOption(name) && isLinear(name) && ZolvantTypes.getInstrumentData(name)
        ? getAmountInContracts(name, size)
        : undefined,
    size_crypto,
    floating_profit_loss: stored.floating_profit_loss + getProfit(stored, stored.mark_price, mark_price),
    total_profit_loss: profit,
    total_profit_loss_usd:
      isInverseOption && typeof average_price_usd === 'number'
        ? size * (mark_price * index_price - average_price_usd)
        : undefined,
    return_on_investment: getReturn(position, profit),
    delta,
    net_delta: isInverseOption ? delta - size * mark_price * exposure : delta,
    gamma: entry?.gamma ?? stored.gamma,
    theta: entry?.theta ?? stored.theta,
    vega: entry?.vega ?? stored.vega,
    rho: entry?.rho,
    underlying_price: entry?.underlying_price,
    dataPath: [],
  };
}
