import { NavigationContext } from '@react-navigation/native';
import { type DependencyList, type EffectCallback, useContext, useEffect } from 'react';
import { followFocus } from './followFocus';

/**
 * An effect that runs only while the caller's screen has the focus. Outside of all screens, as in a sheet that lies
 * over them, it is an ordinary effect.
 */
export function useIsomorphicEffect(effect: EffectCallback, dependencies: DependencyList): void {
  const navigation = useContext(NavigationContext);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what its effect depends on
  useEffect(() => {
    // Not by a render of the caller: the navigator may have frozen a screen that loses the focus.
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
