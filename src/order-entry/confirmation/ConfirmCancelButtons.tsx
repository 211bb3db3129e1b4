import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { t } from '../../i18n/translate';

export type ConfirmCancelProps = {
  /** Missing while there is nothing to confirm. */
  onConfirm?: () => void;
  /** Missing while the order is being sent. */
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
