import { useCallback, useMemo } from 'react';
import type { BlockRfqHedgeSpecification } from '../../model/block-rfq/builderRecords';
import { calculateFeeDiscount } from '../../model/block-rfq/calculateFeeDiscount';
import type { BlockRfqHedgeValues } from '../../model/block-rfq/hedgeValues';
import { useCalculateHedgeValues } from '../live/useCalculateHedgeValues';
import { useBlockRfqBuilderContext } from './BlockRfqBuilderProvider';

/** The hedge of the RFQ: computed to offset the delta in "auto" mode, the user's own in "custom" mode. */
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

  // A draft keeps an automatic hedge even while there is no delta to hedge, or no price
  const draftHedge = useMemo((): BlockRfqHedgeSpecification | undefined => {
    if (hedgeSpecification || hedgeMode === 'custom' || !hedgeLeg?.expiry) return hedgeSpecification;
    const { expiry, currencyPair } = hedgeLeg;
    const side = direction ?? hedgeLeg.direction;
    return { instrument_name: hedgeLegInstrumentName, direction: side, amount: 1, price: 1, expiry, currencyPair };
  }, [hedgeSpecification, hedgeLeg, hedgeMode, hedgeLegInstrumentName, direction]);

  /** Copies the computed values, so that the user's edits start from them. */
  const setHedgeModeToCustom = useCallback(() => {
    if (hedgeMode === 'custom') return;
    onHedgePriceChange(computed.price);
    onHedgeAmountChange(computed.amount);
    if (computed.direction) onHedgeDirectionChange(computed.direction);
    setHedgeMode('custom');
  }, [computed, hedgeMode, onHedgeAmountChange, onHedgeDirectionChange, onHedgePriceChange, setHedgeMode]);

  return {
    /** For the card: undefined values are unknown yet; an amount of 0 means that there is no delta to hedge. */
    current,
    amount: formattedHedgeLeg?.amount,
    direction: formattedHedgeLeg?.direction,
    price: formattedHedgeLeg?.price,
    formattedHedgeLeg,
    /** For the next screens. */
    hedgeSpecification,
    /** For drafts. */
    draftHedge,
    /** A hedge was added, but isn't computed or filled in yet. Without a delta to hedge, it isn't needed. */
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
