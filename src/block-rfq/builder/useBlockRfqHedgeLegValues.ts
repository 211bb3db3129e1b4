import { useCallback, useMemo } from 'react';
import type { BlockRfqHedgeSpecification } from '../../model/block-rfq/builderRecords';
import { calculateFeeDiscount } from '../../model/block-rfq/calculateFeeDiscount';
import type { BlockRfqHedgeValues } from '../../model/block-rfq/hedgeValues';
import { useCalculateHedgeValues } from '../live/useCalculateHedgeValues';
import { useBlockRfqBuilderContext } from './BlockRfqBuilderProvider';

/** The hedge that the RFQ carries: in "auto" the one that covers the delta, in "custom" the user's. */
export function useBlockRfqHedgeLegValues() {
  const builder = useBlockRfqBuilderContext();
  const { validLegs, hedgeLeg, hedgeMode, hedgeLegInstrumentName } = builder;
  const { setHedgeMode, onHedgeAmountChange, onHedgePriceChange, onHedgeDirectionChange } = builder;
  const computed = useCalculateHedgeValues({ legs: validLegs, hedgeLegInstrumentName });
  const { priceRange, indexPrice, deltaForHedgedLegs } = computed;
  const current: Pick<BlockRfqHedgeValues, 'amount' | 'direction' | 'price'> =
    (hedgeMode === 'auto' ? computed : hedgeLeg) ?? {};
  const { amount, direction, price } = current;

  const formattedHedgeLeg = useMemo(
    () =>
      hedgeLeg && amount && price && direction
        ? { instrument_name: hedgeLegInstrumentName, amount, direction, price }
        : undefined,
    [hedgeLeg, hedgeLegInstrumentName, amount, direction, price],
  );

  const hedgeSpecification = useMemo((): BlockRfqHedgeSpecification | undefined => {
    const { expiry, currencyPair } = hedgeLeg ?? {};
    return formattedHedgeLeg && expiry && currencyPair ? { ...formattedHedgeLeg, expiry, currencyPair } : undefined;
  }, [hedgeLeg, formattedHedgeLeg]);

  // An automatic hedge belongs to the draft even while there is nothing to cover, or no price
  const draftHedge = useMemo((): BlockRfqHedgeSpecification | undefined => {
    if (hedgeSpecification || hedgeMode === 'custom' || !hedgeLeg?.expiry) return hedgeSpecification;
    const { expiry, currencyPair } = hedgeLeg;
    const side = direction ?? hedgeLeg.direction;
    return { instrument_name: hedgeLegInstrumentName, direction: side, amount: 1, price: 1, expiry, currencyPair };
  }, [hedgeSpecification, hedgeLeg, hedgeMode, hedgeLegInstrumentName, direction]);

  /** The user goes on from the computed values. */
  const setHedgeModeToCustom = useCallback(() => {
    if (hedgeMode === 'custom') return;
    onHedgePriceChange(computed.price);
    onHedgeAmountChange(computed.amount);
    if (computed.direction) onHedgeDirectionChange(computed.direction);
    setHedgeMode('custom');
  }, [computed, hedgeMode, onHedgeAmountChange, onHedgeDirectionChange, onHedgePriceChange, setHedgeMode]);

  return {
    /** What the card shows, as far as it is known; 0 for nothing to cover. */
    current,
    amount: formattedHedgeLeg?.amount,
    direction: formattedHedgeLeg?.direction,
    price: formattedHedgeLeg?.price,
    formattedHedgeLeg,
    /** For the screens that follow. */
    hedgeSpecification,
    /** For drafts. */
    draftHedge,
    /** A hedge was added, but is not known yet or not filled in. One that has nothing to cover is left out instead. */
    isHedgeIncomplete: !!hedgeLeg && !formattedHedgeLeg && !(hedgeMode === 'auto' && amount === 0),
    feeDiscount: calculateFeeDiscount({
      instrumentNames: validLegs.map(({ instrument_name }) => instrument_name),
      hedgeAmount: formattedHedgeLeg?.amount,
      hedgeDirection: formattedHedgeLeg?.direction,
      hedgeLegInstrumentName,
      hedgeIndexPrice: indexPrice,
      delta: deltaForHedgedLegs,
    }),
    priceRange,
    setHedgeModeToCustom,
  };
}
