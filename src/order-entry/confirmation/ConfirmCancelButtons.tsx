import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { t } from '../../i18n/translate';

export type ConfirmCancelProps = {
  /** Without it the order can't be confirmed now. */
  onConfirm?: () => void;
  /** Without it the order is on its way. */
  onCancel?: () => void;
};

export const ConfirmCancelButtons = ({ onConfirm, onCancel }: ConfirmCancelProps) => (
  <HStack space={2}>
    <Button
      variant="secondary"
      isDisabled={!onCancel}
      onPress={onCancel}
      style={{ flex: 1 }}
      testID="ProcessOrder.cancel"
    >
      {t('mainOrderConfirmation.cancel')}
    </Button>
    <Button isDisabled={!onConfirm} onPress={onConfirm} style={{ flex: 1 }} testID="ProcessOrder.create">
      {t('mainOrderConfirmation.create')}
    </Button>
  </HStack>
);
