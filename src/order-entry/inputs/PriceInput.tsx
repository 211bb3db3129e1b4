import { memo, useEffect, useEffectEvent, useRef } from 'react';
import type { OrderTrigger } from '../../api-client/types/orders';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import type { PriceType } from '../../trading/orders/PriceType';
import { usePriceField } from '../../trading/orders/usePriceField';
import { TradeEventEmitterActions, useEventEmitter } from '../../trading/trade-events/TradeEvents';
import { OrderFormInput, type OrderFormInputHandle } from './OrderFormInput';
import { OrderTriggerSelector } from './OrderTriggerSelector';

export type PriceInputProps = {
  instrumentName: string;
  priceType: PriceType;
  /** In the unit of `priceType`. Null until there is one, NaN for an unfinished text */
  orderPrice: number | null;
  /** Called with NaN while the text is empty or unfinished. */
  onChangeOrderPrice: (price: number) => void;
  /** For the types "trigger" and "offset", as is `onChangeOrderTrigger` */
  orderTrigger?: OrderTrigger;
  onChangeOrderTrigger?: (trigger: OrderTrigger) => void;
};

/**
 * A price field of the order form. A press on a price in the order book fills it, unless the field is for a trigger.
 */
export const PriceInput = memo(function PriceInput({
  instrumentName,
  priceType,
  orderPrice,
  onChangeOrderPrice,
  orderTrigger,
  onChangeOrderTrigger,
}: PriceInputProps) {
  const { field, texts, ...editing } = usePriceField({
    type: priceType,
    instrumentName,
    price: orderPrice,
    changePrice: onChangeOrderPrice,
  });
  const { id, label, infoText, unit } = texts;
  const isTriggerField = priceType === 'trigger' || priceType === 'offset';

  const roundPrice = useEffectEvent(editing.roundPrice);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new type means another unit
  useEffect(() => roundPrice(), [priceType]);

  const input = useRef<OrderFormInputHandle>(null);
  const events = useEventEmitter();
  useIsomorphicEffect(() => {
    if (isTriggerField) return;
    return events.on(TradeEventEmitterActions.ORDER_BOOK_PRICE_PRESS, (price) => {
      input.current?.triggerFlash();
      onChangeOrderPrice(price);
    });
  }, [events, isTriggerField, onChangeOrderPrice]);

  return (
    <>
      <OrderFormInput
        {...field}
        ref={input}
        testID={id}
        label={label}
        inputAccessoryViewID={id}
        right={
          <HStack space={1}>
            <Typography variant="body3SemiBold" color={theme.color.lightGray[200]}>
              {unit}
            </Typography>
            {isTriggerField && (
              <OrderTriggerSelector
                instrumentName={instrumentName}
                orderTrigger={orderTrigger}
                onChange={onChangeOrderTrigger}
              />
            )}
          </HStack>
        }
      />
      <InputAccessoryView id={id} infoText={infoText} actionText={t('orderForm.priceInput.actionText')} />
    </>
  );
});
