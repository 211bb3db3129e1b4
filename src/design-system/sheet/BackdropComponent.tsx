import { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { Platform } from 'react-native';
import { t } from '../../i18n/translate';
import { noScreenReaderLabel } from './noScreenReaderLabel';

type BackdropComponentProps = BottomSheetBackdropProps & { disableBackdropPress?: boolean };

/** Dims the screen behind a sheet. A tap on it closes the sheet. */
export function BackdropComponent({ disableBackdropPress, ...props }: BackdropComponentProps) {
  return (
    <BottomSheetBackdrop
      opacity={0.65}
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      pressBehavior={disableBackdropPress ? 'none' : 'close'}
      // Browsers have the Escape key for it
      {...(disableBackdropPress || Platform.OS === 'web' ? noScreenReaderLabel : spoken())}
      {...props}
    />
  );
}

// An empty hint would bring the platform's own back
const spoken = () => ({ accessibilityLabel: t('BottomSheetHeader.close'), accessibilityHint: ' ' });
