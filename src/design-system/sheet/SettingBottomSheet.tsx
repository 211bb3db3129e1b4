import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { BottomSheet } from './BottomSheet';
import { useNavigationBarHeight } from './useSheetBottomPadding';

type SettingBottomSheetProps = {
  isOpen: boolean;
  /** Called when the sheet closes, unless the parent closed it with `isOpen`. */
  onDismiss: () => void;
  title: string;
  /** As for `BottomSheet` */
  'aria-label'?: string;
  isBusy?: boolean;
  withHeaderCloseButton?: boolean;
  /** Share of the screen's height */
  height: number;
  /** Minimum height of the whole sheet, in px, for a phone without a navigation bar */
  minHeight: number;
  children: ReactNode;
};

/** A sheet that changes one setting. */
export function SettingBottomSheet({ height, minHeight, ...props }: SettingBottomSheetProps) {
  const { height: windowHeight } = useWindowDimensions();
  const barHeight = useNavigationBarHeight();
  return (
    <BottomSheet
      {...props}
      snapPoints={[Math.min(Math.max(height * windowHeight, minHeight + barHeight), windowHeight)]}
      keyboardBehavior="extend"
      space={2}
    />
  );
}
