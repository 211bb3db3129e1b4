import { useContext, useEffect } from 'react';
import { BackHandler } from 'react-native';
import { CoveredContext } from '../modal/CoveredContext';

/**
 * Handles the back button of the phone or browser while there are `steps` to go back. Each press should use up one
 * step; if it doesn't, the user stays where they are. The component that had steps last gets the press, unless it is
 * covered.
 */
export function useBackButton(steps: number, onPress: () => void): void {
  const isCovered = useContext(CoveredContext);
  const isActive = steps > 0 && !isCovered;
  useEffect(() => {
    if (!isActive) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      onPress();
      return true;
    });
    return () => subscription.remove();
  }, [isActive, onPress]);
}
