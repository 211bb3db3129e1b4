/*
 * Lays out a label on the left and a value on the right, with a background on alternate rows.
 * Unless a `ValueComponent` is given, `showValue` chooses by type: a string is shown as text, a
 * list of strings is joined with commas, and the rest goes to Numbergraphy for rounding and units.
 * `memo` compares props shallowly, so an array or object that the parent creates anew makes the
 * row render again.
 */
import { type ComponentProps, memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HStack, type StackProps } from '../layout/HStack';
import { Numbergraphy } from '../numbers/Numbergraphy';
import { Typography, type TypographyProps } from '../text/Typography';
import { theme } from '../theme/theme';

type NumberProps = ComponentProps<typeof Numbergraphy>;

type StripedDataRowProps = Pick<NumberProps, 'color' | 'unit' | 'prefix'> & {
  label: ReactNode;
  labelProps?: TypographyProps;
  value?: number | string | string[] | (number | undefined)[] | null;
  /**
   * For numbers these are spread last, so they win over `color` and the "body1" variant.
   */
  valueProps?: TypographyProps;
  /** For numbers. Null shows them unrounded. */
  decimals?: NumberProps['decimals'];
  /** Index of the row, for the stripes */
  index?: number;
  isReversedColors?: boolean;
  /**
   * Spread after the row's own style, so a `style` in here replaces the padding and the stripe
   * instead of adding to them.
   */
  containerProps?: StackProps;
  /** Replaces the value */
  ValueComponent?: ReactNode;
  isSmall?: boolean;
};

/** A label and its value. Every other row has a background. */
export const StripedDataRow = memo(function StripedDataRow({
  label,
  labelProps,
  value,
  valueProps,
  decimals = 2,
  color,
  unit,
  prefix,
  index,
  isReversedColors = false,
  containerProps,
  ValueComponent,
  isSmall,
}: StripedDataRowProps) {
  // Comparing the two booleans flips the pattern: rows 0, 2 and 4 are filled by default, rows 1, 3
  // and 5 with `isReversedColors`. A row without an index is never filled.
  const isFilled = index !== undefined && (index % 2 === 0) !== isReversedColors;

  const showValue = () => {
    // A string is taken as finished text: "1.005" stays as it is, and `decimals`, `unit` and
    // `prefix` have no effect on it.
    if (typeof value === 'string') return <Typography {...valueProps}>{value}</Typography>;
    if (isTexts(value)) return <Typography>{value.join(', ')}</Typography>;
    return (
      <Numbergraphy
        prefix={prefix}
        value={value}
        variant="body1"
        decimals={decimals}
        color={color}
        unit={unit}
        {...valueProps}
      />
    );
  };

  return (
    <HStack
      justifyContent="space-between"
      style={[styles.row, isSmall && styles.smallRow, isFilled && styles.filled]}
      {...containerProps}
    >
      <Typography color={theme.color.lightGray[200]} underlineColor={theme.color.lightGray[200]} {...labelProps}>
        {label}
      </Typography>
      {ValueComponent ?? <HStack space={1}>{showValue()}</HStack>}
    </HStack>
  );
});

/**
 * The first element is enough, as the type allows no mix of strings and numbers. An empty array is
 * not taken for texts and goes on to Numbergraphy.
 */
const isTexts = (value: StripedDataRowProps['value']): value is string[] =>
  Array.isArray(value) && typeof value[0] === 'string';

const styles = StyleSheet.create({
  row: { paddingVertical: 6, paddingHorizontal: 8, borderRadius: 4 },
  smallRow: { paddingVertical: 4 },
  filled: { backgroundColor: theme.color.darkGray[80] },
});
