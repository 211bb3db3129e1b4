import Animated, { type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import { Path } from 'react-native-svg';

const AnimatedSvgPath = Animated.createAnimatedComponent(Path);

type AnimatedPathProps = {
  /** SVG path text */
  path: string;
  /** px, at least the path's own */
  length: number;
  color: string;
  strokeWidth?: number;
  /** The share of the path that is drawn, from 0 to 1 */
  end: SharedValue<number>;
};

/** A line that grows from its left end. */
export function AnimatedPath({ path, length, color, strokeWidth = 2, end }: AnimatedPathProps) {
  const animatedProps = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - end.value) }));
  return (
    <AnimatedSvgPath
      d={path}
      fill="none"
      stroke={color}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      strokeDasharray={[length, length]}
      animatedProps={animatedProps}
    />
  );
}
