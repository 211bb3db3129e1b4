import { NavigationContext } from '@react-navigation/native';
import { type DependencyList, type EffectCallback, useContext, useEffect } from 'react';
import { followFocus } from './followFocus';

/**
 * Despite its name: an effect that runs while the caller's screen has focus, and is cleaned up when the screen loses
 * it. Outside of all screens, for example in a sheet above them, it is an ordinary effect.
 */
export function useIsomorphicEffect(effect: EffectCallback, dependencies: DependencyList): void {
  const navigation = useContext(NavigationContext);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what its effect depends on
  useEffect(() => {
    // By the navigator's events, not by a render: a screen that has lost focus may be frozen
    let end: (() => void) | undefined;
    const onFocus = () => {
      end ??= effect() ?? (() => {});
    };
    const onBlur = () => {
      end?.();
      end = undefined;
    };
    if (!navigation) onFocus();
    const stop = navigation && followFocus(navigation, { onFocus, onBlur });
    return () => {
      stop?.();
      onBlur();
    };
  }, [navigation, ...dependencies]);
}
