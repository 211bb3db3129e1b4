import type { BlockRfqRecord } from '../../../api-client/types/blockRfq';
import { HorizontalDivider } from '../../../design-system/layout/HorizontalDivider';
import { VStack } from '../../../design-system/layout/VStack';
import { Typography } from '../../../design-system/text/Typography';
import { t } from '../../../i18n/translate';
import { AmountAndPrice } from './AmountAndPrice';

/** The amount and price of each maker's trade. */
export const BlockRFQTradeQuotesTable = ({ blockRfq: { legs, trades = [], taker } }: { blockRfq: BlockRfqRecord }) => (
  <VStack space={1}>
    {trades.map(({ maker, amount, price }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the trades have no other names, and never change
      <VStack key={index} space={1}>
        {index > 0 && <HorizontalDivider />}
        <Typography variant="body3SemiBold">
          {(taker && maker) || `${t('BlockRFQTradeQuotesTable.trade')} ${index + 1}`}
        </Typography>
        <AmountAndPrice legs={legs} amount={amount} price={price} testID="quoted-trade" />
      </VStack>
    ))}
  </VStack>
);
