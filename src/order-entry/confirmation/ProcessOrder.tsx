import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet } from 'react-native';
import type { TickerRecord } from '../../api-client/types/instruments';
import type { OrderSpecification } from '../../api-client/types/orders';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { BottomSheetHeader } from '../../design-system/sheet/BottomSheetHeader';
import { PressShield } from '../../design-system/sheet/PressShield';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { ConfirmationCases } from '../processing/ConfirmationCases';
import type { EstimatedMargins } from '../processing/estimatedMargins';
import { getPriceCrypto } from '../processing/getPriceCrypto';
import { ConfirmCancelButtons } from './ConfirmCancelButtons';
import { DeepIntoTheMarketOrderConfirmation } from './DeepIntoTheMarketOrderConfirmation';
import { MainOrderConfirmation } from './MainOrderConfirmation';
import { MarginsConfirmation } from './MarginsConfirmation';

/** What `useProcessOrder` gives for the sheet. */
export type ProcessOrderProps = {
  isDrawerOpen: boolean;
  /** Drops the order, unless it is sent already. */
  onDrawerClose: () => void;
  confirmationType: ConfirmationCases | null;
  /** None when the step has been accepted. */
  onAccept?: () => void;
  /** As it goes out */
  orderSpec?: OrderSpecification;
  /** The latest, for what the order is compared with */
  tickerData: TickerRecord | null | undefined;
  /** None when they are unknown */
  estimatedMargins?: EstimatedMargins;
  isSending?: boolean;
};

/** Asks, step by step, whether the order is meant as it is. */
export function ProcessOrder({ isDrawerOpen, onDrawerClose, isSending, ...step }: ProcessOrderProps) {
  return (
    <BottomSheet
      isOpen={isDrawerOpen}
      onDismiss={onDrawerClose}
      isBusy={isSending}
      aria-label={step.orderSpec && formatInstrumentName(step.orderSpec.instrument_name)}
      withContainer={false}
      enableDynamicSizing
    >
      <BottomSheetScrollView showsVerticalScrollIndicator={false} style={styles.sheet}>
        <Step key={step.confirmationType} {...step} onCancel={isSending ? undefined : onDrawerClose} />
      </BottomSheetScrollView>
    </BottomSheet>
  );
}

type StepProps = Omit<ProcessOrderProps, 'isDrawerOpen' | 'onDrawerClose' | 'isSending'> & { onCancel?: () => void };

function Step({ confirmationType, orderSpec, tickerData, estimatedMargins, onAccept, onCancel }: StepProps) {
  if (!orderSpec) return null;
  const name = formatInstrumentName(orderSpec.instrument_name);
  const markPrice = tickerData?.mark_price;
  const order = { orderSpec, currencyPrice: getPriceCrypto(orderSpec, tickerData) };
  const isDeep = confirmationType === ConfirmationCases.DEEP_INTO_MARKET;
  return (
    <VStack space={1}>
      {isDeep ? (
        <BottomSheetHeader
          title={t('orderConfirmation.deepIntoMarketConfirmation')}
          description={name}
          icon="warning"
          iconSize={24}
          iconColor={theme.color.attention[200]}
        />
      ) : (
        <BottomSheetHeader title={<Typography variant="h6">{name}</Typography>} />
      )}
      {confirmationType === ConfirmationCases.MAIN_CONFIRMATION && (
        <MainOrderConfirmation {...order} markPrice={markPrice} />
      )}
      {isDeep && <DeepIntoTheMarketOrderConfirmation {...order} tickerData={tickerData} />}
      {confirmationType === ConfirmationCases.MARGINS_CONFIRMATION && (
        <MarginsConfirmation {...order} markPrice={markPrice} estimatedMargins={estimatedMargins} />
      )}
      <ConfirmCancelButtons onConfirm={onAccept} onCancel={onCancel} />
      <PressShield />
    </VStack>
  );
}

const styles = StyleSheet.create({
  sheet: {
    paddingHorizontal: 24,
    paddingTop: 24,
    paddingBottom: 56,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: theme.color.darkGray[100],
  },
});
