/*
 * Lays out one line with a fixed label on the left and "amount @ price" on the right. It serves
 * single trades as well as the sum below the legs, which tests tell apart by the test ID passed
 * in. The price is drawn by the StructurePrice of the cards, not by its namesake in this folder.
 */
import type { BlockRfqLeg } from '../../../api-client/types/blockRfq';
import { HStack } from '../../../design-system/layout/HStack';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import { formatExact } from '../../../model/numbers/formatNumber';
import { StructurePrice } from '../../cards/StructurePrice';

/**
 * `isExact` may be left out for a single trade, whose price is what was agreed; a caller with an
 * average has to pass it.
 */
type Props = { legs: readonly BlockRfqLeg[]; amount: number; price: number; isExact?: boolean; testID?: string };

/** The last line of a table of quotes: how much was traded at which price. */
export const AmountAndPrice = ({ legs, amount, price, isExact = true, testID }: Props) => (
  <HStack space={1} justifyContent="space-between" testID={testID}>
    <Typography variant="body3" color={theme.color.lightGray[200]}>
      {`${t('BlockRFQLegsTable.amount')}  /  ${t('BlockRFQLegsTable.price')}`}
    </Typography>
    <HStack space={1}>
      <Typography variant="body3Bold">{formatExact(amount)}</Typography>
      <Typography variant="body3Bold">@</Typography>
      <StructurePrice legs={legs} price={price} isExact={isExact} typographyVariant="body3Bold" />
    </HStack>
  </HStack>
);
