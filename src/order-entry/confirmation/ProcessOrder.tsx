/*
 * Shows one step of confirming an order in a bottom sheet, with confirm and cancel buttons under
 * it. The step type picks the label for screen readers, the header and the body: the main summary,
 * the warning about a price deep in the market, or the one about margins. Sending and moving
 * between steps are left to the callbacks of the caller; here the props are only split between the
 * sheet and the step.
 */
import type { TickerRecord } from '../../api-client/types/instruments';
import type { OrderSpecification } from '../../api-client/types/orders';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { BottomSheetHeader } from '../../design-system/sheet/BottomSheetHeader';
import { ContentAboveButtons } from '../../design-system/sheet/ContentAboveButtons';
import { DoubleTapShield } from '../../design-system/sheet/DoubleTapShield';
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

/** The `confirmation` that `useProcessOrder` returns. */
export type ProcessOrderProps = {
  isDrawerOpen: boolean;
  /** Drops the order, unless it has been sent. */
  onDrawerClose: () => void;
  /**
   * With null, none of the bodies match, so an order shows just the header with its instrument
   * name.
   */
  confirmationType: ConfirmationCases | null;
  /** Missing once the step has been accepted. */
  onAccept?: () => void;
  /** As it will be sent */
  orderSpec?: OrderSpecification;
  /** The latest ticker, to compare the order with */
  tickerData: TickerRecord | null | undefined;
  /** Missing if they are unknown */
  estimatedMargins?: EstimatedMargins;
  /**
   * While true, the cancel button gets no handler, though the sheet still receives onDrawerClose
   * beside its busy flag.
   */
  isSending?: boolean;
};

/** The sheet in which the user confirms an order, step by step. */
export function ProcessOrder({ isDrawerOpen, onDrawerClose, onAccept, isSending, ...step }: ProcessOrderProps) {
  // The type is also the key of the content, so a change of step remounts the buttons and the
  // DoubleTapShield instead of carrying their state over from the step before.
  const { confirmationType, orderSpec } = step;
  return (
    <BottomSheet
      isOpen={isDrawerOpen}
      onDismiss={onDrawerClose}
      isBusy={isSending}
      aria-label={nameStep(step)}
      withContainer={false}
    >
      <ContentAboveButtons
        key={confirmationType}
        buttons={
          <>
            <ConfirmCancelButtons onConfirm={onAccept} onCancel={isSending ? undefined : onDrawerClose} />
            <DoubleTapShield />
          </>
        }
      >
        {orderSpec && <Step {...step} orderSpec={orderSpec} />}
      </ContentAboveButtons>
    </BottomSheet>
  );
}

/** What screen readers say first about a step: a question of its own must not pass for the one before. */
function nameStep({ confirmationType, orderSpec }: Pick<ProcessOrderProps, 'confirmationType' | 'orderSpec'>) {
  if (confirmationType === ConfirmationCases.DEEP_INTO_MARKET) {
    return `${t('orderConfirmation.deepIntoMarketConfirmation')} ${t('deepMarketConfirmation.warning2')}`;
  }
  if (confirmationType === ConfirmationCases.MARGINS_CONFIRMATION) return t('MarginsConfirmation.warning1');
  // The main step goes by its instrument. Without an order the label is undefined.
  return orderSpec && formatInstrumentName(orderSpec.instrument_name);
}

type StepProps = Pick<ProcessOrderProps, 'confirmationType' | 'tickerData' | 'estimatedMargins'> & {
  /**
   * Required here, because ProcessOrder renders Step only once there is an order.
   */
  orderSpec: OrderSpecification;
};

/**
 * Draws the header and at most one body, as the three cases compare the same value.
 */
function Step({ confirmationType, orderSpec, tickerData, estimatedMargins }: StepProps) {
  const name = formatInstrumentName(orderSpec.instrument_name);
  const markPrice = tickerData?.mark_price;
  // Spread into whichever body is shown, so all three get a price worked out from the same order
  // and ticker.
  const order = { orderSpec, currencyPrice: getPriceCrypto(orderSpec, tickerData) };
  // Decides the header too: the warning becomes the title and the instrument name moves to the
  // description.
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
    </VStack>
  );
}
