/*
 * Shows an amount in the settlement currency, coloured by its sign, with a dash in place of a
 * missing figure.
 */
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { usePositiveNegativeColorForNumber } from '../../design-system/numbers/usePositiveNegativeColorForNumber';

interface PnlValueProps {
  /**
   * Undefined while the figure isn't known.
   */
  pnl: number | undefined;
  /**
   * Only the unit beside the number; it has no say in the decimals.
   */
  settlementCurrency: string;
  /** Determines the decimals */
  baseCurrency: string;
}

/** A position's profit or loss. */
export const PnlValue = ({ pnl, settlementCurrency, baseCurrency }: PnlValueProps) => (
  <Numbergraphy
    variant="body1Bold"
    value={pnl}
    unit={settlementCurrency}
    currency={baseCurrency}
    color={usePositiveNegativeColorForNumber(pnl)}
    showDashForNullValues
  />
);
