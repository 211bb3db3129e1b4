/*
 * Supplies the lines of a trigger order's card: the instrument with its price, the amount, and the
 * trigger with its price. UserOrderCard receives them as a component, and Lines derives both
 * number formats from the order it is given.
 */
import type { OrderRecord } from '../api-client/types/orders';
import { Numbergraphy } from '../design-system/numbers/Numbergraphy';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { getPriceAndSizeInfo } from '../model/numbers/DecimalsAndSteps';
import { CardLine } from '../trading/cards/CardLine';
import { getOrderSize } from '../trading/orders/getOrderSize';
import { getTriggerText } from '../trading/orders/orderLabels';
import { useInstrumentParts } from '../trading/orders/useInstrumentParts';
import { UserOrderCard, type UserOrderCardProps } from './cards/UserOrderCard';

/**
 * Passing a module-level component rather than an inline function keeps its identity between
 * renders, so React updates the lines instead of remounting them.
 */
export const TriggerOrderCard = (props: UserOrderCardProps) => <UserOrderCard {...props} Lines={Lines} />;

function Lines({ order }: { order: OrderRecord }) {
  const { instrument_name, price, trigger, trigger_price } = order;
  const parts = useInstrumentParts(instrument_name);
  // The price format depends on the parts, so there are no lines without them. This return has to
  // stay below the hook.
  if (!parts) return null;
  // One format serves both the order's price and its trigger price. An order price that isn't a
  // number bypasses it: 'market_price' gets a label and anything else a dash.
  const { priceDecimals, priceUnit } = getPriceAndSizeInfo(parts);
  // Amount, unit and decimals belong together and come from one call. The filled part isn't read,
  // as this card shows the total only. In the line below it, a trigger without a text becomes an
  // empty string, so that "undefined" never appears before the slash.
  const { amount, unit, decimals } = getOrderSize(order);
  return (
    <>
      <CardLine label={<Typography variant="body1Bold">{instrument_name}</Typography>}>
        <Typography color={theme.color.lightGray[200]}>{`${t('TriggerOrderCard.price')}:`}</Typography>
        {typeof price === 'number' ? (
          <Numbergraphy value={price} unit={priceUnit} decimals={priceDecimals} variant="body1Bold" />
        ) : (
          <Typography variant="body1Bold">
            {price === 'market_price' ? t('TriggerOrderCard.marketPrice') : '-'}
          </Typography>
        )}
      </CardLine>
      <CardLine label={`${t('TriggerOrderCard.amount')}:`}>
        <Numbergraphy value={amount} unit={unit} decimals={decimals} />
      </CardLine>
      <CardLine label={`${t('TriggerOrderCard.trigger')} / ${t('TriggerOrderCard.triggerPrice')}:`}>
        <Typography>{`${getTriggerText(trigger) ?? ''} /`}</Typography>
        <Numbergraphy value={trigger_price} unit={priceUnit} decimals={priceDecimals} />
      </CardLine>
    </>
  );
}
