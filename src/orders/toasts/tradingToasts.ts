/*
 * Turns an order event or a trade into the data of a toast. `getOrderToast` and `getTradeToast`
 * set the texts and flags, while `formatAmount` and `formatPrice` do the numbers for both, with
 * units and decimals that depend on the instrument. The one difference in numbers is how many
 * decimals a count of contracts gets, which each caller passes in as a function.
 */
import type { OrderRecord, UserTradeRecord } from '../../api-client/types/orders';
import { t } from '../../i18n/translate';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getAmountInContracts, isAmountInContracts } from '../../model/numbers/contracts';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { countDecimals } from '../../model/numbers/decimalArithmetic';
import { formatSigned } from '../../model/numbers/formatNumber';
import type { ToastData } from '../../store/toasts/ToastData';
import type { OrderEvent } from './getOrderEvent';

const titles = {
  submit: 'notification.orderSubmitted',
  edit: 'notification.orderEdited',
  cancel: 'notification.orderCancelled',
} as const;

export function getOrderToast(order: OrderRecord, event: OrderEvent): ToastData {
  const { instrument_name, direction } = order;
  // The 1 replaces both a missing instrument and a size of 0. An order's contracts get the
  // decimals of this size: with 0.1, a count of 12 reads "12.0". For a trade, the count itself
  // decides, so 12 reads "12".
  const contractSize = InstrumentsMap.getInstrumentData(instrument_name)?.contract_size || 1;
  return {
    variant: event,
    topText: t(titles[event]),
    topSubText: formatInstrumentName(instrument_name),
    amount: formatAmount(order, () => countDecimals(contractSize)),
    ...formatPrice(order),
    orderStatus: direction,
  };
}

export function getTradeToast(trade: UserTradeRecord): ToastData {
  const { instrument_name, direction, liquidity, state } = trade;
  return {
    variant: 'confirm',
    topText: t('notification.tradeConfirmation'),
    topSubText: `${formatInstrumentName(instrument_name)} (${liquidity === 'T' ? 'taker' : 'maker'})`,
    amount: formatAmount(trade, countDecimals),
    ...formatPrice(trade),
    orderStatus: direction === 'zero' ? undefined : direction,
    isOrderFilled: state === 'filled',
    isTrade: true,
  };
}

type Entry = OrderRecord | UserTradeRecord;

/**
 * A name that can't be split gives an empty object, so the lookup still gets an argument it can
 * read.
 */
const getInfo = (name: string) => getPriceAndSizeInfo(ZolvantTypes.splitInstrument(name) ?? {});

function formatAmount({ instrument_name, amount, contracts }: Entry, countContractDecimals: (n: number) => number) {
  if (!isAmountInContracts({ instrument: instrument_name })) {
    return formatSigned(amount, getInfo(instrument_name).sizeDecimals);
  }
  // `??` keeps a reported count of 0; the amount is converted only if the count is null or
  // undefined.
  const count = contracts ?? getAmountInContracts(instrument_name, amount);
  return formatSigned(count, countContractDecimals(count));
}

/** Prices in dollars have a "$". For all other currencies, the toast shows the logo before the price. */
function formatPrice({ instrument_name, price }: Entry): Pick<ToastData, 'price' | 'currency'> {
  // A price that isn't a number becomes a translated text, without a currency and so without a
  // logo.
  if (typeof price !== 'number') return { price: t('notification.marketPrice') };
  const { priceDecimals, priceUnit } = getInfo(instrument_name);
  const isInDollars = priceUnit === 'USD';
  return {
    price: formatSigned(price, priceDecimals, isInDollars),
    currency: isInDollars ? undefined : priceUnit.toLowerCase(),
  };
}
