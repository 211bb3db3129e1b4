/*
 * Maps the key of each figure to the message ids of a title and a description. getInfoBlocks puts
 * these keys on its blocks, and InstrumentInfo looks up the pair when a block is pressed. Two
 * figures can share a title and differ in the description, as the premiums of single futures and
 * of spreads do.
 */
import type { MessageId } from '../../i18n/messages/en';

/**
 * Ids and not translated texts, so the table can be built once at load and t still uses the
 * language in force when a figure is pressed.
 */
type Texts = readonly [title: MessageId, description: MessageId];

/** The explanation for each block of the info tab. */
export const infoExplanations = {
  last: ['InstrumentInfo.lastPrice', 'InstrumentInfo.lastPrice.description'],
  index: ['InstrumentInfo.indexPrice', 'InstrumentInfo.indexPrice.description'],
  mark: ['InstrumentInfo.markPrice', 'InstrumentInfo.markPrice.description'],
  lowestPrice: ['InstrumentInfo.24hLow', 'InstrumentInfo.lowestPrice24h.description'],
  highestPrice: ['InstrumentInfo.24hHigh', 'InstrumentInfo.highestPrice24h.description'],
  volume: ['InstrumentInfo.24hVolume', 'InstrumentInfo.volume.description'],
  openInterest: ['InstrumentInfo.openInterest', 'InstrumentInfo.openInterest.description'],
  minSellPrice: ['InstrumentInfo.minSellPrice', 'InstrumentInfo.minSellPrice.description'],
  maxBuyPrice: ['InstrumentInfo.maxBuyPrice', 'InstrumentInfo.maxBuyPrice.description'],
  lambda: ['InstrumentInfo.lambda', 'InstrumentInfo.lambda.description'],
  currentFunding8h: ['InstrumentInfo.currentFunding8h', 'InstrumentInfo.currentFunding8h.description'],
  avgFunding8h: ['InstrumentInfo.avg8hFunding8h', 'InstrumentInfo.avgFunding8h.description'],
  deviation: ['InstrumentInfo.deviation', 'InstrumentInfo.deviation.description'],
  annPremium: ['InstrumentInfo.annPremium', 'InstrumentInfo.annPremium.description'],
  annPremiumOfSpread: ['InstrumentInfo.annPremium', 'InstrumentInfo.annPremiumFutureSpreads.description'],
  premium: ['InstrumentInfo.premiumPercentage', 'InstrumentInfo.premium.description'],
  premiumOfSpread: ['InstrumentInfo.premiumPercentage', 'InstrumentInfo.premiumFutureSpreads.description'],
  premiumUsd: ['InstrumentInfo.premiumUsd', 'InstrumentInfo.premiumUsd.description'],
} as const satisfies Record<string, Texts>;

/**
 * Follows the table: a new entry extends the type, and a block with a key that has no entry
 * doesn't compile. This needs "as const satisfies" above, since a plain annotation as
 * Record<string, Texts> would widen the keys to string.
 */
export type InfoKey = keyof typeof infoExplanations;
