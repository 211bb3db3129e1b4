/*
 * Draws the button of one direction and, below it, the reason why it is disabled.
 * useBuySellButtons judges the order, and the reason for this direction both disables the button
 * and is looked up as text, which may be null. Pressing in rounds the typed entry, and the
 * completed press calls makeOrder unless another press has just done so.
 */
import { useState } from 'react';
import { Timer } from '../../api-client/connection/Timer';
import type { Direction } from '../../api-client/types/instruments';
import type { OrderSpec } from '../../api-client/types/orders';
import { useSetting } from '../../config/useSetting';
import { Button, type ButtonProps } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { roundTypedEntry } from '../../trading/orders/typedEntry';
import type { LinkedOrders } from '../processing/linkOrders';
import { getBuySellButtonReasonText } from './BuySellDisabledReason';
import { useBuySellButtons } from './useBuySellButtons';

/**
 * Names the pause within the button's timer; setting, checking and clearing it must use the same
 * name.
 */
const PAUSE = 'preventFastClicking';
const PAUSE_MS = 1000;

export type BuySellButtonsProps = LinkedOrders & {
  orderSpec: OrderSpec;
  direction: Direction;
  makeOrder: () => void;
  /** An order is waiting for its confirmation or its answer, or the form is unfinished. */
  isBlocked: boolean;
};

/** The Buy or the Sell button, with the reason why it is disabled. */
export function BuySellButtons({ direction, makeOrder, isBlocked, ...order }: BuySellButtonsProps) {
  // The rest props hold the order and its linked orders. Both directions are judged, though only
  // one is drawn here.
  const { buyButtonDisabledReason, sellButtonDisabledReason } = useBuySellButtons(order);
  const reason = direction === 'buy' ? buyButtonDisabledReason : sellButtonDisabledReason;
  const reasonText = getBuySellButtonReasonText(reason);
  // Only a spot instrument gets its currency on the button; a name that can't be split simply
  // shows the word.
  const parts = ZolvantTypes.splitInstrument(order.orderSpec.instrument_name);

  const [isOrderConfirmed] = useSetting('orderConfirmationEnabled');
  // The figures that rounding may change. Joined to a string they form the button's subject: when
  // 125 at 1000.3 is rounded to 130, "125,,1000.3,," turns into "130,,1000.3,,".
  const { amount, display_amount, price, trigger_price, trigger_offset } = order.orderSpec;

  // Created once per mounted button. A new timer at each render would forget the running pause,
  // and a double click would order twice.
  const [timer] = useState(() => new Timer());
  const press = () => {
    // A press within 1000 ms of the last order is dropped, not postponed. The pause starts before
    // makeOrder is called, so it holds even if that call fails.
    if (timer.exists(PAUSE)) return;
    timer.set(PAUSE, 'timeout', () => timer.clear(PAUSE), PAUSE_MS);
    makeOrder();
  };

  return (
    <VStack space={0.5}>
      <BuySellButton
        direction={direction}
        currency={parts?.isSpot ? parts.currency : undefined}
        isDisabled={isBlocked || reason !== null}
        // Where no confirmation shows the order, a press that rounds its amount or price doesn't count
        subject={isOrderConfirmed ? undefined : String([amount, display_amount, price, trigger_price, trigger_offset])}
        onPressIn={roundTypedEntry}
        onPress={press}
      />
      {reasonText && (
        <Typography variant="helperText" color={theme.color.lightGray[200]}>
          <Typography variant="helperTextBold" color={theme.color.lightGray[200]}>
            {t(direction === 'buy' ? 'BuySellButtons.buy' : 'BuySellButtons.sell')}
          </Typography>{' '}
          {reasonText}
        </Typography>
      )}
    </VStack>
  );
}

type BuySellButtonProps = Omit<ButtonProps, 'variant' | 'children'> & {
  direction: Direction;
  /** Shown after "Buy" or "Sell" */
  currency?: string;
};

/**
 * Filtering the parts drops a missing currency, so that no space trails the word.
 */
const BuySellButton = ({ direction, currency, ...props }: BuySellButtonProps) => (
  <Button
    variant={direction === 'buy' ? 'success' : 'error'}
    typographyVariant="subtitle1"
    testID={`orderForm.${direction}`}
    {...props}
  >
    {[t(direction === 'buy' ? 'orderForm.buyButton' : 'orderForm.sellButton'), currency].filter(Boolean).join(' ')}
  </Button>
);
