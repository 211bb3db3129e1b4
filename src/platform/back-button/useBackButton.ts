import { useContext, useEffect } from 'react';
import { BackHandler } from 'react-native';
import { CoveredContext } from '../modal/CoveredContext';

/**
 * Takes presses of the phone's or browser's back button: as many as there are `steps` to go back, each of which is gone
 * after its press. Whoever came to have steps last gets the press, and nobody who is covered. A step that stays keeps the
 * user where they are.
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
