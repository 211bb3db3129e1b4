/*
 * Renders the filled and total size and the price of an order, with room for the caller's rows
 * between them. Units and decimals follow from the instrument name.
 */
import type { ReactNode } from 'react';
import type { OrderRecord } from '../../api-client/types/orders';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { OrderDetailsDrawerRow } from '../../trading/orders/OrderDetailsDrawerRow';
import { FilledAmount } from '../cards/FilledAmount';

interface SizeAndPriceRowsProps {
  order: OrderRecord;
  /**
   * Also the first part of the message ids, so both groups of texts need the keys filled, amount
   * and price.
   */
  texts: 'OpenOrderDetails' | 'OrderHistoryDetails';
  /** Shown below the size */
  children?: ReactNode;
}

/** The first lines in the details of an open or a past order. */
export function SizeAndPriceRows({ order, texts, children }: SizeAndPriceRowsProps) {
  const { instrument_name, amount, price } = order;
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  // An instrument name that can't be split gives no rows, and the children are dropped with them.
  if (!parts) return null;
  const { priceDecimals, priceUnit, sizeDecimals } = getPriceAndSizeInfo(parts);
  // Only linear options get the extra row with the amount in the base currency. A price of
  // 'market_price' is replaced by a translated text.
  return (
    <>
      <OrderDetailsDrawerRow
        label={`${t(`${texts}.filled`)} / ${t(`${texts}.amount`)}`}
        ValueComponent={<FilledAmount order={order} variant="body1Bold" />}
      />
      {children}
      {parts.isLinearOption && (
        <OrderDetailsDrawerRow
          label={t('OpenOrderDetails.baseAmount')}
          value={amount}
          unit={parts.base_currency}
          decimals={sizeDecimals}
        />
      )}
      <OrderDetailsDrawerRow
        label={t(`${texts}.price`)}
        value={price === 'market_price' ? t('OpenOrderCard.marketPrice') : price}
        unit={priceUnit}
        decimals={priceDecimals}
      />
    </>
  );
}
