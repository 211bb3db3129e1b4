import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

interface OrderDetailsDrawerRowProps {
  label: string;
  value?: number | string | null;
  /** For numbers other than 0 */
  unit?: string;
  decimals?: number;
  /** Shown instead of the value */
  ValueComponent?: ReactNode;
}

/** A line of a sheet about an order, a trade or a position. */
export function OrderDetailsDrawerRow({ label, value, unit, decimals, ValueComponent }: OrderDetailsDrawerRowProps) {
  const text = typeof value === 'number' && value !== 0 ? undefined : String(value ?? '-');
  return (
    <HStack justifyContent="space-between" space={1}>
      <Typography color={theme.color.lightGray[80]}>{`${label}:`}</Typography>
      {ValueComponent ??
        (text === undefined ? (
          <Numbergraphy value={value} unit={unit} decimals={decimals} variant="body1Bold" />
        ) : (
          <Typography variant="body1Bold" style={styles.text}>
            {text}
          </Typography>
        ))}
    </HStack>
  );
}

// A long id wraps before its label does
const styles = StyleSheet.create({ text: { flexShrink: 100, textAlign: 'right' } });
