import { useMemo } from 'react';
import type { BlockRfqLeg } from '../../api-client/types/blockRfq';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getInstrumentBasedFormattedValue } from '../../model/block-rfq/getInstrumentBasedFormattedValue';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useBlockGreeksAndTickers } from '../live/useBlockGreeksAndTickers';
import { StringWithCryptoIcon } from './StringWithCryptoIcon';

type Leg = Pick<BlockRfqLeg, 'instrument_name' | 'direction'> & { ratio?: number };

/** What one unit of a structure brings or costs at the order books of its legs. */
export function BlockRFQImpliedBidAsk({ legs, orderType }: { legs: readonly Leg[]; orderType: 'bid' | 'ask' }) {
  const blocks = useMemo(() => [{ legs }], [legs]);
  const [block] = useBlockGreeksAndTickers(blocks).blocks;
  const value = orderType === 'bid' ? block?.impliedBid : block?.impliedAsk;
  return (
    <VStack alignItems="center">
      <Typography variant="helperText" color={theme.color.lightGray[200]}>
        {t(orderType === 'bid' ? 'BlockRFQCard.impliedBid' : 'BlockRFQCard.impliedAsk')}
      </Typography>
      <StringWithCryptoIcon
        currency={value ? ZolvantTypes.splitInstrument(legs[0]?.instrument_name)?.quote_currency : undefined}
        value={value ? getInstrumentBasedFormattedValue({ legs, value }) : '-'}
        typographyVariant="helperTextSemiBold"
        iconSize={12}
      />
    </VStack>
  );
}
