import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StackActions, useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { DelayedButton } from '../../design-system/buttons/DelayedButton';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { BottomSheetHeader } from '../../design-system/sheet/BottomSheetHeader';
import { useSheetBottomPadding } from '../../design-system/sheet/useSheetBottomPadding';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useTicker } from '../../live/useTicker';
import { getHedgePriceRange, isHedgePriceInRange } from '../../model/block-rfq/hedgeValues';
import { getLegsWithRatio, getTotalAmount } from '../../model/block-rfq/legAmounts';
import { toAllocationRecords, toBlockRfqRequest } from '../../model/block-rfq/toBlockRfqRequest';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAppNavigation } from '../../navigation/routes';
import { useOnLockOrUserChange } from '../../session/useOnLockOrUserChange';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { shouldCloseSheet } from '../../trading/orders/shouldCloseSheet';
import { formatPriceRange } from '../create/formatPriceRange';
import { BlockRFQLegsTable } from '../summaries/BlockRFQLegsTable';
import { BlockRFQMakersList } from '../summaries/BlockRFQMakersList';
import { BlockRFQStrategySectionHeader } from '../summaries/BlockRFQStrategySectionHeader';
import { BlockRFQTakerCollapsible } from '../summaries/BlockRFQTakerCollapsible';
import { Collapsible } from '../summaries/Collapsible';
import type { SubmittedRfq } from './SubmittedRfq';
import { useCreateBlockRfq } from './useCreateBlockRfq';

type Props = { rfq: SubmittedRfq; isOpen: boolean; onDismiss: () => void };

const HEIGHT = ['88%'];
const UPDATE_INTERVAL = { updateInterval: 1000 };

/** Asks to confirm the whole RFQ, and sends it. */
export function BlockRFQConfirmationDrawer({ rfq, isOpen, onDismiss }: Props) {
  const navigation = useAppNavigation();
  const { trackEvent } = useAnalytics();
  const { create, isSending } = useCreateBlockRfq();
  const { legs, hedge, makers, tradeAllocations } = rfq;
  const amount = getTotalAmount(legs) ?? 0;
  const title = t('BlockRFQConfirmationDrawer.confirmRFQ');

  const ticker = useTicker(isOpen ? hedge?.instrument_name : undefined, UPDATE_INTERVAL);
  const range = ticker?.mark_price ? getHedgePriceRange(ticker.mark_price) : undefined;
  const isHedgeStale = !!hedge && !isHedgePriceInRange(hedge.price, range);

  useOnLockOrUserChange(onDismiss);
  const paddingBottom = useSheetBottomPadding(32);

  // While the answer is late, the user may look at other screens, and must not find the RFQ unsent on returning
  const [isSent, setIsSent] = useState(false);
  useFocusEffect(
    useCallback(() => {
      if (isSent) navigation.dispatch(StackActions.popToTop());
    }, [isSent, navigation]),
  );

  const confirm = async () => {
    trackEvent('block_rfq_create_rfq_submit_pressed');
    const outcome = create(toBlockRfqRequest(rfq));
    if (await shouldCloseSheet(outcome)) onDismiss();
    if ((await outcome).status !== 'done') return;
    const names = legs.map(({ instrument_name }) => ({ instrument_name }));
    trackEvent('block_rfq_create_rfq_succeeded', { legs: names, hedge: hedge?.instrument_name, amount });
    setIsSent(true);
  };

  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={onDismiss}
      isBusy={isSending}
      aria-label={title}
      withContainer={false}
      snapPoints={HEIGHT}
    >
      <BottomSheetScrollView showsVerticalScrollIndicator={false} style={styles.sheet}>
        <BottomSheetHeader title={title} closeButton />
        <VStack space={2} testID="rfq-confirmation">
          <Typography variant="body3" color={theme.color.lightGray[200]}>
            {t('BlockRFQConfirmationDrawer.pleaseDoubleCheck')}
          </Typography>
          <BlockRFQTakerCollapsible
            isDisclosed={rfq.isDiscloseIdentity}
            takerName={rfq.takerName}
            tradeAllocations={tradeAllocations && toAllocationRecords(tradeAllocations)}
          />
          <BlockRFQStrategySectionHeader
            strategy={rfq.formattedStrategyName}
            currency={ZolvantTypes.splitInstrument(legs[0]?.instrument_name)?.base_currency ?? ''}
            isBasisTrade={rfq.isBasisTrade}
            feeDiscount={rfq.feeDiscount}
          />
          <BlockRFQLegsTable
            legs={getLegsWithRatio(legs).map(({ instrument_name, direction, ratio }) => ({
              instrument_name,
              direction,
              ratio,
            }))}
            amount={amount}
            hedge={hedge}
            withPriceColor={false}
          />
          <HorizontalDivider />
          {makers.length > 0 ? (
            <Collapsible
              isShowDivider={false}
              headerComponent={<BlockRFQConfirmationMakersSectionHeader makers={makers} />}
              testID="rfq-makers"
            >
              <BlockRFQMakersList makers={makers} />
            </Collapsible>
          ) : (
            <BlockRFQConfirmationMakersSectionHeader makers={makers} />
          )}
        </VStack>
      </BottomSheetScrollView>
      <VStack space={2} style={[styles.buttons, { paddingBottom }]}>
        {isHedgeStale && (
          <Typography variant="body3" color={theme.color.error[200]} testID="hedge-out-of-range">
            {`${t('BlockRFQConfirmationDrawer.hedgePriceRange')} ${formatPriceRange(hedge.instrument_name, range)}`}
          </Typography>
        )}
        <HStack space={1}>
          <Button
            variant="secondary"
            isDisabled={isSending}
            onPress={() => navigation.dispatch(StackActions.pop(tradeAllocations ? 2 : 1))}
            style={styles.button}
            testID="edit-rfq"
          >
            {t('BlockRFQConfirmationDrawer.editRFQ')}
          </Button>
          <DelayedButton
            isDisabled={isSending || isHedgeStale}
            onPress={confirm}
            style={styles.button}
            testID="confirm-rfq"
          >
            {t('BlockRFQConfirmationDrawer.confirmRFQ')}
          </DelayedButton>
        </HStack>
      </VStack>
    </BottomSheet>
  );
}

export const BlockRFQConfirmationMakersSectionHeader = ({ makers }: { makers: readonly string[] }) => (
  <HStack space={1}>
    <Typography variant="body3SemiBold">{t('BlockRFQConfirmationMakersSectionHeader.makers')}</Typography>
    <Badge label={makers.length > 0 ? String(makers.length) : t('BlockRFQConfirmationMakersSectionHeader.all')} />
  </HStack>
);

const styles = StyleSheet.create({
  sheet: {
    flex: 1,
    paddingHorizontal: 24,
    paddingTop: 24,
    backgroundColor: theme.color.darkGray[100],
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  buttons: { paddingHorizontal: 24, paddingTop: 16, backgroundColor: theme.color.darkGray[100] },
  button: { flex: 1, paddingHorizontal: 8 },
});
