/*
 * Lays out the sections for both orders above the buttons that cancel and apply. The entries live
 * in the two forms passed in, and the sections write straight to them, so "Apply" has nothing to
 * save and just dismisses. The close icon and "Cancel" share one handler, which dismisses and
 * resets both forms. The local state holds no more than whether the explanations show.
 */
import { useState } from 'react';
import type { OrderSpecification } from '../../api-client/types/orders';
import { useSetting } from '../../config/useSetting';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { IconButton } from '../../design-system/press/IconButton';
import { Pressable } from '../../design-system/press/Pressable';
import { DoubleTapShield } from '../../design-system/sheet/DoubleTapShield';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { roundTypedEntry } from '../../trading/orders/typedEntry';
import { TPSLFormSection } from './TPSLFormSection';
import type { LinkedOrderForm } from './useLinkedOrderForm';
import { type StopLossType, stopLossTypes } from './useStopLoss';
import { type TakeProfitType, takeProfitTypes } from './useTakeProfit';

/**
 * `TPSLButton` takes these props from its parent, except for `onDismiss`: that one it supplies
 * itself, to close the sheet.
 */
export type TPSLFormProps = {
  /**
   * The state behind both forms is kept outside the sheet, so the entries are still there when it
   * opens again.
   */
  takeProfit: LinkedOrderForm<TakeProfitType>;
  stopLoss: LinkedOrderForm<StopLossType>;
  /** The order that they belong to, as currently entered */
  primaryOrderSpec: OrderSpecification;
  markPrice: number | undefined;
  /**
   * Closes the sheet without touching the entries, so a reset has to be asked for separately.
   */
  onDismiss: () => void;
};

/** Changes take effect at once, not only with "Apply". "Cancel" turns both orders off. */
export function TPSLForm({ takeProfit, stopLoss, primaryOrderSpec, markPrice, onDismiss }: TPSLFormProps) {
  const [showInfo, setShowInfo] = useState(false);
  // With the setting on, "Apply" gets no `subject`. With it off, the subject is the text of all
  // fields in both forms, so it changes when a press rounds a price.
  const [isOrderConfirmed] = useSetting('orderConfirmationEnabled');
  // This isn't an undo of the latest edits. If a take profit at 120 was applied earlier, opening
  // the form again and cancelling switches it off and clears the 120, which the ticker then
  // replaces.
  const cancel = () => {
    onDismiss();
    takeProfit.resetState();
    stopLoss.resetState();
  };
  // Both sections get the same values, so the info button opens and closes both explanations
  // together.
  const section = { showInfo, primaryOrderSpec, markPrice };
  return (
    <VStack space={2}>
      <HStack justifyContent="space-between">
        <HStack space={1}>
          <Pressable
            role="button"
            aria-label={t('TPSLFormHeader.info')}
            aria-expanded={showInfo}
            biggerHitbox
            onPress={() => setShowInfo(!showInfo)}
          >
            <Icon name="informationCircle" size={20} color={showInfo ? theme.color.primary[200] : undefined} />
          </Pressable>
          <Typography variant="h6">{t('TPSLFormHeader.title')}</Typography>
        </HStack>
        <IconButton icon="close" size={14} biggerHitbox aria-label={t('BottomSheetHeader.close')} onPress={cancel} />
      </HStack>
      <TPSLFormSection
        {...section}
        id="takeProfit"
        form={takeProfit}
        orderTypes={takeProfitTypes}
        title={t('TPSLForm.profitSection.title')}
        info={t('TPSLForm.profitSection.info')}
      />
      <TPSLFormSection
        {...section}
        id="stopLoss"
        form={stopLoss}
        orderTypes={stopLossTypes}
        title={t('TPSLForm.lossSection.title')}
        info={t('TPSLForm.lossSection.info')}
      />
      <HStack space={2}>
        <Button variant="secondary" style={{ flex: 1 }} onPress={cancel} testID="TPSLForm.cancel">
          {t('TPSLForm.buttons.cancel')}
        </Button>
        <Button
          style={{ flex: 1 }}
          // Where no confirmation shows the prices, a press that rounds one doesn't count
          subject={isOrderConfirmed ? undefined : JSON.stringify([takeProfit.fields, stopLoss.fields])}
          onPressIn={roundTypedEntry}
          onPress={onDismiss}
          testID="TPSLForm.apply"
        >
          {t('TPSLForm.buttons.apply')}
        </Button>
      </HStack>
      <DoubleTapShield />
    </VStack>
  );
}
