/*
 * Turns one position and the parsed parts of its instrument name into a column of label and figure
 * rows. The parts decide which rows appear and which units and decimals they use, while the
 * figures come straight from the position. Prices share one format and the profit and margin pairs
 * share another, both worked out before the rows are built. Nothing is stored or loaded here, so
 * the rows follow whatever position the parent passes on each render.
 */
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { usePositiveNegativeColorForNumber } from '../../design-system/numbers/usePositiveNegativeColorForNumber';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import type { InstrumentNameParts } from '../../model/instruments/ZolvantTypes';
import { isAmountInContracts } from '../../model/numbers/contracts';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { getGreekDecimals } from '../../model/options/getGreekDecimals';
import { DirectionBadge } from '../../trading/orders/OrderDetails';
import { OrderDetailsDrawerRow } from '../../trading/orders/OrderDetailsDrawerRow';
import type { ComposedPosition } from '../ComposedPosition';
import { PnlValue } from '../cards/PnlValue';

type PositionDetailsProps = { position: ComposedPosition; parts: InstrumentNameParts };

/** Every figure of a position, line by line. */
export function PositionDetails({ position, parts }: PositionDetailsProps) {
  // A return of 0, like a missing one, drops its row, because the row is guarded by truthiness.
  // The coloured figure lives in its own component, RoiValue, since its colour comes from a hook,
  // and a hook may not be called conditionally in this body.
  const { instrument_name: instrument, size_crypto, return_on_investment: roi, direction } = position;
  const { sizeDecimals, sizeUnit, priceDecimals, priceUnit } = getPriceAndSizeInfo(parts);
  // Spread into the price rows, and also into the position's value when the instrument is linear.
  // Otherwise the value takes the base currency as its unit and no decimals are passed.
  const inPrice = { decimals: priceDecimals, unit: priceUnit };
  // Holds decimals but no unit, so the profit and margin pairs show bare numbers.
  const inEquity = { decimals: getCurrencySettings(parts.base_currency).decimals.equity };
  // Picks both the label and the figure of the first row, which must change together: contracts
  // under the contracts label, or else the amount under the amount label.
  const isInContracts = isAmountInContracts({ instrument });
  const sizeLabel = t(isInContracts ? 'PositionDetailsDrawer.contracts' : 'PositionDetailsDrawer.amount');
  const value = t('PositionDetailsDrawer.value');
  // For an option the first row shows the size alone; for other instruments it reads size / value.
  // A linear option gets its base amount and value as two further rows instead. Missing greeks are
  // shown as 0, though getGreekDecimals receives the raw figure and so has to accept undefined.
  // The direction 'zero' has no badge, and its row is left out.
  return (
    <>
      <OrderDetailsDrawerRow
        label={parts.isOption ? sizeLabel : `${sizeLabel} / ${value}`}
        ValueComponent={
          <HStack space={0.5}>
            <Numbergraphy
              variant="h6"
              value={isInContracts ? position.contracts : position.amount}
              unit={sizeUnit}
              decimals={sizeDecimals}
            />
            {!parts.isOption && (
              <>
                <Typography variant="h6">/</Typography>
                <Numbergraphy
                  variant="h6"
                  value={size_crypto}
                  {...(parts.isLinear ? inPrice : { unit: parts.base_currency })}
                />
              </>
            )}
          </HStack>
        }
      />
      {parts.isLinearOption && (
        <>
          <OrderDetailsDrawerRow
            label={t('PositionDetailsDrawer.base_amount')}
            value={position.amount}
            unit={parts.base_currency}
            decimals={sizeDecimals}
          />
          <OrderDetailsDrawerRow label={value} value={size_crypto} {...inPrice} />
        </>
      )}
      <OrderDetailsDrawerRow label={t('PositionDetailsDrawer.avgPrice')} value={position.average_price} {...inPrice} />
      <OrderDetailsDrawerRow label={t('PositionDetailsDrawer.markPrice')} value={position.mark_price} {...inPrice} />
      <Pair
        labels={[t('PositionDetailsDrawer.rspl'), t('PositionDetailsDrawer.uspl')]}
        values={[position.realized_profit_loss, position.floating_profit_loss]}
        {...inEquity}
      />
      <OrderDetailsDrawerRow
        label={t('PositionDetailsDrawer.pnl')}
        ValueComponent={
          <PnlValue
            pnl={position.total_profit_loss}
            settlementCurrency={parts.settlement_currency}
            baseCurrency={parts.base_currency}
          />
        }
      />
      {!!roi && (
        <OrderDetailsDrawerRow label={t('PositionDetailsDrawer.roi')} ValueComponent={<RoiValue roi={roi} />} />
      )}
      <Pair
        labels={[t('PositionDetailsDrawer.initialMargin'), t('PositionDetailsDrawer.maintenanceMargin')]}
        values={[position.initial_margin, position.maintenance_margin]}
        {...inEquity}
      />
      <Pair
        labels={[t('PositionDetailsDrawer.netDelta'), t('PositionDetailsDrawer.delta')]}
        values={[position.net_delta, position.delta]}
        decimals={2}
      />
      {parts.isOption && (
        <>
          <OrderDetailsDrawerRow label={t('PositionDetailsDrawer.gamma')} value={position.gamma ?? 0} decimals={6} />
          {(['vega', 'theta', 'rho'] as const).map((name) => (
            <OrderDetailsDrawerRow
              key={name}
              label={t(`PositionDetailsDrawer.${name}`)}
              value={position[name] ?? 0}
              decimals={getGreekDecimals(position[name])}
            />
          ))}
        </>
      )}
      {direction !== 'zero' && (
        <OrderDetailsDrawerRow
          label={t('PositionDetailsDrawer.side')}
          ValueComponent={<DirectionBadge direction={direction} />}
        />
      )}
    </>
  );
}

/**
 * Labels and values are matched by position alone, so both arrays need the same order.
 */
type PairProps = { labels: string[]; values: (number | undefined)[]; decimals: number };

/**
 * One row for two related figures, with the labels joined by a slash and the values handed to
 * Numbergraphy as an array. One decimals setting serves both.
 */
const Pair = ({ labels, values, decimals }: PairProps) => (
  <OrderDetailsDrawerRow
    label={labels.join(' / ')}
    ValueComponent={<Numbergraphy variant="body1Bold" value={values} decimals={decimals} />}
  />
);

/** A return on investment, in percent. */
const RoiValue = ({ roi }: { roi: number | undefined }) => (
  <Numbergraphy variant="subtitle1" value={roi} unit="%" decimals={1} color={usePositiveNegativeColorForNumber(roi)} />
);
