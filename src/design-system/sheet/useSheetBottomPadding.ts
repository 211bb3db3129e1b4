import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** px between the last button of a sheet and its end: `usual`, or more where the phone's own buttons lie over the sheet. */
export function useSheetBottomPadding(usual: number): number {
  const insets = useContext(SafeAreaInsetsContext);
  return Math.max(usual, (insets?.bottom ?? 0) + 8);
}
