/*
 * Draws one cell of an option row, with vega above theta or, while isOpenActive is set, the open
 * interest alone. The Greeks go to Greek as numbers, which picks their decimals by size. The open
 * interest becomes a finished string in formatOpenInterest, which needs the instrument's name to
 * choose the unit and the decimals.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Numbergraphy } from '../../../design-system/numbers/Numbergraphy';
import { Typography } from '../../../design-system/text/Typography';
import { getAmountInContracts, isAmountInContracts } from '../../../model/numbers/contracts';
import { getDecimalsAndSteps } from '../../../model/numbers/DecimalsAndSteps';
import { toFixedAndRound } from '../../../model/numbers/decimalArithmetic';
import { getGreekDecimals } from '../../../model/options/getGreekDecimals';

interface VegaThetaCellProps {
  vega: number | undefined;
  theta: number | undefined;
  /** Shows the open interest instead */
  isOpenActive: boolean;
  openInterest: number | undefined;
  instrumentName: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * memo compares props shallowly, so a style object created anew on each render of the parent would
 * make the cell render again too.
 */
export const VegaThetaCell = memo(function VegaThetaCell({
  vega,
  theta,
  isOpenActive,
  openInterest,
  instrumentName,
  style,
}: VegaThetaCellProps) {
  return (
    <View style={[styles.cell, style]}>
      {isOpenActive ? (
        <Typography variant="body4">{formatOpenInterest(instrumentName, openInterest)}</Typography>
      ) : (
        <>
          <Greek value={vega} />
          <Greek value={theta} />
        </>
      )}
    </View>
  );
});

/** Large figures have no decimals, so that they fit on one line. */
const Greek = ({ value }: { value: number | undefined }) => (
  <Numbergraphy
    variant="body4"
    value={value}
    decimals={Math.abs(value ?? 0) < 10_000 ? getGreekDecimals(value) : 0}
    numberOfLines={1}
  />
);

function formatOpenInterest(name: string, openInterest: number | undefined): string {
  const isInContracts = isAmountInContracts({ instrument: name });
  // Instruments that count in contracts are converted first: in the rows test, 250 of an
  // instrument with a contract size of 10 becomes 25.
  const value = isInContracts ? getAmountInContracts(name, openInterest ?? 0) : openInterest;
  return value === 0 ? '-' : toFixedAndRound(value ?? 0, getDecimalsAndSteps(name).sizeDecimals);
}

const styles = StyleSheet.create({ cell: { flex: 1, alignItems: 'flex-end', justifyContent: 'center' } });
