/*
 * Turns the instrument names of an existing strategy into the separate fields that the builder
 * edits. Legs and hedge are parsed by the same helper, and isActiveInstrument decides both which
 * choices are dropped and whether getAreLegsExpired reports an expiry, so the two agree.
 */
import { shortUniqueID } from '../../api-client/connection/shortUniqueID';
import type {
  BlockRfqBuilderLeg,
  BlockRfqHedgeLeg,
  BlockRfqInitialStrategy,
  BlockRfqProductType,
} from '../../model/block-rfq/builderRecords';
import { getExpiryCode, getRfqCurrency } from '../../model/block-rfq/instrumentNames';
import { parseStrike } from '../../model/instruments/strikes';
import { type InstrumentNameParts, ZolvantTypes } from '../../model/instruments/ZolvantTypes';

/**
 * A name that can't be parsed counts as an option.
 */
function productTypeOf(parts: InstrumentNameParts | null): BlockRfqProductType {
  if (parts?.isSpot) return 'spot';
  return parts?.isFuture ? 'futures' : 'options';
}

/** The legs to edit. An expired leg loses its expiry, strike and price. */
export function getMainStructureLegs(legs: BlockRfqInitialStrategy['legs']): BlockRfqBuilderLeg[] {
  return legs.map(({ instrument, direction, amount, price }) => {
    const parts = ZolvantTypes.splitInstrument(instrument);
    // Inverse futures and coin-settled options get no base currency; elsewhere in the builder its
    // absence marks a future as inverse.
    const hasBase = parts?.isSpot || parts?.isLinear;
    // For an expired instrument the last spread adds nothing: BTC-3JAN20-60000-C with an amount of
    // 30 stays a call with that amount, but without expiry, strike or price.
    return {
      id: shortUniqueID(),
      productType: productTypeOf(parts),
      currency: getRfqCurrency(instrument),
      baseCurrency: hasBase ? parts.base_currency : undefined,
      optionType: parts?.option_type,
      direction,
      amount,
      ...(ZolvantTypes.isActiveInstrument(instrument) && {
        expiry: getExpiryCode(instrument) || undefined,
        strike: parts?.strike ? parseStrike(parts.strike) : undefined,
        price,
      }),
    };
  });
}

/** The hedge to edit; an expired one becomes the perpetual. */
export function getHedgeLeg({ hedgeLeg }: Partial<BlockRfqInitialStrategy> = {}): BlockRfqHedgeLeg | undefined {
  const parts = ZolvantTypes.splitInstrument(hedgeLeg?.instrument);
  if (!hedgeLeg || !parts?.base_currency || !parts.expiration) return undefined;
  const { instrument, direction, amount, price } = hedgeLeg;
  // A linear BTC future gives the pair BTC-USDC, an inverse one just BTC. Amount and price carry
  // over even if the expiry is replaced.
  return {
    currencyPair: parts.isLinear ? `${parts.base_currency}-${parts.quote_currency}` : parts.base_currency,
    expiry: ZolvantTypes.isActiveInstrument(instrument) ? getExpiryCode(instrument) : 'PERPETUAL',
    direction,
    amount,
    price,
  };
}

/** Whether a leg or the hedge has expired, so that the user has to choose it again. */
export function getAreLegsExpired({ legs = [], hedgeLeg }: Partial<BlockRfqInitialStrategy> = {}): boolean {
  // Without legs and hedge the result is false.
  return [...legs, ...(hedgeLeg ? [hedgeLeg] : [])].some(
    ({ instrument }) => !ZolvantTypes.isActiveInstrument(instrument),
  );
}
