import { useCallback } from 'react';
import { useSetting } from '../config/useSetting';

/** Whether the device shows blurred pictures in place of balances, and the switch between both. */
export function useHideAssets(): { isAssetsHidden: boolean; hideAssets: () => void } {
  const [isAssetsHidden, setIsAssetsHidden] = useSetting('isAssetsHidden');
  const hideAssets = useCallback(() => setIsAssetsHidden(!isAssetsHidden), [isAssetsHidden, setIsAssetsHidden]);
  return { isAssetsHidden, hideAssets };
}
