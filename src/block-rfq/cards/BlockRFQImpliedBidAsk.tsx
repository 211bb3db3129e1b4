/*
 * Shows a caption with the implied bid or ask, and below it the price, drawn by StructurePrice for
 * the given legs.
 */
import { memo } from 'react';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { StructurePrice } from './StructurePrice';

/**
 * The component is memoised with a shallow comparison, so `legs` has to be the same array between
 * renders for a re-render to be skipped.
 */
type Props = { legs: readonly { instrument_name: string }[]; orderType: 'bid' | 'ask'; value?: number };

/** The price of one unit of a structure, as implied by the order books of its legs. */
export const BlockRFQImpliedBidAsk = memo(function BlockRFQImpliedBidAsk({ legs, orderType, value }: Props) {
  // An implied price of 0 is passed on as undefined, so it is treated like a missing one.
  return (
    <VStack alignItems="center">
      <Typography variant="helperText" color={theme.color.lightGray[200]}>
        {t(orderType === 'bid' ? 'BlockRFQCard.impliedBid' : 'BlockRFQCard.impliedAsk')}
      </Typography>
      <StructurePrice legs={legs} price={value || undefined} typographyVariant="helperTextSemiBold" iconSize={12} />
    </VStack>
  );
});
