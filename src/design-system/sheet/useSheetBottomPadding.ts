import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** px that the phone's navigation bar covers at the bottom of a sheet. */
export const useNavigationBarHeight = (): number => useContext(SafeAreaInsetsContext)?.bottom ?? 0;

/** px below the last button of a sheet: `usual`, or more where the phone's navigation bar covers the sheet. */
export const useSheetBottomPadding = (usual: number): number => Math.max(usual, useNavigationBarHeight() + 8);
