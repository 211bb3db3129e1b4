import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';
import { Calculator } from './Calculator';
import type { CalculatorOrder } from './useCalculator';

type Props = CalculatorOrder & { isOpen: boolean; onDismiss: () => void };

/** px, with all that the calculator shows */
const LEAST_HEIGHT = 350;

export function CalculatorDrawer({ isOpen, onDismiss, ...order }: Props) {
  const [isEditing, setIsEditing] = useState(false);
  const { height } = useWindowDimensions();
  return (
    <BottomSheet
      isOpen={isOpen}
      title={t('CalculatorDrawer.calculator')}
      withHeaderCloseButton
      // Above, there is room for the keyboard
      snapPoints={[isEditing ? '80%' : Math.max(0.44 * height, LEAST_HEIGHT)]}
      onDismiss={() => {
        setIsEditing(false);
        onDismiss();
      }}
    >
      <Calculator {...order} setIsEditing={setIsEditing} />
    </BottomSheet>
  );
}
