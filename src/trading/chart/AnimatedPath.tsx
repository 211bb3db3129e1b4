import { memo } from 'react';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { Path } from 'react-native-svg';

export const DRAW_IN_MS = 1000;

const AnimatedSvgPath = Animated.createAnimatedComponent(Path);

type AnimatedPathProps = {
  /** SVG path data */
  path: string;
  /** px; not shorter than the path */
  length: number;
  color: string;
};

/**
 * A line that draws itself from left to right when it mounts. It uses a CSS animation, as a shared value would make
 * browsers parse the whole path again in every frame. Phones parse it on every render, so it is memoized against
 * renders by new prices.
 */
export const AnimatedPath = memo(function AnimatedPath({ path, length, color }: AnimatedPathProps) {
  const isStill = useReducedMotion();
  return (
    <AnimatedSvgPath
      d={path}
      fill="none"
      stroke={color}
      strokeWidth={2}
      strokeLinecap="round"
      strokeDasharray={[length, length]}
      animatedProps={{
        animationName: { from: { strokeDashoffset: length }, to: { strokeDashoffset: 0 } },
        animationDuration: isStill ? 0 : DRAW_IN_MS,
        animationTimingFunction: 'ease-in-out',
      }}
    />
  );
});
