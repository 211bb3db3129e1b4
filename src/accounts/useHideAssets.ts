import { useCallback } from 'react';
import { useSetting } from '../config/useSetting';

/** Whether the device blurs balances, with a function to toggle that. */
export function useHideAssets(): { isAssetsHidden: boolean; hideAssets: () => void } {
  const [isAssetsHidden, setIsAssetsHidden] = useSetting('isAssetsHidden');
  const hideAssets = useCallback(() => setIsAssetsHidden(!isAssetsHidden), [isAssetsHidden, setIsAssetsHidden]);
  return { isAssetsHidden, hideAssets };
}
