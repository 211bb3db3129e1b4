import { useMemo } from 'react';
import { type PanGestureConfig, usePanGesture } from 'react-native-gesture-handler';
import { cancelPress } from './cancelPress';

/**
 * A horizontal pan gesture whose end doesn't press anything. All callbacks have to be worklets. Passing the same config
 * object again costs nothing.
 */
export const useSidewaysPan = (config: PanGestureConfig) => usePanGesture(useMemo(() => complete(config), [config]));

const complete = ({ onActivate, ...config }: PanGestureConfig) => ({
  ...config,
  onActivate: (event: Parameters<NonNullable<typeof onActivate>>[0]) => {
    'worklet';
    cancelPress();
    onActivate?.(event);
  },
  // Lets browsers scroll vertically over it. The detector's `touchAction` prop is lost when the config changes.
  touchAction: 'pan-y',
});
