import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * The `progressViewOffset` of a `RefreshControl` in a list under a header of this height, in px. Without it the disc
 * would spin behind the header.
 */
export function useDiscOffset(headerHeight: number): number {
  const { top } = useSafeAreaInsets();
  return headerHeight && headerHeight + top;
}
