/*
 * Lays out a label and its figure at opposite ends of a row.
 */
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

interface AccountEquityItemProps {
  /**
   * Passed without a colon, as the row appends one.
   */
  label: string;
  /** Shown as "-" until it is known */
  value: number | undefined;
  /**
   * Fixed by the caller, because the same row serves coin amounts, dollar amounts and greeks,
   * which need different precision.
   */
  decimals: number;
  color?: string;
  /** Shows 0 as "-", too */
  hideZero?: boolean;
}

export const AccountEquityItem = ({ label, value, decimals, color, hideZero }: AccountEquityItemProps) => (
  <HStack justifyContent="space-between" space={1}>
    <Typography color={theme.color.lightGray[80]}>{label}:</Typography>
    <Numbergraphy
      variant="body1Bold"
      value={value}
      decimals={decimals}
      color={color}
      showDashForNullValues={hideZero}
    />
  </HStack>
);
