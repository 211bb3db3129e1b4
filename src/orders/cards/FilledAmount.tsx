/*
 * Shows how much of an order is filled next to its total, as in 3 / 10.
 */
import type { OrderRecord } from '../../api-client/types/orders';
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import type { TypographyVariant } from '../../design-system/theme/typography';
import { getOrderSize } from '../../trading/orders/getOrderSize';

/** The filled amount of an order and its total size. */
export function FilledAmount({ order, variant }: { order: OrderRecord; variant?: TypographyVariant }) {
  // Both numbers come from one call and share its unit and decimals, so they stay comparable. The
  // variant styles the total only, while the filled part keeps its grey colour.
  const { filled, amount, unit, decimals } = getOrderSize(order);
  return (
    <HStack space={0.5}>
      <Numbergraphy value={filled} unit={unit} decimals={decimals} color={theme.color.lightGray[200]} />
      <Typography>/</Typography>
      <Numbergraphy value={amount} unit={unit} decimals={decimals} variant={variant} />
    </HStack>
  );
}
