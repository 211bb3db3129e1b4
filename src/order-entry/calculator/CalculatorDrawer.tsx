import { useState } from 'react';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';
import { Calculator } from './Calculator';
import type { CalculatorOrder } from './useCalculator';

type Props = CalculatorOrder & { isOpen: boolean; onDismiss: () => void };

export function CalculatorDrawer({ isOpen, onDismiss, ...order }: Props) {
  const [isEditing, setIsEditing] = useState(false);
  return (
    <BottomSheet
      isOpen={isOpen}
      title={t('CalculatorDrawer.calculator')}
      withHeaderCloseButton
      // Room for the keyboard
      snapPoints={[isEditing ? '80%' : '44%']}
      onDismiss={() => {
        setIsEditing(false);
        onDismiss();
      }}
    >
      <Calculator {...order} setIsEditing={setIsEditing} />
    </BottomSheet>
  );
}
