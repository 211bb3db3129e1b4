/*
 * Lays out the form for closing a position by a limit order: current prices, amount, price,
 * toggles and the two buttons. It keeps no state: values and setters come from the result of
 * `usePositionCloseLimit`, and confirming or cancelling is left to the caller.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { t } from '../../i18n/translate';
import { MarketPrices } from './MarketPrices';
import { PositionCloseAmountInput } from './PositionCloseAmountInput';
import { PositionClosePriceInput } from './PositionClosePriceInput';
import { PositionCloseTogglesSection } from './PositionCloseTogglesSection';
import type { usePositionCloseLimit } from './usePositionCloseLimit';

/**
 * Follows the hook's return type, so a field added there becomes a property here. The order itself
 * is left out, as the form only reports that the user confirmed.
 */
type CloseLimitFormProps = Omit<ReturnType<typeof usePositionCloseLimit>, 'order' | 'prepareOrder'> & {
  /**
   * Called by both the amount and the price field.
   */
  onFocusChange: (isFocused: boolean) => void;
  onCancel: () => void;
  onConfirm: () => void;
};

export function CloseLimitForm({ onFocusChange, onCancel, onConfirm, ...form }: CloseLimitFormProps) {
  // `form` is also passed on whole, and each part takes the fields it needs.
  const { instrumentName, direction, canOrder } = form;
  // `direction` picks both the colour and the text of the confirm button, so the two always agree.
  // The button stays disabled until `canOrder` is true.
  return (
    <VStack space={2}>
      <MarketPrices instrumentName={instrumentName} />
      <PositionCloseAmountInput {...form} setIsFocused={onFocusChange} />
      <PositionClosePriceInput {...form} setIsFocused={onFocusChange} />
      <PositionCloseTogglesSection {...form} />
      <HStack space={1}>
        <Button variant="secondary" onPress={onCancel} style={styles.button}>
          {t('PositionCloseLimit.cancel')}
        </Button>
        <Button
          variant={direction === 'buy' ? 'success' : 'error'}
          isDisabled={!canOrder}
          onPress={onConfirm}
          style={styles.button}
          testID="PositionCloseLimit.confirm"
        >
          {t(direction === 'buy' ? 'PositionCloseLimit.buy' : 'PositionCloseLimit.sell')}
        </Button>
      </HStack>
    </VStack>
  );
}

const styles = StyleSheet.create({ button: { flex: 1 } });
