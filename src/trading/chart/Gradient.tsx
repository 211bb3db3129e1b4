import { useEffect, useId } from 'react';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { DRAW_IN_MS } from './AnimatedPath';

const AnimatedLinearGradient = Animated.createAnimatedComponent(LinearGradient);

type GradientProps = {
  /** The curve above the area, as SVG path data */
  path: string;
  chartWidth: number;
  chartHeight: number;
  colors: readonly [top: string, bottom: string];
};

/** The gradient under a curve. It grows downwards while the line draws itself. */
export function Gradient({ path, chartWidth, chartHeight, colors }: GradientProps) {
  /** The share of the height that the gradient covers, from 0 to 1 */
  const animationValue = useSharedValue(0);
  useEffect(() => {
    animationValue.value = withTiming(1, { duration: DRAW_IN_MS });
  }, [animationValue]);
  const id = useId();
  const animatedProps = useAnimatedProps(() => ({ y2: animationValue.value * chartHeight }));
  return (
    <>
      <Defs>
        <AnimatedLinearGradient
          id={id}
          gradientUnits="userSpaceOnUse"
          x1={0}
          y1={0}
          x2={0}
          animatedProps={animatedProps}
        >
          <Stop offset={0} stopColor={colors[0]} />
          <Stop offset={1} stopColor={colors[1]} />
        </AnimatedLinearGradient>
      </Defs>
      <Path d={`${path}L${chartWidth},${chartHeight}L0,${chartHeight}Z`} fill={`url(#${id})`} />
    </>
  );
}
