/*
 * Draws the button for one order direction: the direction picks the variant, the test id and the
 * translated word, and a currency, if there is one, follows that word after a space.
 */
import type { Direction } from '../../api-client/types/instruments';
import { Button, type ButtonProps } from '../../design-system/buttons/Button';
import { t } from '../../i18n/translate';

type Props = Omit<ButtonProps, 'variant' | 'children'> & {
  direction: Direction;
  /** Shown after "Buy" or "Sell" */
  currency?: string;
};

/**
 * The remaining props are spread last, so a caller can replace the typography variant or the test
 * id.
 */
export const BuySellButton = ({ direction, currency, ...props }: Props) => (
  <Button
    variant={direction === 'buy' ? 'success' : 'error'}
    typographyVariant="subtitle1"
    testID={`orderForm.${direction}`}
    {...props}
  >
    {[t(direction === 'buy' ? 'orderForm.buyButton' : 'orderForm.sellButton'), currency].filter(Boolean).join(' ')}
  </Button>
);
