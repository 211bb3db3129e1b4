import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** px below the last button of a sheet: `usual`, or more where the phone's navigation bar covers the sheet. */
export function useSheetBottomPadding(usual: number): number {
  const insets = useContext(SafeAreaInsetsContext);
  return Math.max(usual, (insets?.bottom ?? 0) + 8);
}
