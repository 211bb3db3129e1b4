/*
 * Renders an RFQ as rows of a shared leg table: the legs with their signed ratios, then the hedge
 * if there is one, then the total amount with the price. The price is turned into text once,
 * before rendering, and its absence also removes the price heading. The number of decimals is
 * worked out first, since both the text and the last row need it.
 */
import type { BlockRfqHedge, BlockRfqLeg } from '../../api-client/types/blockRfq';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { VStack } from '../../design-system/layout/VStack';
import { t } from '../../i18n/translate';
import {
  getInstrumentBasedFormattedValue,
  getPricedLeg,
  getStructureDecimals,
} from '../../model/block-rfq/getInstrumentBasedFormattedValue';
import { isRfqPrice } from '../../model/block-rfq/isRfqPrice';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { countDecimals } from '../../model/numbers/decimalArithmetic';
import { formatExact } from '../../model/numbers/formatNumber';
import { BlockTradeLegRow } from '../../trading/block-legs/BlockTradeLegRow';
import { BlockTradeLegsHeaderRow } from '../../trading/block-legs/BlockTradeLegsHeaderRow';

type Props = {
  /**
   * Instrument names serve as React keys, so an instrument may occur only once.
   */
  legs: readonly BlockRfqLeg[];
  amount: number;
  hedge?: BlockRfqHedge;
  /**
   * Shown only if `isRfqPrice` accepts it for these legs; otherwise the last row has just the
   * amount.
   */
  aggregatePrice?: number;
  /** For a price that is sent or was traded exactly as shown here */
  hasAllDecimals?: boolean;
  /** Puts a coin's logo before each name */
  currency?: string;
  /**
   * Affects only the row with amount and price, as does `withPriceColor`.
   */
  side?: 'bid' | 'ask';
  withPriceColor?: boolean;
};

/**
 * The sign comes from the direction alone, so the ratio is expected to be positive: a sell leg
 * with ratio 2 reads as -2.
 */
const writeRatio = ({ direction, ratio }: BlockRfqLeg) => `${direction === 'buy' ? '+' : '-'}${formatExact(ratio)}`;

/** The legs, hedge and amount of an RFQ, and its price once there is one. */
export function BlockRFQLegsTable({
  legs,
  amount,
  hedge,
  aggregatePrice,
  hasAllDecimals,
  currency,
  side,
  withPriceColor = true,
}: Props) {
  // The structure's decimals are the minimum. If they are 2 and the price is 0.0125,
  // `hasAllDecimals` raises the result to 4, so no digit of the price is rounded away; without the
  // flag it stays 2. A price with fewer decimals than the structure doesn't lower it.
  const decimals = Math.max(getStructureDecimals(legs), hasAllDecimals ? countDecimals(aggregatePrice) : 0);
  // The string pattern replaces the first non-breaking space only, turning it into a plain one.
  const price = isRfqPrice(legs, aggregatePrice)
    ? getInstrumentBasedFormattedValue({ legs, value: aggregatePrice, decimalPlaces: decimals }).replace('\u00a0', ' ')
    : undefined;
  // The hedge has headings of its own, because its columns hold an amount and a dollar price where
  // the legs have a ratio. The last row hides its name but still passes the first leg's
  // instrument, which is undefined if there are no legs.
  return (
    <VStack>
      <BlockTradeLegsHeaderRow col1Label={t('BlockRFQLegsTable.instrument')} col2Label={t('BlockRFQLegsTable.ratio')} />
      {legs.map((leg) => (
        <BlockTradeLegRow
          key={leg.instrument_name}
          currency={currency}
          direction={leg.direction}
          instrumentName={formatInstrumentName(leg.instrument_name)}
          col2Value={writeRatio(leg)}
        />
      ))}
      {hedge && (
        <>
          <BlockTradeLegsHeaderRow
            col1Label={t('BlockRFQLegsTable.hedge')}
            col2Label={t('BlockRFQLegsTable.amount')}
            col3Label={t('BlockRFQLegsTable.price')}
          />
          <BlockTradeLegRow
            currency={currency}
            direction={hedge.direction}
            instrumentName={hedge.instrument_name}
            col2Value={formatExact(hedge.amount)}
            col3Value={`$${formatExact(hedge.price)}`}
            quoteCurrency="USD"
          />
        </>
      )}
      <HorizontalDivider />
      <BlockTradeLegsHeaderRow col2Label={t('BlockRFQLegsTable.amount')} col3Label={price && 'Price'} />
      <BlockTradeLegRow
        hideInstrumentName
        instrumentName={legs[0]?.instrument_name}
        col2Value={formatExact(amount)}
        col3Value={price}
        col3Decimals={decimals}
        quoteCurrency={getPricedLeg(legs)?.quote_currency}
        side={side}
        withPriceColor={withPriceColor}
      />
    </VStack>
  );
}
