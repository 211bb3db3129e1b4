/*
 * Shows the logo or the account's total value. Balance is a separate component, so its hooks run
 * only while the value is shown. It formats the total as text first and then splits it, to set the
 * whole dollars large and the decimals small.
 */
import { useIsFocused } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { usePrevious } from '../../design-system/layout/usePrevious';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { PausedWhileCovered } from '../../live/PausedWhileCovered';
import { useTotalAccountValue } from '../../live/useTotalAccountValue';
import { toFixedAndRound } from '../../model/numbers/decimalArithmetic';
import { formatNumber } from '../../model/numbers/formatNumber';

type HomeHeaderLeftProps = {
  /** Shows the account's value instead of the logo */
  showBalance?: boolean;
  isInteractive?: boolean;
};

export function HomeHeaderLeft({ showBalance, isInteractive }: HomeHeaderLeftProps) {
  if (showBalance) {
    return (
      <PausedWhileCovered>
        <Balance />
      </PausedWhileCovered>
    );
  }
  // The page's own header leaves out isInteractive, so its logo gets the margin. In the floating
  // header the margin goes away once the header is interactive.
  return <Icon name="zolvantLogoWithName" width={85} height={24} style={!isInteractive && styles.logo} />;
}

/** Rounded to whole dollars while the value isn't live. */
const Balance = memo(function Balance() {
  const isFocused = useIsFocused();
  const total = useTotalAccountValue();
  // The value for the times when the total isn't live. On the first render there may be no
  // previous one, so the current total stands in, and a dash appears if that is missing too.
  const known = usePrevious(total) ?? total;
  if (known === undefined) return <Typography variant="h5">$-</Typography>;

  const isLive = Boolean(total) && isFocused;
  // Both branches yield a dot followed by decimals, which the split below relies on.
  const text = isLive ? toFixedAndRound(total ?? 0, 2) : `${toFixedAndRound(known, 0)}.00`;
  // "-1234.50" becomes "1234" and "50". The minus is removed here and put back after the dollar
  // sign, giving $-1,234 and .50.
  const [whole = '', decimals] = text.replace('-', '').split('.');
  // Needs a digit other than 0, so that "-0.00" appears without a minus while "-0.04" keeps it.
  const isNegative = text.startsWith('-') && /[1-9]/.test(text);

  return (
    <HStack alignItems="flex-end">
      <Typography variant="h5">{`$${isNegative ? '-' : ''}${formatNumber(Number(whole))}`}</Typography>
      <Typography variant="h6" color={theme.color.lightGray[200]} style={styles.decimals}>
        .{decimals}
      </Typography>
    </HStack>
  );
});

const styles = StyleSheet.create({ logo: { marginLeft: 12 }, decimals: { top: 1 } });
