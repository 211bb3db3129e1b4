import type { BlockRfqBuilderLeg } from '../../model/block-rfq/builderRecords';
import { type BlockRfqInstrumentTree, getExpiries, getSpotBaseCurrencies } from '../../model/block-rfq/instrumentTree';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getLegName } from './BuilderState';

/** Drops the price of a changed leg, and any choices for which no instrument is listed. */
export function getValidLeg({
  instruments,
  ...changed
}: BlockRfqBuilderLeg & { instruments: BlockRfqInstrumentTree }): BlockRfqBuilderLeg {
  const { price, ...rest } = changed;
  // A leg that was a future or a spot pair has no option type yet
  const leg = rest.productType === 'options' ? { ...rest, optionType: rest.optionType ?? 'call' } : rest;
  if (leg.productType === 'spot') {
    const isListed = getSpotBaseCurrencies({ instruments, ...leg }).includes(leg.baseCurrency ?? '');
    return isListed ? leg : { ...leg, baseCurrency: undefined };
  }
  const hasExpiry = getExpiries({ instruments, ...leg }).includes(leg.expiry ?? '');
  if (!hasExpiry) return { ...leg, expiry: undefined, strike: undefined };
  const hasStrike = leg.productType !== 'options' || ZolvantTypes.isActiveInstrument(getLegName(leg));
  return hasStrike ? leg : { ...leg, strike: undefined };
}
