import { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';

type BackdropComponentProps = BottomSheetBackdropProps & { disableBackdropPress?: boolean };

/** Dims the screen behind a sheet. A tap on it closes the sheet. */
export function BackdropComponent({ disableBackdropPress, ...props }: BackdropComponentProps) {
  return (
    <BottomSheetBackdrop
      opacity={0.65}
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      pressBehavior={disableBackdropPress ? 'none' : 'close'}
      {...props}
    />
  );
}
