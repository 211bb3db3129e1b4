import { usePositiveNegativeColorForNumber } from '../../../design-system/numbers/usePositiveNegativeColorForNumber';
import { Typography } from '../../../design-system/text/Typography';

type ColoredAmountProps = {
  /** Decides the colour */
  value: number | string | null | undefined;
  /** For costs: positive amounts are red */
  isInverted?: boolean;
  children: string;
};

/** An amount in the colour of a gain or a loss. */
export const ColoredAmount = ({ value, isInverted, children }: ColoredAmountProps) => (
  <Typography variant="body3" color={usePositiveNegativeColorForNumber(value, isInverted)}>
    {children}
  </Typography>
);
