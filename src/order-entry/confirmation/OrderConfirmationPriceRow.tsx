import type { OrderSpec } from '../../api-client/types/orders';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { isMarketOrder } from '../../store/user/orderRules';
import { formatFigure } from './formatFigure';
import { OrderConfirmationRow } from './OrderConfirmationRow';

type Props = { instrument: string; price?: number; orderType: OrderSpec['type']; advanced?: OrderSpec['advanced'] };

export function OrderConfirmationPriceRow({ instrument, price, orderType, advanced }: Props) {
  const getText = () => {
    if (isMarketOrder(orderType)) return t('MainOrderConfirmation.marketPrice');
    if (price === undefined) return '-';
    if (price === 0) return '0';
    if (advanced === 'implv') return `${price}%`;
    if (advanced === 'usd') return `${price} USD`;
    const { quote_currency = '' } = ZolvantTypes.splitInstrument(instrument) ?? {};
    return `${formatFigure(price, getDecimalsAndSteps(instrument).priceDecimals)} ${quote_currency}`;
  };
  const title = t(advanced === 'implv' ? 'MainOrderConfirmation.iv' : 'MainOrderConfirmation.price');
  return <OrderConfirmationRow title={title} value={getText()} />;
}
