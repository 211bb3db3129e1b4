import type { OrderTrigger } from '../../api-client/types/orders';
import { Input } from '../../design-system/inputs/Input';
import type { PriceType } from '../../trading/orders/PriceType';

export type PriceInputProps = {
  instrumentName: string;
  priceType: PriceType;
  /** The order's own figure, in the unit of `priceType`: null while there is none yet, NaN for an unfinished text */
  orderPrice: number | null;
  /** Hands on NaN while the text is empty or unfinished. */
  onChangeOrderPrice: (price: number) => void;
  /** For the types "trigger" and "offset", as is `onChangeOrderTrigger` */
  orderTrigger?: OrderTrigger;
  onChangeOrderTrigger?: (trigger: OrderTrigger) => void;
  /** The price of an option is in dollars */
  isUsd?: boolean;
  /** Without "," between thousands */
  isFormatNumberDisabled?: boolean;
};

export function PriceInput({ orderPrice, onChangeOrderPrice, priceType }: PriceInputProps) {
  return (
    <Input
      aria-label={priceType}
      value={String(orderPrice ?? '')}
      onChangeText={(text) => onChangeOrderPrice(Number(text || Number.NaN))}
    />
  );
}
