import { useWindowDimensions } from 'react-native';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { useIsEditing } from '../../design-system/sheet/useIsEditing';
import { useNavigationBarHeight } from '../../design-system/sheet/useSheetBottomPadding';
import { t } from '../../i18n/translate';
import { Calculator } from './Calculator';
import type { CalculatorOrder } from './useCalculator';

type Props = CalculatorOrder & { isOpen: boolean; onDismiss: () => void };

/** px; fits the whole calculator above a phone's navigation bar */
const MIN_HEIGHT = 350;

export function CalculatorDrawer({ isOpen, onDismiss, ...order }: Props) {
  const [isEditing, setIsEditing] = useIsEditing();
  const { height } = useWindowDimensions();
  const barHeight = useNavigationBarHeight();
  return (
    <BottomSheet
      isOpen={isOpen}
      title={t('CalculatorDrawer.calculator')}
      withHeaderCloseButton
      // Higher while the user types, to leave room for the keyboard
      snapPoints={[isEditing ? '80%' : Math.max(0.44 * height, MIN_HEIGHT + barHeight)]}
      onDismiss={() => {
        setIsEditing(false);
        onDismiss();
      }}
    >
      <Calculator {...order} setIsEditing={setIsEditing} />
    </BottomSheet>
  );
}
