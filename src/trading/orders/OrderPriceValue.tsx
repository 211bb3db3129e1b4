/*
 * Puts an order's price next to the figure it was set by, if there is one. `advanced` chooses that
 * figure and its unit.
 */
import type { OrderRecord } from '../../api-client/types/orders';
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';

interface OrderPriceValueProps {
  order: Pick<OrderRecord, 'price' | 'advanced' | 'implv' | 'usd'>;
  priceDecimals: number;
  priceUnit: string;
}

/** An order's price. An option order priced by implied volatility or in dollars shows that figure, too. */
export function OrderPriceValue({ order, priceDecimals, priceUnit }: OrderPriceValueProps) {
  // With price 0.05, `advanced` "implv" and `implv` 65, the row holds 0.05 in `priceUnit`, a
  // slash, and 65 with "%". Without `advanced`, only the price remains.
  const { price, advanced, implv, usd } = order;
  return (
    <HStack space={0.5}>
      <Numbergraphy value={price} decimals={priceDecimals} unit={priceUnit} variant="body1Bold" />
      {advanced && <Typography variant="body1Bold">/</Typography>}
      {advanced === 'implv' && <Numbergraphy value={implv} unit="%" variant="body1Bold" />}
      {advanced === 'usd' && <Numbergraphy value={usd} unit="USD" variant="body1Bold" />}
    </HStack>
  );
}
