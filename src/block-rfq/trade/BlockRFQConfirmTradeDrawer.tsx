/*
 * Shows the pressed trade for a last check and sends it on confirmation. The summary and the
 * request both use the `trade` prop, so what is displayed is what gets sent. While the trade is
 * under way, the buttons are disabled and the sheet is marked busy. After a successful trade the
 * event is tracked, the drawer below is closed if this one is still mounted, and the caller is
 * asked to show the filled RFQ.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { useIsMounted } from '../../design-system/layout/useIsMounted';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { ContentAboveButtons } from '../../design-system/sheet/ContentAboveButtons';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import isBasisTrade from '../../model/block-rfq/isBasisTrade';
import { getStrategyName } from '../../model/block-rfq/strategyOfStructure';
import { useIsUnderWay } from '../../session/actions/ActionsContext';
import { useOnLockOrUserChange } from '../../session/useOnLockOrUserChange';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { shouldCloseSheet } from '../../trading/orders/shouldCloseSheet';
import { useBlockRfqFeeDiscount } from '../live/useBlockRfqFeeDiscount';
import { BlockRFQLegsTable } from '../summaries/BlockRFQLegsTable';
import { RfqSheetHeader } from '../summaries/RfqSheetHeader';
import { SideBadge } from '../summaries/SideBadge';
import type { PressedTrade } from './PressedTrade';
import { getRfqTradeKey, useAcceptBlockRfq } from './useAcceptBlockRfq';

type Props = {
  isOpen: boolean;
  /**
   * Carries its own copy of the choice made in the form: the RFQ, the side, the price and the time
   * in force.
   */
  trade: PressedTrade;
  /** As in the drawer below */
  currency: string;
  /**
   * Closes this drawer only; the one below stays open until `onSuccess`.
   */
  onDismiss: () => void;
  /** Closes the drawer below */
  onSuccess: () => void;
  /** Shows the RFQ if it is filled, and resolves to whether it is */
  onTrade: (blockRfqId: number) => Promise<boolean>;
};

/** Asks the taker to confirm a trade, and sends it. */
export function BlockRFQConfirmTradeDrawer({ isOpen, trade, currency, onDismiss, onSuccess, onTrade }: Props) {
  const { trackEvent } = useAnalytics();
  // The hook gets `onTrade` too, so the callback can be called from there as well as at the end of
  // `confirm`.
  const accept = useAcceptBlockRfq(onTrade);
  const { block_rfq_id, legs, hedge, amount } = trade.blockRfq;
  // Keyed by the RFQ's id rather than kept in local state, so the flag follows the action and not
  // this component's lifetime.
  const isSending = useIsUnderWay(getRfqTradeKey(block_rfq_id));

  // A confirmation must not outlast the session it was opened in.
  useOnLockOrUserChange(onDismiss);
  // A ref rather than a value, because `confirm` has to read it after its awaits, when the
  // closure's values may be outdated.
  const isMounted = useIsMounted();

  // Runs to its end even if the RFQ is filled first, which closes both sheets
  const confirm = async () => {
    // Not awaited here: the pending promise itself goes to `shouldCloseSheet`, and its result is
    // read afterwards.
    const outcome = accept(trade);
    // Closing is decided separately from success, so this drawer can be dismissed for an outcome
    // that ends the function on the next line.
    if (await shouldCloseSheet(outcome)) onDismiss();
    // Any status but 'done' stops here, so no executed trade is tracked and the drawer below is
    // not told of a success.
    if ((await outcome).status !== 'done') return;
    // Reduces the legs to their instrument names, which keeps ratios and directions out of the
    // event.
    const names = legs.map(({ instrument_name }) => ({ instrument_name }));
    trackEvent('block_rfq_taker_trade_executed', { legs: names, hedge: hedge?.instrument_name, amount });
    // The RFQ may have been filled and both sheets closed during the awaits. Only this call is
    // skipped then; the tracking above and `onTrade` below still run.
    if (isMounted.current) onSuccess();
    // Comes after `onSuccess`, so the drawer below is told to close before the RFQ is shown. The
    // resolved boolean is not needed here.
    await onTrade(block_rfq_id);
  };

  const title = t('BlockRFQConfirmTradeDrawer.title');
  return (
    <BottomSheet isOpen={isOpen} onDismiss={onDismiss} isBusy={isSending} aria-label={title} withContainer={false}>
      <ContentAboveButtons
        buttons={
          <HStack space={1}>
            <Button variant="secondary" isDisabled={isSending} onPress={onDismiss} style={styles.button}>
              {t('BlockRFQConfirmTradeDrawer.cancel')}
            </Button>
            <Button isDisabled={isSending} onPress={confirm} style={styles.button} testID="confirm-trade">
              {t('BlockRFQConfirmTradeDrawer.confirm')}
            </Button>
          </HStack>
        }
      >
        <VStack space={2} testID="trade-confirmation">
          <RfqSheetHeader title={title} blockRfqId={block_rfq_id} isDisabled={isSending} onClose={onDismiss} />
          <VStack>
            <Note text={t('BlockRFQConfirmTradeDrawer.areYouSure')} />
            <Note text={t('BlockRFQConfirmTradeDrawer.doubleCheck')} />
          </VStack>
          <TradeSummary trade={trade} currency={currency} />
        </VStack>
      </ContentAboveButtons>
    </BottomSheet>
  );
}

const Note = ({ text }: { text: string }) => (
  <Typography variant="body3" color={theme.color.lightGray[80]}>
    {text}
  </Typography>
);

/**
 * Lists the strategy, its badges and the legs at the price of the trade. A buy is shown on the
 * 'ask' side of the table and a sell on the 'bid' side, since the taker trades against the
 * opposite quote. A cross currency spread gets no single currency.
 */
function TradeSummary({ trade, currency }: Pick<Props, 'trade' | 'currency'>) {
  const { blockRfq, direction, price } = trade;
  const { legs, hedge, amount } = blockRfq;
  const feeDiscount = useBlockRfqFeeDiscount(blockRfq);
  // The strategy depends on the proportions of the legs, so each ratio stands in for the amount:
  // ratios 1 and 2 are passed as amounts 1 and 2, whatever the size of the RFQ.
  const strategyName = getStrategyName(legs.map((leg) => ({ ...leg, amount: leg.ratio })));
  return (
    <>
      <VStack space={0.5}>
        <Typography variant="body4" color={theme.color.lightGray[200]}>
          {t('BlockRFQStrategySectionHeader.strategy')}
        </Typography>
        <HStack space={1} style={styles.strategy}>
          <SideBadge direction={direction} />
          <Typography variant="body1Bold">{strategyName}</Typography>
          {isBasisTrade(legs, hedge, amount) && (
            <Badge
              variant="transparent"
              label={t('BlockRFQStrategySectionHeader.basisTrade')}
              style={styles.basisTrade}
            />
          )}
          {feeDiscount && (
            <Badge
              variant="transparent"
              label={`~${feeDiscount} ${t('BlockRFQStrategySectionHeader.hedgeFeeWaived')}`}
              style={styles.waived}
            />
          )}
        </HStack>
      </VStack>
      <BlockRFQLegsTable
        legs={legs}
        hedge={hedge}
        amount={amount}
        aggregatePrice={price}
        hasAllDecimals
        side={direction === 'buy' ? 'ask' : 'bid'}
        currency={strategyName === 'Cross Currency Spread' ? undefined : currency}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1 },
  strategy: { flexWrap: 'wrap' },
  basisTrade: { borderColor: theme.color.primary[200] },
  waived: { borderColor: theme.color.success[200] },
});
