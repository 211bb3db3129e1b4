import type { OrderSpecification } from '../../api-client/types/orders';
import { VStack } from '../../design-system/layout/VStack';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { isAmountInContracts } from '../../model/numbers/contracts';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { toFixedAndRound } from '../../model/numbers/decimalArithmetic';
import { isTrailingOrder } from '../../store/user/orderRules';
import { OrderDetails } from '../../trading/orders/OrderDetails';
import { formatFigure } from './formatFigure';
import { OrderConfirmationPriceRow } from './OrderConfirmationPriceRow';
import { OrderConfirmationRow } from './OrderConfirmationRow';
import { TotalPrice } from './TotalPrice';
import { TPSLOrderConfirmation } from './TPSLOrderConfirmation';
import { useMainOrderConfirmation } from './useMainOrderConfirmation';

type Props = {
  orderSpec: OrderSpecification;
  /** The order's price in the instrument's own unit, whatever unit it was entered in */
  currencyPrice?: number;
  markPrice?: number;
};

/** The order as it will be sent. */
export function MainOrderConfirmation({ orderSpec, currencyPrice, markPrice }: Props) {
  const { instrument_name: instrument, type, amount = 0, contracts = 0, price, advanced } = orderSpec;
  const { display_amount, trigger_price, trigger_offset } = orderSpec;
  const { isLiquidable, estLiqPrice, optionBreakevenValue } = useMainOrderConfirmation(orderSpec, currencyPrice);
  const { sizeDecimals, priceDecimals } = getDecimalsAndSteps(instrument);
  const {
    strike,
    isLinear,
    isLinearOption,
    quote_currency: quote = '',
    orderCurrency = '',
  } = ZolvantTypes.splitInstrument(instrument) ?? {};
  const record = ZolvantTypes.getInstrumentData(instrument);
  const inCurrency = (size: number) => `${formatFigure(size, sizeDecimals)} ${orderCurrency}`;

  return (
    <VStack space={0.5}>
      <OrderDetails orderSpec={orderSpec} />
      <OrderConfirmationRow
        title={t('mainOrderConfirmation.amount')}
        value={isAmountInContracts({ instrument }) ? formatFigure(contracts, 0) : inCurrency(amount)}
      />
      {record?.isOption && record.base_currency && (
        <OrderConfirmationRow
          title={t('mainOrderConfirmation.baseAmount')}
          value={`${formatFigure(amount, sizeDecimals)} ${record.base_currency}`}
        />
      )}
      {!!display_amount && (
        <OrderConfirmationRow title={t('mainOrderConfirmation.displayAmount')} value={inCurrency(display_amount)} />
      )}
      {isTrailingOrder(type) ? (
        <OrderConfirmationRow
          title={t('mainOrderConfirmation.triggerOffset')}
          value={trigger_offset === undefined ? '-' : `${formatFigure(trigger_offset, priceDecimals)} ${quote}`}
        />
      ) : (
        <OrderConfirmationPriceRow instrument={instrument} price={price} orderType={type} advanced={advanced} />
      )}
      {strike && !isLinearOption && (
        <OrderConfirmationRow
          title={t('mainOrderConfirmation.optionBreakeven')}
          value={optionBreakevenValue === undefined ? '-' : `${toFixedAndRound(optionBreakevenValue, 2)} USD`}
        />
      )}
      {trigger_price !== undefined && (
        <OrderConfirmationRow
          title={t('mainOrderConfirmation.triggerPrice')}
          value={`${formatFigure(trigger_price, priceDecimals)} ${quote}`}
        />
      )}
      {isLiquidable && (
        <OrderConfirmationRow
          title={t('mainOrderConfirmation.liquidation')}
          // A price of the underlying, even if the order's own price is in coins
          value={estLiqPrice && estLiqPrice > 0 ? `${estLiqPrice} ${isLinear ? quote : 'USD'}` : '-'}
        />
      )}
      <TPSLOrderConfirmation orderSpec={orderSpec} markPrice={markPrice} />
      <TotalPrice orderSpec={orderSpec} />
    </VStack>
  );
}
