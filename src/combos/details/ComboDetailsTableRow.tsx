/*
 * Formats one level of a combo's book and lays it out in five columns: bid amount, bid, mark, ask,
 * ask amount. The instrument name goes into the formatting of all figures, and unknown ones become
 * dashes. Implied prices appear as a smaller second line under bid and ask.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { formatComboDecimalPlaces, NumericFieldType } from '../../trading/formatComboDecimalPlaces';

/**
 * All props are strings, numbers or booleans, so the shallow comparison of memo can skip unchanged
 * rows. An object or a function made on each render would defeat it.
 */
type Props = {
  /** Determines the number of decimals */
  instrumentName: string;
  bidAmount?: number;
  bidPrice?: number;
  /**
   * Undefined or 0 leaves out the second line under the bid; the same goes for the ask.
   */
  bidImplied?: number;
  /**
   * The table passes it to its first row; the further levels show a dash here.
   */
  markPrice?: number;
  askPrice?: number;
  askImplied?: number;
  askAmount?: number;
  /**
   * On unless turned off, as the table does for its last row.
   */
  withBorderBottom?: boolean;
};

const { success, error, lightGray } = theme.color;

/** One level of a combo's book, on both sides. Memoized, as most levels stay the same when the book changes. */
export const ComboDetailsTableRow = memo(function ComboDetailsTableRow({
  instrumentName,
  withBorderBottom = true,
  ...figures
}: Props) {
  const price = (value: number | undefined) => formatComboDecimalPlaces(instrumentName, value, NumericFieldType.Price);
  const amount = (value: number | undefined) =>
    formatComboDecimalPlaces(instrumentName, value, NumericFieldType.Amount);
  // Implied prices are tested as numbers, before formatting: a formatted zero such as 0.0000 is a
  // non-empty string and would be shown. A mark price of 0 has no such test and does appear as
  // 0.0000.
  return (
    <>
      <HStack space={0.5} alignItems="flex-start" style={styles.row}>
        <Typography variant="body4" style={styles.column}>
          {amount(figures.bidAmount)}
        </Typography>
        <Price value={price(figures.bidPrice)} color={success[200]} align="right">
          {figures.bidImplied ? price(figures.bidImplied) : undefined}
        </Price>
        <Price value={price(figures.markPrice)} align="center" />
        <Price value={price(figures.askPrice)} color={error[200]} align="left">
          {figures.askImplied ? price(figures.askImplied) : undefined}
        </Price>
        <Typography variant="body4" style={[styles.column, styles.atRight]}>
          {amount(figures.askAmount)}
        </Typography>
      </HStack>
      {withBorderBottom && <HorizontalDivider />}
    </>
  );
});

type PriceProps = {
  /**
   * Already formatted, with a dash for an unknown price.
   */
  value: string;
  color?: string;
  align: 'left' | 'center' | 'right';
  /** The implied price */
  children?: string;
};

/**
 * Without children there is no second line at all, so rows without implied prices are lower.
 */
const Price = ({ value, color, align, children }: PriceProps) => (
  <VStack style={styles.column}>
    <Typography variant="body4SemiBold" color={color} style={{ textAlign: align }}>
      {value}
    </Typography>
    {children && (
      <Typography variant="helperText" color={lightGray[80]} style={{ textAlign: align }}>
        {children}
      </Typography>
    )}
  </VStack>
);

const styles = StyleSheet.create({
  row: { paddingHorizontal: 8, paddingVertical: 6 },
  column: { flex: 1 },
  atRight: { textAlign: 'right' },
});
