import { useEffect } from 'react';
import { BackHandler } from 'react-native';

/** Takes the presses of the phone's back button while `isActive`. Whoever became active last gets them. */
export function useBackButton(isActive: boolean, onPress: () => void): void {
  useEffect(() => {
    if (!isActive) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      onPress();
      return true;
    });
    return () => subscription.remove();
  }, [isActive, onPress]);
}
