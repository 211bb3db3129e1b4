/*
 * Supplies the lines of an open order's card: the instrument with its price, then the filled and
 * the total amount. The exported component only passes its props on to UserOrderCard together with
 * Lines, which works out the price format from the order's instrument.
 */
import { StyleSheet } from 'react-native';
import type { OrderRecord } from '../api-client/types/orders';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { formatInstrumentName } from '../model/instruments/formatInstrumentName';
import { getPriceAndSizeInfo } from '../model/numbers/DecimalsAndSteps';
import { CardLine } from '../trading/cards/CardLine';
import { OrderPriceValue } from '../trading/orders/OrderPriceValue';
import { useInstrumentParts } from '../trading/orders/useInstrumentParts';
import { FilledAmount } from './cards/FilledAmount';
import { UserOrderCard, type UserOrderCardProps } from './cards/UserOrderCard';

const grey = theme.color.lightGray[200];

/**
 * Lines is defined at module level, so its identity stays the same between renders and React
 * doesn't remount it. It comes after the spread and so wins over a property of the same name.
 */
export const OpenOrderCard = (props: UserOrderCardProps) => <UserOrderCard {...props} Lines={Lines} />;

function Lines({ order }: { order: OrderRecord }) {
  const { instrument_name, price, advanced } = order;
  const parts = useInstrumentParts(instrument_name);
  // No price format can be derived without the parts, so the lines stay empty. The hook has
  // already run, which keeps the order of hooks stable.
  if (!parts) return null;
  // Used for numeric prices only: 'market_price' becomes a translated label, and any other value a
  // dash.
  const { priceDecimals, priceUnit } = getPriceAndSizeInfo(parts);
  return (
    <>
      <CardLine
        label={
          <Typography variant="body1Bold" style={advanced === 'implv' && styles.besideTwoPrices}>
            {formatInstrumentName(instrument_name)}
          </Typography>
        }
      >
        <Typography color={grey}>{`${t('OpenOrderCard.price')}:`}</Typography>
        {typeof price === 'number' ? (
          <OrderPriceValue order={order} priceDecimals={priceDecimals} priceUnit={priceUnit} />
        ) : (
          <Typography variant="body1Bold">{price === 'market_price' ? t('OpenOrderCard.marketPrice') : '-'}</Typography>
        )}
      </CardLine>
      <CardLine label={`${t('OpenOrderCard.filled')} / ${t('OpenOrderCard.amount')}`}>
        <FilledAmount order={order} />
      </CardLine>
    </>
  );
}

/**
 * Caps the width of the instrument's name when the order's advanced field is 'implv', which leaves
 * more room for the price beside it.
 */
const styles = StyleSheet.create({ besideTwoPrices: { maxWidth: 175 } });
