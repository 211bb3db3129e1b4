import { useMemo } from 'react';
import { type PanGestureConfig, usePanGesture } from 'react-native-gesture-handler';
import { cancelPress } from './cancelPress';

/**
 * A drag to the left or right whose end presses nothing. The functions that it takes are worklets. The same settings
 * again cost nothing.
 */
export const useSidewaysPan = (config: PanGestureConfig) => usePanGesture(useMemo(() => complete(config), [config]));

const complete = ({ onActivate, ...config }: PanGestureConfig) => ({
  ...config,
  onActivate: (event: Parameters<NonNullable<typeof onActivate>>[0]) => {
    'worklet';
    cancelPress();
    onActivate?.(event);
  },
  // Lets a browser scroll up and down over it. The detector's property of this name is lost when settings change.
  touchAction: 'pan-y',
});
