import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * The `progressViewOffset` of a `RefreshControl` in a list that has a header of this height, in px, over it: by itself the
 * disc would turn out of sight behind the header.
 */
export function useDiscOffset(headerHeight: number): number {
  const { top } = useSafeAreaInsets();
  return headerHeight && headerHeight + top;
}
