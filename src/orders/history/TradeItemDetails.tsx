/*
 * Lists a trade's figures as label and value rows, followed by the order details and a close
 * button. `getTradeFigures` supplies value, unit and decimals as one object for each figure, which
 * is spread into its row. Options get extra rows for volatility and underlying price, and linear
 * options one for the base amount.
 */
import type { UserTradeRecord } from '../../api-client/types/orders';
import { Button } from '../../design-system/buttons/Button';
import { t } from '../../i18n/translate';
import { formatUtcTime } from '../../trading/orders/formatUtcTime';
import { OrderDetails } from '../../trading/orders/OrderDetails';
import { OrderDetailsDrawerRow } from '../../trading/orders/OrderDetailsDrawerRow';
import { getTradeFigures } from './getTradeFigures';

/** The details of a trade, line by line. */
export function TradeItemDetails({ trade, onClosePress }: { trade: UserTradeRecord; onClosePress: () => void }) {
  // Amounts arrive signed: a sell with a size of 10 is listed as -10. The fee isn't among these
  // figures; it comes straight from the trade, and a fee of 0 or none is shown as "-".
  const figures = getTradeFigures(trade);
  // Without a valid instrument name there are no units, so nothing is rendered, not even the close
  // button.
  if (!figures) return null;
  const { parts, price, size, baseAmount, index } = figures;
  return (
    <>
      <OrderDetailsDrawerRow label={t('TradeItemDetails.amount')} {...size} />
      {parts.isLinearOption && <OrderDetailsDrawerRow label={t('TradeItemDetails.baseAmount')} {...baseAmount} />}
      <OrderDetailsDrawerRow label={t('TradeItemDetails.price')} {...price} />
      {parts.isOption && (
        <>
          <OrderDetailsDrawerRow label={t('TradeItemDetails.iv_percent')} value={trade.iv} decimals={1} />
          <OrderDetailsDrawerRow
            label={t('TradeItemDetails.underlying_mark')}
            value={trade.underlying_price}
            decimals={2}
            unit="USD"
          />
        </>
      )}
      <OrderDetailsDrawerRow label={t('TradeItemDetails.index')} {...index} />
      <OrderDetailsDrawerRow label={t('TradeItemDetails.fees')} value={trade.fee || '-'} decimals={8} />
      <OrderDetailsDrawerRow label={t('TradeItemDetails.tradeId')} value={String(trade.trade_id)} />
      <OrderDetailsDrawerRow label={t('TradeItemDetails.date')} value={formatUtcTime(trade.timestamp)} />
      <OrderDetails orderSpec={trade} withTitle={false} />
      <Button variant="secondary" onPress={onClosePress}>
        {t('TradeItemDetails.close')}
      </Button>
    </>
  );
}
