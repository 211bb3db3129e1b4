/*
 * Pure checks on a form, one for each field that can be filled. The field must still be null or
 * undefined and the ticker must belong to the instrument; for prices and offsets the order type
 * must have the field as well.
 */
import type { TickerRecord } from '../../api-client/types/instruments';
import type { OrderType } from '../../api-client/types/orders';
import { isTrailingOrder, isTriggerOrder } from '../../store/user/orderRules';

// These decide which empty fields of a form are filled from its ticker. A ticker of another instrument fills nothing.

type Form = { tickerData?: TickerRecord | null; orderType: OrderType };
/**
 * NaN isn't nullish, so the == null checks leave a text that the user emptied alone.
 */
type Figure = number | null | undefined;

/**
 * Without a ticker this compares undefined with the name and is false.
 */
const isTickerOf = ({ tickerData }: Pick<Form, 'tickerData'>, instrumentName: string) =>
  tickerData?.instrument_name === instrumentName;

export const shouldFulfillTriggerPrice = (form: Form & { orderTriggerPrice?: Figure }, instrumentName: string) =>
  isTriggerOrder(form.orderType) &&
  !isTrailingOrder(form.orderType) &&
  form.orderTriggerPrice == null &&
  isTickerOf(form, instrumentName);

export const shouldFulfillTriggerOffset = (form: Form & { orderTriggerOffset?: Figure }, instrumentName: string) =>
  isTrailingOrder(form.orderType) && form.orderTriggerOffset == null && isTickerOf(form, instrumentName);

/**
 * Takes in stop_limit too, but market_limit has no price of its own despite its name.
 */
export const shouldFulfillPrice = (form: Form & { orderPrice?: Figure }, instrumentName: string) =>
  form.orderType.includes('limit') &&
  form.orderType !== 'market_limit' &&
  form.orderPrice == null &&
  isTickerOf(form, instrumentName);

export const shouldFulfillAmount = (
  form: Pick<Form, 'tickerData'> & { orderAmount?: Figure },
  instrumentName: string,
) => form.orderAmount == null && isTickerOf(form, instrumentName);

export const shouldFulfillDisplayAmount = (
  form: Pick<Form, 'tickerData'> & { displayAmount?: Figure },
  instrumentName: string,
) => form.displayAmount == null && isTickerOf(form, instrumentName);
