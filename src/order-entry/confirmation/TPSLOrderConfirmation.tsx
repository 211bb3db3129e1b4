/*
 * Lists the orders linked to a main order, one block each, with type, direction, amount, price,
 * trigger and estimated result. The blocks come from otoco_config, and without it there are none.
 * Instrument and amount are read from the main order, type and prices from the linked one, and the
 * estimate needs both.
 */
import type { LinkedOrderSpecification, OrderSpecification } from '../../api-client/types/orders';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getCurrencyDecimals } from '../../model/currencies/getCurrencyDecimals';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { formatNonZero } from '../../model/numbers/formatNumber';
import { isMarketOrder, isTrailingOrder, isTriggerOrder } from '../../store/user/orderRules';
import { DirectionBadge } from '../../trading/orders/OrderDetails';
import { getTriggerText, orderTypeLabels } from '../../trading/orders/orderLabels';
import { getEstimatedPnl } from '../processing/getEstimatedPnl';
import { formatFigure } from './formatFigure';
import { OrderConfirmationRow } from './OrderConfirmationRow';

type Props = { orderSpec: OrderSpecification; markPrice?: number };

/** The take profit and the stop loss that are sent with the order. */
export const TPSLOrderConfirmation = ({ orderSpec, markPrice }: Props) =>
  orderSpec.otoco_config?.map((linked) => (
    <TPSLOrderContent key={linked.type} orderSpec={orderSpec} linked={linked} markPrice={markPrice} />
  ));

/**
 * The blocks are keyed by type, so the linked orders of one order need distinct types.
 */
function TPSLOrderContent({ orderSpec, linked, markPrice }: Props & { linked: LinkedOrderSpecification }) {
  const { instrument_name: instrument, amount = 0 } = orderSpec;
  // Figures that a type lacks become 0 so that they can be formatted. A stop_market has no price,
  // for example, and its price row shows the market text instead.
  const { type, direction, price = 0, trigger, trigger_price = 0, trigger_offset = 0 } = linked;
  const { sizeDecimals, priceDecimals } = getDecimalsAndSteps(instrument);
  const { quote_currency: quote = '', orderCurrency = '' } = ZolvantTypes.splitInstrument(instrument) ?? {};
  // A tick of 0.5 gives one decimal, so 45000 reads "45,000.0 USD".
  const priceText = (figure: number) => `${formatFigure(figure, priceDecimals)} ${quote}`;

  // A trailing order has no price row, and its trigger row shows the offset in place of a trigger
  // price.
  const isTrailing = isTrailingOrder(type);
  // Goes by the name of the type: stop_market and trailing_stop are stop losses, limit and
  // trailing_take are take profits.
  const isStopLoss = type.includes('stop');
  // The sign picks title and colour, and the row prints the absolute figure. For 1000 bought at
  // 50,000, a stop at 45,000 shows a loss of 100.00 USD. An unknown estimate becomes a plain 0.
  const result = getEstimatedPnl(orderSpec, linked, markPrice) ?? 0;
  return (
    <>
      <HorizontalDivider />
      <HStack justifyContent="space-between" space={1}>
        <Typography variant="body3Bold">
          {t(isStopLoss ? 'TPSLOrderConfirmation.stopLoss' : 'TPSLOrderConfirmation.takeProfit')}
        </Typography>
        <HStack space={0.5}>
          <Badge label={orderTypeLabels[type]} style={{ borderColor: theme.color.primary[100] }} />
          <DirectionBadge direction={direction} />
        </HStack>
      </HStack>
      <OrderConfirmationRow
        title={t('TPSLOrderConfirmation.amount')}
        value={`${formatFigure(amount, sizeDecimals)} ${orderCurrency}`}
      />
      {!isTrailing && (
        <OrderConfirmationRow
          title={t('TPSLOrderConfirmation.price')}
          value={isMarketOrder(type) ? t('TPSLOrderConfirmation.marketPrice') : priceText(price)}
        />
      )}
      {isTriggerOrder(type) && (
        <OrderConfirmationRow
          title={`${t('TPSLOrderConfirmation.trigger')} / ${t(isTrailing ? 'TPSLOrderConfirmation.triggerOffset' : 'TPSLOrderConfirmation.triggerPrice')}`}
          value={`${getTriggerText(trigger) ?? '-'} / ${priceText(isTrailing ? trigger_offset : trigger_price)}`}
        />
      )}
      <OrderConfirmationRow
        title={t(result > 0 ? 'TPSLOrderConfirmation.estimatedProfit' : 'TPSLOrderConfirmation.estimatedLoss')}
        value={`${result ? formatNonZero(Math.abs(result), getCurrencyDecimals(quote)) : 0} ${quote}`}
        valueColor={(result > 0 ? theme.color.success : theme.color.error)[200]}
      />
    </>
  );
}
