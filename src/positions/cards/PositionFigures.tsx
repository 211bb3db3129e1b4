/*
 * Lays out a position's figures as lines of a label and one or more numbers. The name's parts
 * decide the units, the decimals and which lines appear, while the position supplies the values.
 * Options get their mark price and greeks; all others get the mark price beside the estimated
 * liquidation price. Nothing is calculated here, so missing figures are passed on as they are.
 */
import type { ReactNode } from 'react';
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { usePositiveNegativeColorForNumber } from '../../design-system/numbers/usePositiveNegativeColorForNumber';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getCurrencyIconName } from '../../model/currencies/coinLogos';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import type { InstrumentNameParts } from '../../model/instruments/ZolvantTypes';
import { isAmountInContracts } from '../../model/numbers/contracts';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { getGreekDecimals } from '../../model/options/getGreekDecimals';
import { CardLine } from '../../trading/cards/CardLine';
import type { ComposedPosition } from '../ComposedPosition';
import { PnlValue } from './PnlValue';

/**
 * `parts` must come from the name of the same position, or the figures would get the units and
 * decimals of another instrument.
 */
type PositionFiguresProps = { position: ComposedPosition; parts: InstrumentNameParts };

/** The figures on the card of a position. */
export function PositionFigures({ position, parts }: PositionFiguresProps) {
  const { instrument_name: instrument, amount, average_price, mark_price, estimated_liquidation_price } = position;
  // Prices and sizes have separate units and decimals, so the two sets must not be mixed.
  const { priceDecimals, priceUnit, sizeDecimals, sizeUnit } = getPriceAndSizeInfo(parts);
  // Shared by all price lines. `as const` keeps the variant a literal type; as a plain string it
  // wouldn't fit the property's type.
  const inPrice = { variant: 'helperTextBold', decimals: priceDecimals, unit: priceUnit } as const;
  // The size is in contracts where the instrument is counted so, and otherwise the amount. Its
  // colour comes from `amount` in both cases, as that is negative for a short position: an amount
  // of -10 gets the colour of a negative number. In lines with several figures, labels, values and
  // decimals are matched by their place, so a change to the order of one needs the same change in
  // the others. Delta has two decimals, while those of vega and theta depend on the value itself.
  return (
    <>
      <CardLine
        label={
          <HStack space={1}>
            <Icon name={getCurrencyIconName(parts.base_currency)} size={20} />
            <Typography variant="body1Bold">{formatInstrumentName(instrument)}</Typography>
          </HStack>
        }
      >
        <Numbergraphy
          variant="body1Bold"
          value={isAmountInContracts({ instrument }) ? position.contracts : amount}
          unit={sizeUnit}
          decimals={sizeDecimals}
          color={usePositiveNegativeColorForNumber(amount)}
        />
      </CardLine>
      <Line labels={[t('PositionCard.avgPrice')]}>
        <Numbergraphy {...inPrice} value={average_price} />
      </Line>
      {parts.isOption ? (
        <>
          <Line labels={[t('PositionCard.markPrice')]}>
            <Numbergraphy {...inPrice} value={mark_price} />
          </Line>
          <Line labels={[t('PositionCard.delta'), t('PositionCard.vega'), t('PositionCard.theta')]}>
            <Numbergraphy
              variant="helperTextBold"
              value={[position.delta, position.vega, position.theta]}
              decimals={[2, getGreekDecimals(position.vega), getGreekDecimals(position.theta)]}
            />
          </Line>
        </>
      ) : (
        <Line labels={[t('PositionCard.markPrice'), t('PositionCard.liqPrice')]}>
          <Numbergraphy {...inPrice} value={[mark_price, estimated_liquidation_price]} />
        </Line>
      )}
      <Line labels={[t('PositionCard.pnl')]}>
        <PnlValue
          pnl={position.total_profit_loss}
          settlementCurrency={parts.settlement_currency}
          baseCurrency={parts.base_currency}
        />
      </Line>
    </>
  );
}

/**
 * Joins several labels into one, so that "A" and "B" become "A / B:", in the order of the numbers
 * beside them.
 */
const Line = ({ labels, children }: { labels: string[]; children: ReactNode }) => (
  <CardLine
    label={
      <Typography variant="helperText" color={theme.color.lightGray[80]}>
        {`${labels.join(' / ')}:`}
      </Typography>
    }
  >
    {children}
  </CardLine>
);
