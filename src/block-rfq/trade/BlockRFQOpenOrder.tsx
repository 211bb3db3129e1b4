/*
 * Shows the side and price of a waiting trigger order, with a button to cancel it. The RFQ is read
 * from the store by id, so the panel disappears by itself once the order leaves the 'untriggered'
 * state. The cancel action and its progress flag are tied together by a key made from the same id.
 */
import type { ReactNode } from 'react';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useIsUnderWay } from '../../session/actions/ActionsContext';
import { useAppSelector } from '../../store/hooks';
import { blockRfqByIdSelector } from '../../store/selectors/blockRfqSelectors';
import { StructurePrice } from '../cards/StructurePrice';
import { getTriggerCancelKey, useBlockRfqCancels } from './useBlockRfqCancels';

/** The taker's trigger order on an RFQ, which waits until a quote reaches its price. */
export function BlockRFQOpenOrder({ blockRfqId }: { blockRfqId: number }) {
  // The selector may find nothing, for instance after the RFQ has left the store; the fallbacks
  // below cover that.
  const blockRfq = useAppSelector((state) => blockRfqByIdSelector(state, blockRfqId));
  const { cancelTrigger } = useBlockRfqCancels();
  // Disables the button while a cancellation is under way, which prevents a second request for the
  // same order.
  const isCancelling = useIsUnderWay(getTriggerCancelKey(blockRfqId));
  // A missing RFQ becomes an empty object, so `trigger` is undefined and the check below ends the
  // render without an error.
  const { trade_trigger: trigger, legs = [] } = blockRfq ?? {};
  // Covers both a missing order and one in another state. It has to stay below the hooks, which
  // must run in the same order on every render.
  if (trigger?.state !== 'untriggered') return null;

  const isBuy = trigger.direction === 'buy';
  // One colour for the side and the price: green shades for a buy, red for a sell.
  const color = theme.color[isBuy ? 'success' : 'error'][100];
  return (
    <VStack space={1} testID="rfq-open-order">
      <Typography variant="body1Bold">{t('BlockRFQOpenOrder.openOrder')}</Typography>
      <HStack space={1} justifyContent="space-between" alignItems="flex-end">
        <Labelled label={t('BlockRFQOpenOrder.side')}>
          <Typography variant="body1Bold" color={color}>
            {t(isBuy ? 'BlockRFQOpenOrder.buy' : 'BlockRFQOpenOrder.sell').toUpperCase()}
          </Typography>
        </Labelled>
        <Labelled label={t('BlockRFQOpenOrder.price')} isAtRight>
          <StructurePrice legs={legs} price={trigger.price} isExact typographyVariant="body1Bold" color={color} />
        </Labelled>
        <Button
          variant="secondary"
          xsmall
          isDisabled={isCancelling}
          onPress={() => void cancelTrigger(blockRfqId)}
          testID="cancel-trigger"
        >
          {t('BlockRFQOpenOrder.cancel')}
        </Button>
      </HStack>
    </VStack>
  );
}

/**
 * Puts a small grey label above its content. Aligning the price to the right also lines its label
 * up with the end of the number.
 */
const Labelled = ({ label, isAtRight, children }: { label: string; isAtRight?: boolean; children: ReactNode }) => (
  <VStack alignItems={isAtRight ? 'flex-end' : 'flex-start'}>
    <Typography variant="body4" color={theme.color.lightGray[200]}>
      {label}
    </Typography>
    {children}
  </VStack>
);
