import { memo } from 'react';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { Path } from 'react-native-svg';

export const DRAW_IN_MS = 1000;

const AnimatedSvgPath = Animated.createAnimatedComponent(Path);

type AnimatedPathProps = {
  /** SVG path text */
  path: string;
  /** px, at least the path's own */
  length: number;
  color: string;
  strokeWidth?: number;
};

/**
 * A line that grows from its left end once it is there. Its platform animates it: a shared value would have browsers
 * read the whole path again in each frame. Phones read it with each render, which new prices must not cause.
 */
export const AnimatedPath = memo(function AnimatedPath({ path, length, color, strokeWidth = 2 }: AnimatedPathProps) {
  const isStill = useReducedMotion();
  return (
    <AnimatedSvgPath
      d={path}
      fill="none"
      stroke={color}
      strokeWidth={strokeWidth}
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
