/*
 * Shows an amount with its currency in a bottom sheet input that cannot be edited. The caller
 * picks the number of decimals, so the same field serves amounts and fees.
 */
import { BottomSheetInputBase } from '../../../design-system/sheet/BottomSheetInputBase';
import { Typography } from '../../../design-system/text/Typography';
import { toFixedAndRound } from '../../../model/numbers/decimalArithmetic';

/**
 * An undefined amount leaves the value empty, so the placeholder shows; 0 still counts as an
 * amount and is formatted.
 */
type AmountFieldProps = { label: string; amount: number | undefined; currency: string; decimals: number };

/** A read-only amount. */
export const AmountField = ({ label, amount, currency, decimals }: AmountFieldProps) => (
  <BottomSheetInputBase
    label={label}
    editable={false}
    value={amount === undefined ? '' : toFixedAndRound(amount, decimals)}
    placeholder="0.00000000"
    rightElement={<Typography style={{ opacity: 0.5 }}>{currency}</Typography>}
  />
);
