import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';

/** Why an order can't be placed as it is. */
export const BuySellDisabledReason = {
  no_write_rights: 'no_write_rights',
  spot_disabled_for_trading: 'spot_disabled_for_trading',
  position_is_locked: 'position_is_locked',
  product_disabled_for_trading: 'product_disabled_for_trading',
  not_enough_short_position: 'not_enough_short_position',
  not_enough_long_position: 'not_enough_long_position',
  invalid_average_market_price: 'invalid_average_market_price',
  not_enough_amount: 'not_enough_amount',
  no_position_for_reduce_only: 'no_position_for_reduce_only',
  invalid_price: 'invalid_price',
  invalid_trigger_price: 'invalid_trigger_price',
  invalid_option_market_limit: 'invalid_option_market_limit',
  invalid_trigger_value: 'invalid_trigger_value',
  invalid_trigger_offset: 'invalid_trigger_offset',
  invalid_take_profit: 'invalid_take_profit',
  invalid_stop_loss: 'invalid_stop_loss',
  invalid_take_profit_and_stop_loss: 'invalid_take_profit_and_stop_loss',
} as const;
export type BuySellDisabledReason = (typeof BuySellDisabledReason)[keyof typeof BuySellDisabledReason];

const texts: Partial<Record<BuySellDisabledReason, MessageId>> = {
  no_position_for_reduce_only: 'BuySellButtonReason.noPositionForReduceOnly.buy',
  // Stop orders of a spread are reduce-only by default
  not_enough_short_position: 'BuySellButtonReason.noPositionForReduceOnly.buy',
  not_enough_long_position: 'BuySellButtonReason.noPositionForReduceOnly.buy',
  invalid_option_market_limit: 'BuySellButtonReason.invalidOptionMarketLimit.sell',
};

/** Continues a sentence that starts with "Buy" or "Sell". Null where the form itself shows what is missing. */
export function getBuySellButtonReasonText(reason: BuySellDisabledReason | null): string | null {
  const id = reason && texts[reason];
  return id ? t(id) : null;
}
