import type { ComponentProps, ReactNode } from 'react';
import { t } from '../i18n/translate';
import { CardAction } from '../trading/cards/CardAction';
import { SwipeCard } from '../trading/cards/SwipeCard';

interface OrderCardProps extends Omit<ComponentProps<typeof SwipeCard>, 'actions' | 'showsActions'> {
  /** Without this and `onCancelPress`, the card can't be swiped */
  onEditPress?: () => void;
  onCancelPress?: () => void;
  /** Shown instead of the two lines on the cancel button */
  CancelButtonTextComponent?: ReactNode;
}

/** A card with swipe actions to edit and to cancel an order. */
export function OrderCard({ onEditPress, onCancelPress, CancelButtonTextComponent, ...props }: OrderCardProps) {
  const order = t('OpenOrderCard.order');
  return (
    <SwipeCard
      {...props}
      actions={
        (onEditPress || onCancelPress) && (
          <>
            {onEditPress && (
              <CardAction
                variant="secondary"
                icon="pencil"
                texts={[t('OpenOrderCard.edit'), order]}
                onPress={onEditPress}
              />
            )}
            {onCancelPress && (
              <CardAction
                variant="error"
                icon="trash"
                texts={[t('OpenOrderCard.cancel'), order]}
                onPress={onCancelPress}
              >
                {CancelButtonTextComponent}
              </CardAction>
            )}
          </>
        )
      }
    />
  );
}
