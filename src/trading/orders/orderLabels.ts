/*
 * Holds the display texts for order types, times in force, directions and triggers. `labelsOf`
 * turns each table of message ids into an object whose properties translate when read, so callers
 * use it like a plain record.
 */
import type { Direction } from '../../api-client/types/instruments';
import type { OrderTrigger, OrderType, TimeInForce } from '../../api-client/types/orders';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';

/** Translated texts by code. Looked up on each access, since the language loads after this module. */
function labelsOf<Code extends string>(ids: Record<Code, MessageId>): Readonly<Record<Code, string>> {
  // Empty despite its type until the loop has defined a getter for each code.
  const labels = {} as Record<Code, string>;
  for (const code of Object.keys(ids) as Code[]) {
    // `enumerable` is needed because `defineProperty` hides properties by default. Reading a label
    // into a constant or spreading the object fixes the text in the language of that moment.
    Object.defineProperty(labels, code, { enumerable: true, get: () => t(ids[code]) });
  }
  return labels;
}

/**
 * The `Record` type demands an id for each `OrderType`, so a new type fails to compile until it
 * has a label here.
 */
export const orderTypeLabels = labelsOf<OrderType>({
  limit: 'OrderDetails.limit',
  market: 'OrderDetails.market',
  market_limit: 'OrderDetails.market_limit',
  stop_limit: 'OrderDetails.stop_limit',
  take_limit: 'OrderDetails.take_limit',
  stop_market: 'OrderDetails.stop_market',
  take_market: 'OrderDetails.take_market',
  trailing_stop: 'OrderDetails.trailing_stop',
  trailing_take: 'OrderDetails.trailing_take',
  one_triggers_other: 'OrderDetails.oto',
  one_cancels_other: 'OrderDetails.oco',
  one_triggers_one_cancels_other: 'OrderDetails.otoco',
  liquidation: 'OrderDetails.liquidation',
});

export const timeInForceLabels = labelsOf<TimeInForce>({
  good_til_cancelled: 'OrderDetails.gtc',
  good_til_day: 'OrderDetails.gtd',
  fill_or_kill: 'OrderDetails.fok',
  immediate_or_cancel: 'OrderDetails.ioc',
});

export const directionLabels = labelsOf<Direction>({ buy: 'OrderDetails.buy', sell: 'OrderDetails.sell' });

const triggerLabels = labelsOf<OrderTrigger>({
  mark_price: 'TriggerOrders.markPrice',
  index_price: 'TriggerOrders.indexPrice',
  last_price: 'TriggerOrders.lastPrice',
});

/**
 * Passes a missing trigger through as undefined, so callers needn't check first.
 */
export const getTriggerText = (trigger: OrderTrigger | undefined): string | undefined =>
  trigger && triggerLabels[trigger];
