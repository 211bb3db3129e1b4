/*
 * Shows a profit and its return side by side, as in "profit / return". Either may be undefined and
 * is handed on as such.
 */
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { usePositiveNegativeColorForNumber } from '../../design-system/numbers/usePositiveNegativeColorForNumber';
import { Typography } from '../../design-system/text/Typography';

interface PnlRoiValueProps {
  pnl: number | undefined;
  /** Percent */
  roi: number | undefined;
  currency: string;
  decimals: number;
}

/**
 * The two numbers are coloured separately, each by its own sign. The return has one decimal
 * whatever `decimals` says, which applies to the profit alone.
 */
export const PnlRoiValue = ({ pnl, roi, currency, decimals }: PnlRoiValueProps) => (
  <HStack>
    <Numbergraphy value={pnl} unit={currency} decimals={decimals} color={usePositiveNegativeColorForNumber(pnl)} />
    <Typography> / </Typography>
    <Numbergraphy value={roi} unit="%" decimals={1} color={usePositiveNegativeColorForNumber(roi)} />
  </HStack>
);
