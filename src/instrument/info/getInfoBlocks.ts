/*
 * Decides which figures an instrument shows, and returns them as rows of plain data for
 * InstrumentInfo to render. The instrument's flags and currencies choose the figures and their
 * units, and the ticker supplies the values. Several helpers return lists, so a figure that
 * doesn't apply is just an empty list when the rows are put together. Each block carries the key
 * of its explanation, which the caller looks up when the block is pressed.
 */
import type { TickerRecord } from '../../api-client/types/instruments';
import { t } from '../../i18n/translate';
import type { ExtendedInstrumentRecord } from '../../model/instruments/ZolvantTypes';
import { getAmountInContracts, isAmountInContracts } from '../../model/numbers/contracts';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { countDecimals } from '../../model/numbers/decimalArithmetic';
import { formatEquity } from '../../model/numbers/formatEquity';
import { formatSigned, formatWithFixedDigits } from '../../model/numbers/formatNumber';
import { getLambda } from '../../model/premiums/getLambda';
import { getDeviation } from '../../model/premiums/premiums';
import type { InstrumentInfoBlockProps } from './InstrumentInfoBlock';
import type { InfoKey } from './infoExplanations';

/**
 * The press handler is left to the caller, which creates it from the explanation key.
 */
export type InfoBlock = Omit<InstrumentInfoBlockProps, 'onPress'> & { explanation: InfoKey };

/** Empty while the instrument hasn't loaded. */
type Instrument = Partial<ExtendedInstrumentRecord>;

/** Abbreviated as in the market lists, where 0 also shows as "-". */
const formatVolume = (value: number | undefined) => (value ? formatEquity(value) : null);

/**
 * The dot asks for one more character after "USD": "USDC" matches, whereas "USD", "BTC" and a
 * missing currency don't.
 */
const isDollarCoin = (currency = '') => /^USD./.test(currency);

/**
 * The order of the cases matters. Options counted in contracts must be caught before the other
 * options, and what is left is shown in dollars, with a second block in coins for spot pairs.
 */
function volumeBlocks(instrument: Instrument, { instrument_name: name, stats }: TickerRecord): InfoBlock[] {
  const { isOption, isSpot, quote_currency: quote, base_currency: base } = instrument;
  const volume = { label: t('InstrumentInfo.24hVolume'), explanation: 'volume' } as const;
  // Without stats the block stays in its place and reads "-".
  if (!stats) return [{ ...volume, value: undefined }];
  if (isAmountInContracts({ instrument: name }) && isOption) {
    const contracts = getAmountInContracts(name, stats.volume);
    // Takes as many decimals as the contract size has, and a missing size counts as 1. There is no
    // unit, since the figure counts contracts and not coins.
    return [{ ...volume, value: formatSigned(contracts, countDecimals(instrument.contract_size ?? 1)) }];
  }
  if (isOption) {
    return [{ ...volume, value: stats.volume, decimals: getDecimalsAndSteps(name).sizeDecimals, unit: quote }];
  }
  // The amount is volume_usd in any case; only the sign differs. ETH_USDC shows the sign of USDC,
  // while ETH_BTC, whose quote currency is no dollar coin, falls back to "USD".
  const inDollars = {
    ...volume,
    value: formatVolume(stats.volume_usd),
    unit: isDollarCoin(quote) ? quote : 'USD',
  };
  if (!isSpot) return [inDollars];
  // Shares the explanation with the dollar block but needs a label of its own, because labels
  // serve as React keys within a row.
  const inCoins = { ...volume, label: t('InstrumentInfo.24hVolumeCoin'), value: stats.volume, unit: base };
  return [inDollars, { ...inCoins, containerStyle: { maxWidth: 160 } }];
}

function openInterestBlocks(instrument: Instrument, ticker: TickerRecord): InfoBlock[] {
  const { isSpot, isFutureCombo, isFuture, isLinear, base_currency: base, quote_currency: quote } = instrument;
  // Leaves the volume alone in its row.
  if (isSpot || isFutureCombo) return [];
  // Linear futures count their open interest in the base coin, and the label says so. Linear
  // options use the same unit without this addition.
  const coin = isFuture && isLinear ? ` (${t('InstrumentInfo.coin')})` : '';
  return [
    {
      label: `${t('InstrumentInfo.openInterest')}${coin}`,
      value: formatVolume(ticker.open_interest),
      unit: isLinear ? base : quote,
      explanation: 'openInterest',
    },
  ];
}

/**
 * Returns a finished text, so the block formats nothing further: at most three digits are asked
 * for, without trailing zeros, then an "x". The underlying price is passed for linear instruments
 * only, and a missing tick size counts as 0.
 */
function lambdaOf({ isLinear, tick_size = 0 }: Instrument, ticker: TickerRecord): string {
  const lambda = getLambda({
    delta: ticker.greeks?.delta,
    markPrice: ticker.mark_price,
    underlyingPrice: isLinear ? ticker.underlying_price : undefined,
    tickSize: tick_size,
  });
  return lambda === null ? '-' : `${formatWithFixedDigits(lambda, 3, { trailingZeros: false })}x`;
}

/**
 * Perpetuals get two funding rates and ZIVX futures their deviation from the index; other
 * instruments get an empty list, which getInfoBlocks filters out.
 */
function ratesOf({ isPerpetual, isZivx }: Instrument, ticker: TickerRecord): InfoBlock[] {
  const rate = { unit: '%', isSigned: true };
  // A share of 0.0001 becomes 0.01 percent. Both 0 and undefined pass through unchanged, so a rate
  // of 0 is still a number while an unknown one reads "-".
  const toPercent = (share: number | undefined) => share && share * 100;
  if (isPerpetual) {
    return [
      {
        ...rate,
        label: t('InstrumentInfo.currentFunding8h'),
        value: toPercent(ticker.current_funding),
        decimals: 3,
        explanation: 'currentFunding8h',
      },
      {
        ...rate,
        label: t('InstrumentInfo.avg8hFunding8h'),
        value: toPercent(ticker.funding_8h),
        decimals: 3,
        explanation: 'avgFunding8h',
      },
    ];
  }
  if (!isZivx) return [];
  const deviation = getDeviation(ticker.best_ask_price, ticker.best_bid_price, ticker.index_price);
  // The deviation arrives as a text that may have thousands separators. "1,234.5" has to lose its
  // comma, or Number would give NaN. It must be a number again because the block colours only
  // numbers by their sign.
  const value = deviation === null ? null : Number(deviation.replaceAll(',', ''));
  return [{ ...rate, label: t('InstrumentInfo.deviation'), value, decimals: 1, explanation: 'deviation' }];
}

/** The figures that an instrument of this kind has, in rows from top to bottom. */
export function getInfoBlocks(instrument: Instrument, ticker: TickerRecord): InfoBlock[][] {
  const { isOption, isOptionCombo, isFutureCombo, isLinear, quote_currency: unit } = instrument;
  const { stats } = ticker;
  // With the usual five digits, most prices of a cheap coin would look the same
  const { priceDecimals } = getDecimalsAndSteps(ticker.instrument_name);
  // Six price decimals are passed on as 6, whereas two become undefined and leave Numbergraphy to
  // its default.
  const decimals = priceDecimals > 4 ? priceDecimals : undefined;
  // Builds a block in the quote currency. A missing value is passed on as it is, for the block to
  // show as "-".
  const price = (label: string, value: number | null | undefined, explanation: InfoKey): InfoBlock => ({
    label,
    value,
    unit,
    decimals,
    explanation,
  });
  // Options that settle in a coin are priced in that coin, but their index is in dollars
  const index = price(t('InstrumentInfo.indexPrice'), ticker.index_price, 'index');
  const isIndexInDollars = (isOption || isOptionCombo) && !isLinear;

  // A futures spread has no index here, so its first row is one block shorter. Lambda joins the
  // price limits for options only.
  const rows: InfoBlock[][] = [
    [
      price(t('InstrumentInfo.lastPrice'), ticker.last_price, 'last'),
      ...(isFutureCombo ? [] : [isIndexInDollars ? { ...index, unit: 'USD' } : index]),
      price(t('InstrumentInfo.markPrice'), ticker.mark_price, 'mark'),
    ],
    [
      price(t('InstrumentInfo.24hLow'), stats?.low, 'lowestPrice'),
      price(t('InstrumentInfo.24hHigh'), stats?.high, 'highestPrice'),
    ],
    [...volumeBlocks(instrument, ticker), ...openInterestBlocks(instrument, ticker)],
    [
      price(t('InstrumentInfo.minSellPrice'), ticker.min_price, 'minSellPrice'),
      price(t('InstrumentInfo.maxBuyPrice'), ticker.max_price, 'maxBuyPrice'),
      ...(isOption
        ? [{ label: t('InstrumentInfo.lambda'), value: lambdaOf(instrument, ticker), explanation: 'lambda' } as const]
        : []),
    ],
    ratesOf(instrument, ticker),
  ];
  // Without this an empty row would add a gap to the stack, and it would have no first label for
  // InstrumentInfo to use as its key.
  return rows.filter((row) => row.length > 0);
}
