import { usePositiveNegativeColorForNumber } from '../../../design-system/numbers/usePositiveNegativeColorForNumber';
import { Typography } from '../../../design-system/text/Typography';

type ColoredAmountProps = {
  /** Chooses the colour */
  value: number | string | null | undefined;
  /** For costs: positive ones are red */
  isInverted?: boolean;
  children: string;
};

/** A text about a gain or a loss. */
export const ColoredAmount = ({ value, isInverted, children }: ColoredAmountProps) => (
  <Typography variant="body3" color={usePositiveNegativeColorForNumber(value, isInverted)}>
    {children}
  </Typography>
);
