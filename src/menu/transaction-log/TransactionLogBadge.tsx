/*
 * Shows the type of a transaction and its side in one badge, with only the side coloured.
 */
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { getSideText } from './getSideText';
import { getTypeLabel } from './getTypeLabel';
import { useSideTextColor } from './useSideTextColor';

/**
 * A side of "-" gets no colon after the type. isSpot affects the wording of the side, but not its
 * colour.
 */
type TransactionLogBadgeProps = { transactionType: string; side: string | undefined; isSpot: boolean };

/** The type and direction of an entry. */
export const TransactionLogBadge = ({ transactionType, side, isSpot }: TransactionLogBadgeProps) => (
  <Badge
    label={
      <>
        {getTypeLabel(transactionType)}
        {side !== '-' && ': '}
        <Typography variant="helperTextSemiBold" color={useSideTextColor(side)}>
          {getSideText(side, isSpot)}
        </Typography>
      </>
    }
    labelProps={{ numberOfLines: 1 }}
  />
);
