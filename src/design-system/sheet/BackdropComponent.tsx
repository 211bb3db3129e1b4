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
      // In browsers, the Escape key closes the sheet
      {...(disableBackdropPress || Platform.OS === 'web' ? noScreenReaderLabel : closeLabel())}
      {...props}
    />
  );
}

// Not empty, as the library would then use its own English hint
const closeLabel = () => ({ accessibilityLabel: t('BottomSheetHeader.close'), accessibilityHint: ' ' });
